import { timeAtAirport } from '../../../common/airportClock';

const hasZone = /(?:z|[+-]\d\d:?\d\d)$/i;

/**
 * Whether a flight has left the airport, or has landed there. A time without a zone is what the clocks of that airport
 * show, wherever this phone is.
 */
export function hasLeft(time?: string | null, airport?: string | null, now = new Date()): boolean {
  if (!time) return false;
  return hasZone.test(time)
    ? Date.parse(time) <= now.getTime()
    : time.slice(0, 16) <= timeAtAirport(airport, now);
}
