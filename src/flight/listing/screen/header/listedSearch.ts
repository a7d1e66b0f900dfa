import { startOfDay } from '../../../../common/dates';
import { CABINS } from '../../../../common/tables/cabins';
import type { Criteria, TripType } from '../../../store/types';
import { parseUTCDate } from '../../../webcommon/helpers/serverDates';

/** What can be changed about a search, by the name of its input. */
export const SEARCH_INPUT_TYPE = {
  ORIGIN: 'ORIGIN',
  DESTINATION: 'DESTINATION',
  DEPART_DATE: 'DEPART_DATE',
  RETURN_DATE: 'RETURN_DATE',
  PAX_AND_CLASS: 'Select the Class and Traveler',
} as const;

export type ListedSearch = {
  kind: TripType;
  hasDateStrip: boolean;
  origin: string;
  destination: string;
  departDate?: Date;
  returnDate?: Date;
  travellers?: number;
  cabin: string;
};

/** An open jaw reads like a search of separate flights: its places don't fit between two codes. */
export function tripKind(tripType: number): TripType {
  if (tripType === 1) return 'ONEWAYTRIP';
  return tripType === 3 || tripType === 4 ? 'MULTICITY' : 'ROUNDTRIP';
}

export function flightDay(text: string | undefined): Date | undefined {
  const date = parseUTCDate(text ?? '');
  return typeof date === 'string' ? undefined : startOfDay(date);
}

export const cabinName = (seatClass: number): string => {
  const cabin = CABINS.find(({ code }) => code === seatClass);
  return cabin ? globalThis.iLn.WidgetResources[cabin.textKey] : '';
};

/** Where the search leads. Of a tour that ends where it began, that alone would tell nothing: it names its stops. */
function destinationOf({ flights, tripType }: Criteria): string {
  if (tripKind(tripType) === 'ROUNDTRIP') return flights[0]?.destinationAirportCode ?? '';
  const last = flights.at(-1)?.destinationAirportCode ?? '';
  // The next flight may leave from another city.
  const places = flights.map(({ destinationAirportCode: place }, at) => {
    const next = flights[at + 1]?.originAirportCode ?? place;
    return next === place ? place : `${place}, ${next}`;
  });
  return last === flights[0]?.originAirportCode ? places.join(' — ') : last;
}

/** What the header tells of the search whose results are listed. */
export function listedSearch(criteria: Criteria): ListedSearch {
  const { flights, tripType, numTravelers, seatClass } = criteria;
  const [first] = flights;
  const last = flights.at(-1);
  const kind = tripKind(tripType);
  return {
    kind,
    hasDateStrip: kind !== 'MULTICITY',
    origin: first?.originAirportCode ?? '',
    destination: destinationOf(criteria),
    departDate: flightDay(first?.flightDate),
    returnDate: flights.length > 1 ? flightDay(last?.flightDate) : undefined,
    travellers: numTravelers.Total ?? numTravelers.total,
    cabin: cabinName(seatClass),
  };
}
