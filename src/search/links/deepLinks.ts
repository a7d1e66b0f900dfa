/*
 * Converts search forms to links for package and hotel searches, and reads a search form back from
 * the page's own address. Both link builders gather their parameters in an object and let
 * `writeQuery` turn it into text, so the order of the keys is the order in the link. The reader
 * starts from the store's initial form and overrides what the address gives. Names of airports are
 * not part of an address; `getFullAirportNames` requests them in a separate, asynchronous step and
 * writes them into the form.
 */
import { MAIN_PORTAL } from '../../common/tables/portals';
import { addDays, type DateStamp, formatStamp } from '../../common/time/dates';
import flightSearchDetailsInitialState from '../../flight/store/searchForm';
import { ANY_TIME } from '../../flight/store/searchForm/segments';
import type { FlightSearchDetails, LocationSuggestion, TripType } from '../../flight/store/types';
import { createQueryReader, numberedFlights, travellerCounts } from '../../flight/webcommon/readSearchLink';
import { getServiceClass } from '../../flight/webcommon/recentSearches';
import { get } from '../client/widgetClient';
import { pageQuery } from './pageAddress';
import { getChildAgeDetails } from './queryBuilder';

export type GeoDeal = { origin: string; destination: string; departure_date: string; return_date: string };
export type FallbackDeal = {
  originCityCode: string;
  destCityCode: string;
  fromDate: string;
  toDate: string;
  tripType: string;
  pricingReferenceId: string;
};

type Pairs = Record<string, unknown>;

export const MASK = 'mm/dd/yyyy';

/**
 * The flights are split off because the reader passes the first one on as a template, while the
 * other fields are spread into the new form.
 */
const { segments: initialSegments, ...initialForm } = flightSearchDetailsInitialState.flightSearchDetails;

/**
 * Looked up on each call, so settings that the host changes after this module has loaded still
 * count.
 */
export const settings = () => globalThis.torvikSetting?.ApplicationSettings;
/**
 * Each pair starts with '&', including the first, so the result can be appended to a base that
 * already ends in '?'. Empty values keep their key, as in '&hotelName='.
 */
export const writeQuery = (pairs: Pairs) =>
  Object.entries(pairs)
    .map(([key, value]) => `&${key}=${value}`)
    .join('');

type Day = DateStamp | '' | null | undefined;
const writeDay = (day: Day) => formatStamp(day, MASK);
/**
 * A missing day is passed through, so `addDays` only receives real ones. 10/31/2025 gives
 * 11/02/2025.
 */
const twoDaysAfter = (day: Day) => (day ? addDays(day, 2) : day);

/**
 * Ages are left out when the form has no children, even if `childAge` still holds some.
 */
const childAges = (form: FlightSearchDetails) => (form.travelers.child ? getChildAgeDetails(form, true) : '');

/** All travellers of a package share one room. */
function writeRoom(form: FlightSearchDetails): string {
  // One adult, children of 5 and 8 and an infant on a seat give 'A1S0Ch2c0-5c1-8IL0IS1'.
  const { adults, seniors, child, infantsOnLap, infantsOnSeat } = form.travelers;
  return `A${adults}S${seniors}Ch${child}${childAges(form)}IL${infantsOnLap}IS${infantsOnSeat}`;
}

/**
 * Builds the link to a package search. The portal decides which base address is used, and
 * `isInPath` only changes the `source` parameter.
 */
export function createVacationDeeplink(form: FlightSearchDetails, isInPath = false): string {
  // A one-way form may have just one flight, so `inbound` can be undefined, and each use below has
  // a fallback.
  const [outbound, inbound] = form.segments;
  const { PortalId, VacationRemoteSearch, VacationFlightHotelRemoteSearch } = settings() ?? {};
  // The constant is converted to text because the setting holds the portal's number as a string,
  // such as '92'.
  const base = PortalId === String(MAIN_PORTAL) ? VacationRemoteSearch : VacationFlightHotelRemoteSearch;
  const query = writeQuery({
    fromDt: writeDay(outbound?.date),
    toDt: writeDay(inbound?.date || twoDaysAfter(outbound?.date)),
    fromTm: outbound?.departureTime || ANY_TIME,
    toTm: inbound?.departureTime || ANY_TIME,
    pkgtype: 2,
    hotelName: '',
    rating: 0,
    rt: 1,
    crosssellv2: true,
    IsNS: form.isDirectFlight,
    type: 'dp',
    ctyp: 'default',
    R1: writeRoom(form),
    from: outbound?.origin,
    class: form.serviceClass,
    airpref: '',
    preftyp: 1,
    to: inbound ? inbound.origin : outbound?.destination,
    floctype: outbound?.floctype ?? '',
    tloctype: inbound?.tloctype || outbound?.tloctype || '',
    source: isInPath ? 'MVPAIRsearch' : 'AIRPKGSEARCH',
    t: 'pkg',
    ...(form.tripType === 'ONEWAYTRIP' && { tt: 1 }),
  });
  return `${base}${query}`;
}

/**
 * Builds the link to a flight and hotel search. Unlike the package link, it writes each kind of
 * traveller as its own parameter and has no times.
 */
export function createFlightHotelDeeplink(form: FlightSearchDetails, source?: string): string {
  const [outbound, inbound] = form.segments;
  const { adults, seniors, child, infantsOnLap, infantsOnSeat } = form.travelers;
  const floctype = outbound?.floctype ?? '';
  // A one-way trip has no return flight to take the end from, so the stay lasts two days from
  // departure: 10/31/2025 gives 11/02/2025. Otherwise the second flight supplies the date, and its
  // origin is the destination.
  const trip: Pairs =
    form.tripType === 'ONEWAYTRIP'
      ? {
          to: outbound?.destination,
          tt: 1,
          todt: writeDay(twoDaysAfter(outbound?.date)),
          floctype,
          tloctype: outbound?.tloctype ?? '',
        }
      : { toDt: writeDay(inbound?.date), to: inbound?.origin, floctype, tloctype: inbound?.tloctype ?? '' };
  // `trip` is spread right after the first date, which fixes the place of its parameters in the
  // link.
  const query = writeQuery({
    fromDt: writeDay(outbound?.date),
    ...trip,
    pkgtype: 2,
    IsNS: form.isDirectFlight,
    ad: adults,
    se: seniors,
    ch: child,
    childAge: childAges(form),
    infl: infantsOnLap,
    infs: infantsOnSeat,
    from: outbound?.origin,
    class: form.serviceClass,
    airpref: '',
    preftyp: 1,
    source: source || 'flightwidgettest',
    t: 'pkg',
  });
  return `${settings()?.VacationFlightHotelRemoteSearch}${query}`;
}

/** Returns the search in the web page's own address, or null if the address cannot be read. */
export function getFsdFromQueryParams(): FlightSearchDetails | null {
  try {
    // Reading happens inside the `try`, so an error in any of the conversions below also gives
    // null. An address whose first flight is missing is no error: it gives a form with an empty
    // list of flights.
    const read = createQueryReader(pageQuery());
    return {
      ...initialForm,
      segments: numberedFlights(read, initialSegments[0]),
      travelers: { ...initialForm.travelers, ...travellerCounts(read) },
      serviceClass: getServiceClass(read('cl').toUpperCase()),
      tripType: read('triptype').toUpperCase() as TripType,
    };
  } catch {
    return null;
  }
}

/**
 * `isAnswered` separates a failed request from an answer that does not know the code; only the
 * latter clears the names.
 */
type Lookup = { isAnswered: boolean; location?: LocationSuggestion };

async function findLocation(code: string): Promise<Lookup> {
  const answer = await get<{ Location?: LocationSuggestion[] } | null>({
    name: 'quorvelV3',
    url: encodeURIComponent(code),
  });
  // The response may list the city before its airport.
  const locationSuggestion = answer?.data?.Location?.find(({ Code }) => Code === code);
  // A falsy answer counts as a failed request. If `get` rejected instead, the `Promise.all` below
  // would reject too, and no place would be filled in.
  return { isAnswered: Boolean(answer), location: locationSuggestion };
}

/** Fills in the names, countries and time zones of a form's places. Places whose request failed stay unchanged. */
export async function getFullAirportNames(form: FlightSearchDetails): Promise<FlightSearchDetails> {
  const places = form.segments.flatMap(({ origin, destination }) => [origin, destination]);
  // Each code is requested once, however often it occurs, and empty places are skipped. JFK to XXX
  // and XXX to LAX need three requests.
  const codes = [...new Set(places.filter(Boolean))];
  const lookups = await Promise.all(codes.map(findLocation));
  const describe = (code: string) => {
    // `lookups` has the same order as `codes`. An empty place is not in `codes`, so its index is
    // -1, the lookup is undefined, and the place counts as unanswered.
    const { isAnswered = false, location } = lookups[codes.indexOf(code)] ?? {};
    if (!isAnswered) return undefined;
    return {
      text: location?.Text ?? '',
      country: location?.CountoryCode ?? '',
      timeZone: location?.Timezone ?? '',
    };
  };
  // Replaces the list of flights in the given form, which is also the object returned. Until the
  // lookups have finished, the form keeps its old flights. Each end of a flight is treated
  // separately, so one failed code does not hold back the other.
  form.segments = form.segments.map((segment) => {
    const from = describe(segment.origin);
    const to = describe(segment.destination);
    return {
      ...segment,
      ...(from && {
        originText: from.text,
        originCountoryCode: from.country,
        originTimeZone: from.timeZone,
      }),
      ...(to && {
        destinationText: to.text,
        destinationCountoryCode: to.country,
        destinationTimeZone: to.timeZone,
      }),
    };
  });
  return form;
}
