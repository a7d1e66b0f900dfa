import { rateBetween } from '../../common/currencyRates';
import { fromStamp, lastBookableDay, readDate, startOfDay, toStamp } from '../../common/dates';
import { PLAIN_PORTAL } from '../../common/tables/portals';
import type { Currency } from '../../platform/globals';
import { findMapDeals, type NormalizedDeal } from '../deals/deals';
import type { FlightSearchDetails } from '../form/flightForm';
import type { Marks } from './months';

export type DayFares = NonNullable<Marks['fares']>;

/** What the fares of a calendar depend on. */
export type FareQuestion = {
  from: string;
  to: string;
  /** What kind of place the trip goes to. */
  areaType: string;
  /** The day of leaving, while the calendar asks for the day back. */
  leave?: number;
};

/** Whether the days of a flight search have prices at all: for which kind of trip, and on which sites. */
export const showsDayFares = ({ tripType }: FlightSearchDetails): boolean =>
  Boolean(globalThis.FEATURES?.isExtremeSearchEnabled) &&
  tripType === 'ROUNDTRIP' &&
  globalThis.appSettings?.portalId !== PLAIN_PORTAL;

const ECONOMY = 1;

/** None while a place is missing, before a day back can have a price, and for searches that deals know nothing of. */
export function fareQuestion(form: FlightSearchDetails, calIndex: number): FareQuestion | undefined {
  const [out] = form.segments;
  if (!out?.origin || !out.destination || form.isDirectFlight) return undefined;
  if (Number(form.serviceClass) !== ECONOMY) return undefined;
  const route = { from: out.origin, to: out.destination, areaType: out.tloctype || 'Airport' };
  if (calIndex !== 1) return route;
  return out.date ? { ...route, leave: out.date } : undefined;
}

/** A day of a service as the calendar's own days are stamped. */
const stampOf = (day: string) => toStamp(startOfDay(readDate(day.slice(0, 10))));

/** The lowest fare of each day in the portal's currency, by the stamps of the calendar. */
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

/** The deals for each day of leaving or, once that is chosen, for each day back. Rejects when there are none. */
export async function askDeals({ from, to, areaType, leave }: FareQuestion): Promise<NormalizedDeal[]> {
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
