import { rateBetween } from '../../common/money/currencyRates';
import { PLAIN_PORTAL } from '../../common/tables/portals';
import { fromStamp, lastBookableDay, readDate, startOfDay, toStamp } from '../../common/time/dates';
import type { Currency } from '../../platform/globals';
import { findMapDeals, type NormalizedDeal } from '../deals/deals';
import type { FlightSearchDetails } from '../form/flightForm';
import type { Marks } from './months';

export type DayFares = NonNullable<Marks['fares']>;

/** The search parameters that the calendar's fares depend on. */
export type FareRequest = {
  from: string;
  to: string;
  /** Type of the destination, such as "Airport". */
  areaType: string;
  /** Departure date. Only set while the return date is being chosen. */
  leave?: number;
};

export const showsDayFares = ({ tripType }: FlightSearchDetails): boolean =>
  Boolean(globalThis.FEATURES?.isExtremeSearchEnabled) &&
  tripType === 'ROUNDTRIP' &&
  globalThis.appSettings?.portalId !== PLAIN_PORTAL;

const ECONOMY = 1;

/**
 * Returns the fares to request. Undefined while a place is missing, for return dates without a departure date, and for
 * searches that the deals do not cover (direct flights, higher cabins).
 */
export function getFareRequest(form: FlightSearchDetails, calIndex: number): FareRequest | undefined {
  const [outbound] = form.segments;
  if (!outbound?.origin || !outbound.destination || form.isDirectFlight) return undefined;
  if (Number(form.serviceClass) !== ECONOMY) return undefined;
  const route = { from: outbound.origin, to: outbound.destination, areaType: outbound.tloctype || 'Airport' };
  if (calIndex !== 1) return route;
  return outbound.date ? { ...route, leave: outbound.date } : undefined;
}

const stampOf = (day: string) => toStamp(startOfDay(readDate(day.slice(0, 10))));

/**
 * Returns the lowest fare of each day in the portal's currency, keyed by stamp. With `leave`, the days are return
 * dates.
 */
export function lowestFares(
  deals: readonly NormalizedDeal[],
  leave?: number,
  currencies?: readonly Currency[] | null,
): DayFares {
  const fares: Record<number, number> = {};
  for (const { fromDate, toDate, totalFare, currencyCode } of deals) {
    const rate = rateBetween(currencyCode, globalThis.appSettings.DefaultCurrency, currencies);
    if (!fromDate || !toDate || !totalFare || !rate) continue;
    if (leave && stampOf(fromDate) !== leave) continue;
    const day = stampOf(leave ? toDate : fromDate);
    fares[day] = Math.min(totalFare * rate, fares[day] ?? Infinity);
  }
  return fares;
}

const ANYWHERE = { rightLat: 90, rightLong: 180, leftLat: -90, leftLong: -180 };

/** Requests the deals for every departure date or, with `leave`, every return date. Rejects when there are none. */
export async function requestDeals({ from, to, areaType, leave }: FareRequest): Promise<NormalizedDeal[]> {
  const first = leave ? fromStamp(leave) : new Date();
  const last = leave ? first : lastBookableDay();
  const { deals } = await findMapDeals({
    originCode: from,
    destinationCode: to,
    areaType,
    ...ANYWHERE,
    fromDate: first,
    toDate: last,
    tripDuration: '',
  });
  return deals.map(({ properties }) => properties);
}
