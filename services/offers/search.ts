/*
 * Converts a flight search between link text, the `FlightSearch` object and the format that the
 * app receives. `parseSearch` lowercases the query keys, reads the segments in one of three
 * notations, derives the trip type from them, and rejects the link if an airport or date is
 * invalid. `writeSearch` produces a query that `parseSearch` can read again. `toCriteria` relies
 * on airports that were already checked, and takes the traveller counts from `partyOf`.
 */
import { countryName, findAirport } from '../data/airports';

export type SearchSegment = { from: string; to: string; date: string };
export type FlightSearch = {
  /** 1 one way, 2 round trip, 3 open jaw, 4 multi-city. */
  tripType: number;
  segments: SearchSegment[];
  adults: number;
  seniors: number;
  children: number;
  lapInfants: number;
  seatInfants: number;
  /**
   * Ages as text, in the order of the link. There may be fewer of them than `children`.
   */
  childAge: string[];
  cabin: number;
  airline: string;
  nonStop: boolean;
};

const cabins: Record<string, number> = { economy: 1, coach: 1, business: 2, first: 3, premiumeconomy: 5 };
const cabinWords: Record<number, string> = { 1: 'ECONOMY', 2: 'BUSINESS', 3: 'FIRST', 5: 'PREMIUMECONOMY' };
const tripWords: Record<number, string> = { 1: 'ONEWAYTRIP', 2: 'ROUNDTRIP', 3: 'OPENJAW', 4: 'MULTICITY' };
const tripTypes: Record<string, number> = {
  oneway: 1,
  onewaytrip: 1,
  roundtrip: 2,
  openjaw: 3,
  multicity: 4,
};

/**
 * A date such as 30 February may either be invalid or roll over into March, depending on the
 * engine. The first test catches the one, the comparison with the original text the other.
 */
const isInCalendar = (date: string): boolean => {
  const day = new Date(`${date}T00:00:00Z`);
  return !Number.isNaN(day.getTime()) && day.toISOString().startsWith(date);
};

/**
 * Returns "2027-03-15" for 20270315, 03/15/2027, 03-15-2027, 03/15/27 or an ISO date, and an empty string for anything
 * else.
 */
export function readDate(text = ''): string {
  // The lookahead rejects a year of three digits, which would otherwise be read as its first two.
  const american = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4}|\d{2})(?!\d)/.exec(text);
  const [, month = '', day = '', short = ''] = american ?? [];
  const plain = /^(\d{4})-?(\d{2})-?(\d{2})/.exec(text)?.slice(1) ?? [];
  // Pads each part: 3/5/27 becomes 2027, 03 and 05, as a year of two digits is put into the 2000s.
  const parts = american ? [short.padStart(4, '20'), month.padStart(2, '0'), day.padStart(2, '0')] : plain;
  const date = parts.join('-');
  return isInCalendar(date) ? date : '';
}

function readSegments(query: Record<string, string>): SearchSegment[] {
  // Each part holds two airport codes and a date, as in JFKLHR20270315-LHRJFK20270322. The hyphen
  // separates the segments, so the dates here cannot contain one.
  if (query.segments) {
    return query.segments.split('-').map((text) => ({
      from: text.slice(0, 3).toUpperCase(),
      to: text.slice(3, 6).toUpperCase(),
      date: readDate(text.slice(6)),
    }));
  }
  const segments: SearchSegment[] = [];
  // Reads `d1`, `r1` and `dt1`, then the next number, and stops at the first gap.
  for (let n = 1; query[`d${n}`] && query[`r${n}`]; n++) {
    const from = query[`d${n}`]!.toUpperCase();
    segments.push({ from, to: query[`r${n}`]!.toUpperCase(), date: readDate(query[`dt${n}`]) });
  }
  // Used only if no numbered segment was found. A round trip gets its second segment by swapping
  // the airports.
  if (!segments.length && query.from && query.to) {
    const [from, to] = [query.from.toUpperCase(), query.to.toUpperCase()];
    segments.push({ from, to, date: readDate(query.fromdt) });
    if (query.rt === 'true') segments.push({ from: to, to: from, date: readDate(query.todt) });
  }
  return segments;
}

function readTripType(text: string | undefined, segments: SearchSegment[]): number {
  const named = tripTypes[text?.toLowerCase() ?? ''];
  const [out, back] = segments;
  const returns = segments.length === 2 && out!.to === back!.from && out!.from === back!.to;
  // A known word wins, then a number other than 0. Otherwise the segments decide: one is one way,
  // two that mirror each other are a round trip, and the rest is multi-city. An open jaw is
  // recognised only if the link names it.
  return named ?? (Number(text) || (segments.length === 1 ? 1 : returns ? 2 : 4));
}

/**
 * Parses a search from any link format of the web site or the app. Returns undefined if the link contains no flight or
 * an invalid one.
 */
export function parseSearch(text: string): FlightSearch | undefined {
  const query: Record<string, string> = {};
  // Drops everything up to the last question mark, so a full link and a bare query both work. If a
  // key is repeated, the last value wins.
  for (const [key, value] of new URLSearchParams(text.replace(/^.*\?/, ''))) query[key.toLowerCase()] = value;
  const segments = readSegments(query);
  const tripType = readTripType(query.triptype, segments);
  // Must come before the check, so that a surplus segment of a one-way link cannot make it
  // invalid.
  if (tripType === 1) segments.length = Math.min(segments.length, 1);
  const isValid = segments.every(({ from, to, date }) => findAirport(from) && findAirport(to) && date);
  if (!segments.length || !isValid) return undefined;
  // Takes the first key that has a value, and gives 0 for a missing value or one that is not a
  // number.
  const count = (...keys: string[]) => Number(keys.map((key) => query[key]).find(Boolean)) || 0;
  const cabin = (query.cl ?? query.class ?? '').toLowerCase();
  const seniors = count('se', 'sr');
  const children = count('ch');
  // A link without travellers is for one adult. Children may fly alone.
  const isWithoutAdult = seniors > 0 || (children > 0 && query.ad === '0');
  // `ch=1` alone gives one adult and one child, while `ad=0&ch=1` gives a child alone. For the
  // ages, "c0-8c1-1L" yields only 8, because ages followed by L or S are skipped.
  return {
    tripType,
    segments,
    adults: count('ad') || (isWithoutAdult ? 0 : 1),
    seniors,
    children,
    lapInfants: count('infl', 'il'),
    seatInfants: count('infs', 'is'),
    childAge: [...(query.childage ?? '').matchAll(/c\d+-(\d+)(?!\d*L|\d*S)/gi)].map((match) => match[1]!),
    cabin: cabins[cabin] ?? (Number(cabin) || 1),
    airline: (query.airpref ?? query.al ?? '').toUpperCase(),
    nonStop: (query.isns ?? query.ns)?.toLowerCase() === 'true',
  };
}

/** Returns the search as a link query. The same search always gives the same text. */
export function writeSearch(search: FlightSearch): string {
  const { tripType, adults, seniors, children, lapInfants, seatInfants, childAge, cabin, airline } = search;
  const places = search.segments.map(({ from, to, date }, index) => {
    const [year, month, day] = date.split('-');
    const n = index + 1;
    return `d${n}=${from}&r${n}=${to}&dt${n}=${month}/${day}/${year}`;
  });
  // Empty parts are 0, an empty text or false here, and the filter below removes them from the
  // link.
  const extras = [
    childAge.length && `&childage=${childAge.map((age, index) => `c${index}-${age}`).join('')}`,
    airline && `&airpref=${airline}`,
    search.nonStop && '&isns=true',
  ];
  return (
    `${places.join('&')}&ad=${adults}&se=${seniors}&ch=${children}&infs=${seatInfants}&infl=${lapInfants}` +
    `&cl=${cabinWords[cabin] ?? 'ECONOMY'}&triptype=${tripWords[tripType]}${extras.filter(Boolean).join('')}`
  );
}

/**
 * Stands in for an age that is missing, 0 or not a number. It is below `KID_AGE`, so such a child
 * is not counted among the older ones.
 */
const UNKNOWN_AGE = 7;
const KID_AGE = 12;

/**
 * Three children with the ages 13 and 5 given become 13, 5 and 7, with `kids` 1. `kids` is a part
 * of `children`, and `seated` leaves out the lap infants.
 */
export function partyOf({ adults, seniors, children, lapInfants, seatInfants, childAge }: FlightSearch) {
  const ages = Array.from({ length: children }, (_, index) => Number(childAge[index]) || UNKNOWN_AGE);
  const kids = ages.filter((age) => age >= KID_AGE).length;
  const seated = adults + seniors + children + seatInfants;
  return { adults, seniors, children, kids, lapInfants, seatInfants, ages, seated };
}

/**
 * The code must belong to a known airport, which `parseSearch` checks. The prefix puts both ends
 * of a flight into one object without a clash of names.
 */
function place(code: string, side: 'origin' | 'destination') {
  const { city, name, state, country } = findAirport(code)!;
  return {
    [`${side}AirportCode`]: code,
    [`${side}AirportName`]: `${code} - ${city}, ${state || country} - ${name}`,
    [`${side}City`]: city,
    [`${side}State`]: state,
    [`${side}CountoryCode`]: country,
    [`${side}CountryName`]: countryName(country),
    [`${side}Region`]: '',
  };
}

/**
 * Returns the search in the format that the services send to the app. The checkout counts older children separately.
 */
export function toCriteria(search: FlightSearch, isCheckout = false) {
  // With three children, one of them 12 or older, the checkout gets `children` 2 and `kids` 1, and
  // other callers get `children` 3. `Total` includes lap infants, unlike `seated`.
  const { adults, seniors, children, kids, lapInfants, seatInfants, ages, seated } = partyOf(search);
  const countries = search.segments.flatMap(({ from, to }) => [findAirport(from), findAirport(to)]);
  return {
    tripType: search.tripType,
    seatClass: search.cabin,
    isInternationalSearch: new Set(countries.map((airport) => airport?.country)).size > 1,
    PreferredAirlines: search.airline,
    DirectFlight: search.nonStop,
    isFlexibleDate: false,
    numTravelers: {
      adults,
      seniors,
      ...(isCheckout ? { children: children - kids, kids } : { children }),
      lapInfants,
      seatInfants,
      childAge: ages.map(String),
      Total: seated + lapInfants,
    },
    flights: search.segments.map(({ from, to, date }) => ({
      ...place(from, 'origin'),
      ...place(to, 'destination'),
      flightDate: `${date}T00:00:00`,
    })),
  };
}
