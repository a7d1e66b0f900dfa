import { getKeyValQueryString } from '../../common/links/queryString';
import { MOST_FLIGHTS } from '../../common/tables/searchLimits';
import { toInteger, wholeNumber } from '../../common/text/wholeNumber';
import { readDate, todayStamp, toStamp } from '../../common/time/dates';
import { emptySegment } from '../store/searchForm/segments';
import type { FlightSearchDetails, Segment, Travelers, TripType } from '../store/types';
import { tripTypeName } from './flightSearch';
import { getServiceClass } from './recentSearches';

const TRIPS: readonly TripType[] = ['ONEWAYTRIP', 'ROUNDTRIP', 'MULTICITY'];

/** Returns the value of a query parameter by its lower-case name, or an empty string. */
export type QueryReader = (key: string) => string;

/** The returned reader throws if a value is not URL-encoded correctly. */
export function createQueryReader(query: string): QueryReader {
  const values = getKeyValQueryString(query);
  return (key) => decodeURIComponent(values[key] ?? '');
}

const flightOn = (day: Date, origin: string, destination: string, template = emptySegment): Segment => ({
  ...template,
  origin: origin.toUpperCase(),
  destination: destination.toUpperCase(),
  date: toStamp(day) || null,
});

/** Flights of a query with numbered parameters: `d1` is the first origin, `r1` its destination and `dt1` its date. */
export function numberedFlights(read: QueryReader, template?: Segment): Segment[] {
  const flights: Segment[] = [];
  for (let number = 1; number <= MOST_FLIGHTS; number++) {
    const [origin, destination, day] = [read(`d${number}`), read(`r${number}`), read(`dt${number}`)];
    if (!origin || !destination || !day) break;
    flights.push(flightOn(readDate(day), origin, destination, template));
  }
  return flights;
}

/** Flights of a query that writes each flight as one word, such as "LAXJFK20250615". */
const joinedFlights = (read: QueryReader): Segment[] =>
  [...read('segments').matchAll(/(\w{3})(\w{3})(\d{4})(\d\d)(\d\d)(?!\w)/g)].map(
    ([, origin = '', destination = '', year, month, day]) =>
      flightOn(readDate(`${year}-${month}-${day}`), origin, destination),
  );

export function travellerCounts(read: QueryReader): Omit<Travelers, 'childAge'> {
  const count = (key: string) => Math.max(0, wholeNumber(read(key)));
  return {
    adults: Number.isNaN(toInteger(read('ad'))) ? 1 : count('ad'),
    seniors: count('se'),
    child: count('ch'),
    infantsOnLap: count('infl'),
    infantsOnSeat: count('infs'),
  };
}

/**
 * Reads the children's ages from a text such as "c0-7c1-12c2-1L": the first child is 7, the second 12. L and S mark
 * infants, which are skipped.
 */
function childAges(text: string, count: number): string[] {
  const ages = new Map([...text.matchAll(/c(\d+)-(\d+)(?![\dLS])/gi)].map(([, place, age]) => [place, age]));
  return Array.from({ length: count }, (_, place) => ages.get(String(place)) ?? '');
}

function tripTypeOf(text: string, flights: number): TripType {
  if (Number(text)) return tripTypeName(Number(text));
  return TRIPS.find((trip) => trip === text.toUpperCase()) ?? (flights === 1 ? 'ONEWAYTRIP' : 'MULTICITY');
}

export type LinkedSearch = Pick<FlightSearchDetails, 'segments' | 'travelers' | 'serviceClass' | 'tripType'>;

/**
 * Reads the search from a link to results and clears past dates. Returns undefined if the link has no readable flight.
 */
export function readSearchLink(query: string): LinkedSearch | undefined {
  try {
    const read = createQueryReader(query);
    const numbered = numberedFlights(read);
    const flights = numbered.length ? numbered : joinedFlights(read);
    if (!flights.length) return undefined;
    const party = travellerCounts(read);
    const cabin = read('cl') || read('class');
    return {
      segments: flights.map((flight) => ({
        ...flight,
        originText: flight.origin,
        destinationText: flight.destination,
        date: Number(flight.date) >= todayStamp() ? flight.date : null,
      })),
      travelers: { ...party, childAge: childAges(read('childage'), party.child) },
      serviceClass: Number(cabin) || getServiceClass(cabin.toUpperCase()),
      tripType: tripTypeOf(read('triptype'), flights.length),
    };
  } catch {
    return undefined;
  }
}
