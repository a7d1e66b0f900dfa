/*
 * Prices the neighbouring dates of a search by asking `lowestPrice` about copies of it with moved
 * dates. A one-way trip gives up to 7 entries, a round trip up to 49.
 */
import { portalRate } from '../data/currencies';
import { cents } from '../money';
import { lowestPrice, moveDay } from './dayPrice';
import type { KeptSearch } from './searches';

const days = [-3, -2, -1, 0, 1, 2, 3];

/** Returns the lowest prices on the days around the search, for the date strip. Empty for trips to several cities. */
export function lowestFares({ search, portal }: KeptSearch) {
  const [outbound, inbound] = search.segments;
  if (!outbound || search.tripType > 2) return [];
  const today = new Date().toISOString().slice(0, 10);
  const fare = (departure: string, ret?: string) => {
    const segments = [
      { ...outbound, date: departure },
      ...(inbound && ret ? [{ ...inbound, date: ret }] : []),
    ];
    return {
      departureDate: `${departure}T00:00:00`,
      returnDate: ret ? `${ret}T00:00:00` : '',
      price: cents(lowestPrice({ ...search, segments }) * portalRate(portal)),
    };
  };
  // ISO dates sort correctly as text, so plain comparison works. Past departures are dropped
  // except the searched day itself, and a return may not precede its departure.
  return days
    .map((by) => moveDay(outbound.date, by))
    .filter((departure) => departure >= today || departure === outbound.date)
    .flatMap((departure) => {
      if (!inbound) return [fare(departure)];
      return days
        .map((by) => moveDay(inbound.date, by))
        .filter((ret) => ret >= departure)
        .map((ret) => fare(departure, ret));
    });
}
