import memoize from 'lodash/memoize';
import { twoDigits } from './dates';
import { airportZones } from './tables/airportZones';

const CODE_LENGTH = 3;

function holdsCode(codes: string, code: string): boolean {
  let place = codes.indexOf(code);
  while (place % CODE_LENGTH > 0) place = codes.indexOf(code, place + 1);
  return place >= 0;
}

/** Nothing for an airport that nobody knows, or when the phone does not know its zone. */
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
 * What the clocks at an airport show, as services write it but without seconds: "2027-01-05T08:00". Of an unknown
 * airport it is the time on this phone.
 */
export function timeAtAirport(airport: string | null | undefined, now = new Date()): string {
  // Engines differ in the blanks between the parts.
  const [month, day, year, hour, minute] = (
    clockOf(airport ?? '')
      ?.format(now)
      .match(/\d+/g) ?? []
  ).map(Number);
  return minute === undefined
    ? written(now.getFullYear(), now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes())
    : written(year!, month!, day!, hour!, minute);
}
