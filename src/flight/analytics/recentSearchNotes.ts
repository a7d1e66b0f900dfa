import { describeFailure, logFailure } from '../../common/safeLog';
import type { FlightState, FlightThunk } from '../store';
import type { Criteria } from '../store/types';
import { logEvent } from './logEvent';
import { type PersonNote, postPersonNotesV2 } from './personNotes';
import { buildSearchNote, dayOf, readVisitor, toNoteTrip, type Visitor } from './searchNote';

/** The fields of the listing and payment state that describe a search. */
export type NotedSearch = {
  criteria: Criteria | null;
  searchKey: string;
  LowestFare?: number;
  deeplink?: string;
};

declare global {
  /** Keys of the searches for which this process has already sent a note. */
  var __RSRCH_KEY__: Record<string, true>;
}

/** Returns a label such as "LASLAX-2-2024031520240322": airports, trip type, departure and return date. */
export function searchLabel({ flights, tripType }: Criteria): string {
  const first = flights?.[0];
  const last = flights?.at(-1);
  if (!first || !last) return `-${tripType}-`;
  const digits = (flightDate?: string) => dayOf(flightDate).replaceAll('-', '');
  const goal = tripType > 2 ? last : first;
  const homecoming = tripType === 1 ? '' : digits(last.flightDate);
  return `${first.originAirportCode}${goal.destinationAirportCode}-${tripType}-${digits(first.flightDate)}${homecoming}`;
}

/** Returns the trips of the chosen fare upgrade, as far as they can be read. Logs an error if there is no upgrade. */
export function upgradedTrips({ airPayment }: FlightState, caller: string) {
  const trips: ReturnType<typeof toNoteTrip>[] = [];
  try {
    for (const trip of airPayment.upsellDetails.contractDetail!.trips) trips.push(toNoteTrip(trip));
  } catch (error) {
    logFailure(`error in ${caller}: `, error);
  }
  return trips;
}

/**
 * Sends a note about a search once, or again with `force`. If the note cannot be built, the search still counts as
 * noted.
 */
async function sendSearchNote(
  searchKey: string,
  force: boolean,
  build: (visitor: Visitor) => Promise<PersonNote>,
  onFailure: (error: unknown) => void,
): Promise<void> {
  const visitor = await readVisitor().catch(onFailure);
  const sentKeys = (globalThis.__RSRCH_KEY__ ??= {});
  if (!visitor?.isKnown || (sentKeys[searchKey] && !force)) return;
  sentKeys[searchKey] = true;
  const note = await build(visitor).catch(onFailure);
  void postPersonNotesV2(note || null);
}

const ABSENT_FLIGHT = {
  Origin: '',
  Destination: '',
  DepDateTime: '',
  ArrivateDateTime: '',
  FlightNo: '',
  Airline: '',
};

const commonFields = ({ criteria, LowestFare }: NotedSearch, { airContext }: FlightState) => ({
  context: airContext,
  criteria: criteria!,
  noteCategory: 'recentsearchairv2',
  label: searchLabel(criteria!),
  cheapestFare: LowestFare,
  pageReferrer: globalThis.URL_PREFIX,
  missingScore: '',
});

export const callRecentSearchApi =
  (listing: NotedSearch, force = false): FlightThunk<Promise<void>> =>
  (_dispatch, getState) =>
    sendSearchNote(
      listing.searchKey,
      force,
      async (visitor) =>
        buildSearchNote({
          ...commonFields(listing, getState()),
          visitor,
          category: 'LST',
          contractDetail: { Trips: [{ Flights: [{ ...ABSENT_FLIGHT }, { ...ABSENT_FLIGHT }] }] },
          deepLink: `${globalThis.URL_PREFIX}/air/listing?${listing.deeplink}`,
        }),
      (error) => logFailure('error in callRecentSearchApi: ', error),
    );

/** Sends a note about the given search, or about that of the open checkout. */
export const callRecentSearchPaymnetApi =
  (payment?: NotedSearch | null, force = false): FlightThunk<Promise<void>> =>
  (_dispatch, getState) => {
    const search: NotedSearch = payment ?? getState().airPayment.payment;
    return sendSearchNote(
      search.searchKey,
      force,
      async (visitor) =>
        buildSearchNote({
          ...commonFields(search, getState()),
          visitor,
          category: 'PYT',
          contractDetail: { trips: upgradedTrips(getState(), 'callRecentSearchPaymnetApi') },
        }),
      (error) => {
        const { message } = describeFailure(error);
        logEvent({ Category: 'noteapi', Action: 'recent_exception', Value: { err: message } });
        logFailure('error in callRecentSearchPaymnetApi: ', error);
      },
    );
  };
