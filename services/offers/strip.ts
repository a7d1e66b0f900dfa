/*
 * Prices the searched trip again on dates up to three days either side of the chosen ones, for a
 * return trip in each valid pair.
 */
import { portalRate } from '../data/currencies';
import { lowestPrice } from './fares';
import type { KeptSearch } from './searches';

const days = [-3, -2, -1, 0, 1, 2, 3];
/**
 * Counts in UTC, where each day has 24 hours, so a clock change cannot shift the date.
 */
const move = (date: string, by: number) =>
  new Date(Date.parse(`${date}T00:00:00Z`) + by * 86_400_000).toISOString().slice(0, 10);

/** What a search for the days around would find, for the date strip; nothing for a trip of many cities. */
export function lowestFares({ search, portal }: KeptSearch) {
  const [out, back] = search.segments;
  if (!out || search.tripType > 2) return [];
  const today = new Date().toISOString().slice(0, 10);
  const fare = (departure: string, ret?: string) => {
    const segments = [{ ...out, date: departure }, ...(back && ret ? [{ ...back, date: ret }] : [])];
    return {
      departureDate: `${departure}T00:00:00`,
      returnDate: ret ? `${ret}T00:00:00` : '',
      price: lowestPrice({ ...search, segments }, portalRate(portal)),
    };
  };
  // ISO dates sort as text, so past departures drop out by plain comparison. The searched date
  // itself stays even when it is past.
  return days
    .map((by) => move(out.date, by))
    .filter((departure) => departure >= today || departure === out.date)
    .flatMap((departure) => {
      if (!back) return [fare(departure)];
      return days
        .map((by) => move(back.date, by))
        .filter((ret) => ret >= departure)
        .map((ret) => fare(departure, ret));
    });
}
