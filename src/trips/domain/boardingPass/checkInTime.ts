import { addToDate } from '../../../common/dates';
import { hasPassed } from '../booking/hasPassed';
import { getFirstFlight } from '../booking/tripFlights';
import type { MaybeTrip } from '../records/confirmationTrip';
import { debugOptions } from '../state/debugOptions';

/** So long before departure check-in is recommended. Whether it is sold at all, its partner tells. */
const DAYS_BEFORE_DEPARTURE = 3;

/** Whether the first flight leaves soon enough for boarding passes, or has left. */
export function isTimeToCheckIn(trip?: MaybeTrip, guid?: string | null): boolean {
  if (debugOptions().isWithinNext3Days) return true;
  const { departureDateTime, sourceCity } = getFirstFlight(trip, guid) ?? {};
  return hasPassed(departureDateTime, sourceCity, addToDate(new Date(), DAYS_BEFORE_DEPARTURE, 'day'));
}
