import { timeAtAirport } from '../../../common/airportClock';

const hasZone = /(?:z|[+-]\d\d:?\d\d)$/i;

/** No clock on earth is further from that of Greenwich. */
const FURTHEST_MS = 14 * 3_600_000;

/**
 * Whether a time has passed at an airport. Without a zone it is what the clocks of that airport show, wherever this phone
 * is.
 */
export function hasPassed(time?: string | null, airport?: string | null, now = new Date()): boolean {
  if (!time) return false;
  if (hasZone.test(time)) return Date.parse(time) <= now.getTime();
  const shown = time.slice(0, 16);
  // The first look at an airport's clock takes long, and most flights leave on another day.
  const ahead = Date.parse(`${shown}Z`) - now.getTime();
  return Math.abs(ahead) > FURTHEST_MS ? ahead < 0 : shown <= timeAtAirport(airport, now);
}
