import { timeAtAirport } from '../../../common/time/airportClock';

const hasZone = /(?:z|[+-]\d\d:?\d\d)$/i;

/** Largest difference between any local time and UTC. */
const FURTHEST_MS = 14 * 3_600_000;

/**
 * Returns whether a time has passed at an airport. A time without a zone is the airport's local time, wherever the
 * phone is.
 */
export function hasPassed(time?: string | null, airport?: string | null, now = new Date()): boolean {
  if (!time) return false;
  if (hasZone.test(time)) return Date.parse(time) <= now.getTime();
  const localTime = time.slice(0, 16);
  // The first lookup of an airport's local time is slow. Most flights leave on another day and do not need it.
  const ahead = Date.parse(`${localTime}Z`) - now.getTime();
  return Math.abs(ahead) > FURTHEST_MS ? ahead < 0 : localTime <= timeAtAirport(airport, now);
}
