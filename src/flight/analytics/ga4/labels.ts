import dayjs from 'dayjs';
import { textHash } from '../../../common/text/textHash';
import { formatDate } from '../../../common/time/dates';
import { airlineRoutesCheck } from '../../config/helpers/portalRules';
import type { Criteria } from '../../store/types';
import { gaSession } from './gaSession';

const DAY_MS = 86_400_000;

export type SearchOutcome = {
  SearchError?: string | null;
  DefaultFlightFilter?: { NewStops?: { Code: string }[] } | null;
};

function ignoreErrors<Label>(find: () => Label): Label | undefined {
  try {
    return find();
  } catch {
    return undefined;
  }
}

/** Uses the countries of the last reported search. */
export const setIntDom = (criteria: Criteria): string | undefined =>
  ignoreErrors(() => {
    if (!criteria.isInternationalSearch) return 'Domestic';
    const { OriginCountry, DestinationCountry } = gaSession();
    if (OriginCountry === 'US') return 'OrgUS';
    return DestinationCountry === 'US' ? 'DestUS' : 'NonUS';
  });

export const setFamilyType = (criteria: Criteria): string =>
  ignoreErrors(() => {
    const { seniors, children, lapInfants, seatInfants, Total = 0 } = criteria.numTravelers;
    if (Total > 0 && Total === seniors) return 'Senior';
    if (Total === 1) return 'Solo';
    if (Total > 1 && seniors + children + lapInfants + seatInfants > 0) return 'Family';
    if (Total > 4) return 'Large Group';
    if (Total > 2) return 'Small Group';
    return Total === 2 ? 'Couple' : '';
  }) ?? '';

/** Labels of the airlines for which searches on certain routes are marked. */
const ROUTE_LABELS = { DL: 'DL', B6: 'JB', DTT: 'DTT' };

export const setRoute = (criteria: Criteria): string | undefined =>
  ignoreErrors(() =>
    Object.entries(ROUTE_LABELS)
      .filter(([airline]) =>
        criteria.flights.some(({ originAirportCode, destinationAirportCode }) =>
          airlineRoutesCheck(`${originAirportCode}-${destinationAirportCode}`, airline),
        ),
      )
      .map(([, label]) => label)
      .join('-'),
  );

/** Keyed by the code of the fewest stops found. */
const STOP_LABELS: Record<string, string> = { 0: 'Direct flights', 2: 'One stop flights' };

export const setFlightResult = (answer: SearchOutcome): string | undefined =>
  ignoreErrors(() => {
    if (answer.SearchError === 'SearchErrorNoFlightMessage') return 'No flights';
    const { Code } = answer.DefaultFlightFilter!.NewStops![0]!;
    return STOP_LABELS[Code] ?? '2+ stop flights';
  });

export function getOndCode(originCountry?: string, destinationCountry?: string): string {
  const abroad = [originCountry, destinationCountry].filter((country) => country !== 'US');
  if (abroad.length === 0) return 'US-US';
  if (abroad.length === 2) return 'INT-INT';
  return abroad[0] === 'CA' ? 'US-NA' : 'US-INT';
}

const daysUntil = (date: string): number => dayjs(date).diff(Date.now()) / DAY_MS;

export const getLeadWeeks = (date: string): string => String(Math.round(daysUntil(date) / 7));

const LEAD_GROUPS: [below: number, label: string][] = [
  [8, '0-7'],
  [16, '8-15'],
  [31, '16-30'],
  [61, '30-60'],
];

export function getLeadDays(date: string): string {
  const days = daysUntil(date);
  return LEAD_GROUPS.find(([below]) => days < below)?.[1] ?? '60+';
}

/** Returns the days until the first flight, rounded up. Ignores the time zone of its date. */
export function getDaysToBooking({ flights }: Criteria): number {
  const minutePrecision = 'yyyy-mm-ddTHH:MM'.length;
  return Math.ceil(daysUntil(flights[0]!.flightDate.slice(0, minutePrecision))) || 0;
}

export const getHashTid = textHash;

type DatedTrip = { ListOfFlight: { departDate: string; arrivalDate: string }[] };

const tripDate = (date: string) => formatDate(dayjs(date).toDate(), 'mm/dd/yyyy');

export const tripStartDate = (trips: DatedTrip[]): string | undefined =>
  ignoreErrors(() => tripDate(trips[0]!.ListOfFlight[0]!.departDate));

export const tripEndDate = (trips: DatedTrip[]): string | undefined =>
  ignoreErrors(() => tripDate(trips.at(-1)!.ListOfFlight.at(-1)!.arrivalDate));
