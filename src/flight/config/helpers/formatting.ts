import { formatDate, MONTHS, WEEKDAYS, writeMinutes } from '../../../common/time/dates';

export const getDay = (date: Date): string => WEEKDAYS[date.getDay()]!;

const WALL_CLOCK = {
  hourCycle: 'h23',
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
} as const;

/** Returns a local date with the day and time that clocks in the given zone show. */
function wallClock(moment: Date, timeZone: string): Date {
  // Engines differ in whether they can parse such a text as a date, and in the spaces between its parts.
  const text = new Intl.DateTimeFormat('en-US', { timeZone, ...WALL_CLOCK }).format(moment);
  const [month = 1, day, year = 0, ...time] = (text.match(/\d+/g) ?? []).map(Number);
  return new Date(year, month - 1, day, ...time);
}

export function getFormatedDateTime(value: Date | string | number, format: string, timeZone = ''): string {
  const date = timeZone ? wallClock(new Date(value), timeZone) : new Date(value);
  const month = MONTHS[date.getMonth()]?.slice(0, 3);
  switch (format) {
    case 'ddd, MMM dd hh:mm tt':
      return `${getDay(date).slice(0, 3)}, ${month}  ${formatDate(date, 'd h:MM tt')}`;
    case 'MMM dd, YYYY':
      return `${month} ${formatDate(date, 'd, yyyy')}`;
    default:
      return date.toLocaleString();
  }
}

export const parseMins = (count: number, mode: string): string | undefined =>
  writeMinutes(count, mode, { frenchCanadian: globalThis.appSettings.DisplayFrCaSymbol });
