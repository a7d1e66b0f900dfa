import { CABINS } from '../../../../common/tables/cabins';
import { startOfDay } from '../../../../common/time/dates';
import type { Criteria, TripType } from '../../../store/types';
import { parseUTCDate } from '../../../webcommon/helpers/serverDates';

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

/** An open jaw counts as multi-city, because two airport codes cannot describe it. */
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

/** Returns the destination of the search. A multi-city trip that ends where it began lists its stops instead. */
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

/** Returns what the header shows about the listed search. */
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
