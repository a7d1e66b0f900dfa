import { timeAtAirport } from '../../../common/airportClock';

const hasZone = /(?:z|[+-]\d\d:?\d\d)$/i;

/**
 * Whether a time has passed at an airport. Without a zone it is what the clocks of that airport show, wherever this phone
 * is.
 */
export function hasPassed(time?: string | null, airport?: string | null, now = new Date()): boolean {
  if (!time) return false;
  return hasZone.test(time)
    ? Date.parse(time) <= now.getTime()
    : time.slice(0, 16) <= timeAtAirport(airport, now);
}
