import { distance, findAirport } from '../data/airports';
import { cents } from '../money';
import { seeded } from '../seeded';
import type { FlightSearch, SearchSegment } from './search';

const cabinFactor: Record<number, number> = { 1: 1, 2: 3.4, 3: 4.8, 5: 1.7 };
/** Price factors from Sunday to Saturday. Days around the weekend cost more. */
const weekdayFactor = [1.14, 1, 0.92, 0.9, 0.98, 1.12, 1.02];
/** Price factors from January to December. */
const monthFactor = [0.9, 0.92, 1, 1, 1.02, 1.12, 1.18, 1.14, 0.96, 0.94, 0.98, 1.16];

/** Returns the usual price of a seat for a distance, regardless of day and flight. */
export const usualPrice = (miles: number) => 38 + miles ** 0.82 * 0.4;

const remembered = new Map<string, number>();

/** Returns the economy price of a one-way flight on a day. */
function wayPrice({ from, to, date }: SearchSegment): number {
  const [start, end] = [findAirport(from)!, findAirport(to)!];
  const key = `${start.code}${end.code}${date}`;
  let price = remembered.get(key);
  if (price === undefined) {
    const day = new Date(`${date}T00:00:00Z`);
    const demand = weekdayFactor[day.getUTCDay()]! * monthFactor[day.getUTCMonth()]!;
    price = usualPrice(distance(start, end)) * demand * (0.62 + seeded(key).next() * 0.16);
    remembered.set(key, price);
  }
  return price;
}

type Priced = Pick<FlightSearch, 'segments'> & Partial<Pick<FlightSearch, 'cabin' | 'nonStop' | 'airline'>>;

/**
 * Returns the price of the cheapest ordinary fare per traveller, in US dollars. The results, the date strip, the
 * calendar and the deals all use this function, so that a trip has the same price everywhere.
 */
export function lowestPrice({ segments, cabin = 1, nonStop, airline }: Priced): number {
  const basePrice = segments.reduce((total, segment) => total + wayPrice(segment), 0);
  return cents(basePrice * (cabinFactor[cabin] ?? 1) * (nonStop ? 1.3 : 1) * (airline ? 1.08 : 1));
}

export const moveDay = (date: string, by: number) =>
  new Date(Date.parse(`${date}T00:00:00Z`) + by * 86_400_000).toISOString().slice(0, 10);

/** Approximately the last day for which the agency sells flights. */
const lastDay = () => moveDay(new Date().toISOString().slice(0, 10), 334);

const daysUntil = (first: string, last: string) => {
  const days: string[] = [];
  for (let day = first; day <= last; day = moveDay(day, 1)) days.push(day);
  return days;
};

export type RoundTrip = { leave: string; back: string; price: number };

/** Returns the round trips that depart on a day, one for each return day. */
export const tripsLeaving = (from: string, to: string, leave: string, last = lastDay()): RoundTrip[] =>
  daysUntil(moveDay(leave, 1), last).map((back) => {
    const segments = [
      { from, to, date: leave },
      { from: to, to: from, date: back },
    ];
    return { leave, back, price: lowestPrice({ segments }) };
  });

const cheaper = (one: RoundTrip, other: RoundTrip) => (other.price < one.price ? other : one);

/** Returns the cheapest round trip of up to two weeks for each departure day. */
export const cheapestTrips = (from: string, to: string, first: string, last = lastDay()): RoundTrip[] =>
  daysUntil(first, last).flatMap((leave) => {
    const [end] = [moveDay(leave, 14), lastDay()].sort();
    const trips = tripsLeaving(from, to, leave, end);
    return trips.length ? [trips.reduce(cheaper)] : [];
  });
