import memoize from 'lodash/memoize';
import { airportZones } from '../tables/airportZones';
import { twoDigits } from './dates';

const CODE_LENGTH = 3;

function holdsCode(codes: string, code: string): boolean {
  let place = codes.indexOf(code);
  while (place % CODE_LENGTH > 0) place = codes.indexOf(code, place + 1);
  return place >= 0;
}

/** Returns undefined if the airport is unknown or the phone does not know its time zone. */
const clockOf = memoize((airport: string): Intl.DateTimeFormat | undefined => {
  const timeZone =
    airport.length === CODE_LENGTH &&
    Object.keys(airportZones).find((zone) => holdsCode(airportZones[zone]!, airport));
  const parts = {
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  } as const;
  try {
    return timeZone ? new Intl.DateTimeFormat('en-US', { timeZone, hourCycle: 'h23', ...parts }) : undefined;
  } catch {
    return undefined;
  }
});

const written = (year: number, ...rest: number[]): string => {
  const [month, day, hour, minute] = rest.map(twoDigits);
  return `${year}-${month}-${day}T${hour}:${minute}`;
};

/**
 * Returns the local time at an airport in the format of the services, but without seconds: "2027-01-05T08:00". For an
 * unknown airport, returns the phone's local time.
 */
export function timeAtAirport(airport: string | null | undefined, now = new Date()): string {
  // Only the digits are used, since engines put different spaces between the parts.
  const [month, day, year, hour, minute] = (
    clockOf(airport ?? '')
      ?.format(now)
      .match(/\d+/g) ?? []
  ).map(Number);
  return minute === undefined
    ? written(now.getFullYear(), now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes())
    : written(year!, month!, day!, hour!, minute);
}
