import { addToDate } from '../../../common/time/dates';
import { hasPassed } from '../booking/hasPassed';
import { getFirstFlight } from '../booking/tripFlights';
import type { MaybeTrip } from '../records/confirmationTrip';
import { debugOptions } from '../state/debugOptions';

/** How long before departure check-in is recommended. Whether it is on sale at all depends on the partner. */
const DAYS_BEFORE_DEPARTURE = 3;

/** Returns whether the first flight leaves soon enough for boarding passes, or has already left. */
export function getIsDepartureWithinNext3Days(trip?: MaybeTrip, guid?: string | null): boolean {
  if (debugOptions().isWithinNext3Days) return true;
  const { departureDateTime, sourceCity } = getFirstFlight(trip, guid) ?? {};
  return hasPassed(departureDateTime, sourceCity, addToDate(new Date(), DAYS_BEFORE_DEPARTURE, 'day'));
}
