import dateFormat from 'dateformat';
import dayjs from 'dayjs';
import { MONTHS_AHEAD } from './tables/searchLimits';

/** Whole seconds since 1970. A chosen day is the stamp of its local midnight. */
export type DateStamp = number;

type Texts = Readonly<Record<string, string | null | undefined>>;

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

export const WEEKDAYS = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;

export const toStamp = (date: Date): DateStamp => Math.floor(date.getTime() / 1000);
export const fromStamp = (stamp: DateStamp): Date => new Date(stamp * 1000);

/** Local midnight of the date's day; the given date stays as it is. */
export const startOfDay = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const todayStamp = (): DateStamp => toStamp(startOfDay(new Date()));

/**
 * Writes a date by a mask: "yyyy" year, "mm" month, "mmm" short month name, "dd" and "d" day, "ddd" short day name,
 * "HH" and "h" hour, "MM" minute, "ss" second, "TT" AM or PM; text in single quotes stands as it is.
 */
export const formatDate = (date: Date | DateStamp, mask: string): string =>
  dateFormat(typeof date === 'number' ? fromStamp(date) : date, mask);

/** A chosen day by a mask; no day gives the empty text. */
export const formatStamp = (stamp: DateStamp | '' | null | undefined, mask: string): string =>
  stamp ? formatDate(stamp, mask) : '';

/** A day that no calendar has, such as June 31, would count on into the next month, or to another year. */
const isInCalendar = (year = '', month = '', day = ''): boolean => {
  const date = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day)));
  return date.getUTCMonth() === Number(month) - 1 && date.getUTCDate() === Number(day);
};

/**
 * Reads a date as services and forms write it: 2024-03-15, that with a time, 03/15/2024 or 03-15-2024. A bare date is
 * that local day: the platform would take the first form as midnight UTC, which is the day before in America.
 */
export function readDate(value: string | Date | null | undefined): Date {
  if (value instanceof Date) return value;
  const text = value?.trim() ?? '';
  const [, month, day, year] = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})/.exec(text) ?? [];
  const written = year ? [year, month, day] : /^(\d{4})-(\d\d)-(\d\d)/.exec(text)?.slice(1);
  if (written && !isInCalendar(...written)) return new Date(Number.NaN);
  if (year) return new Date(Number(year), Number(month) - 1, Number(day));
  return new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T00:00:00` : text);
}

export type CalendarUnit = 'day' | 'week' | 'month' | 'year';

/** Calendar arithmetic: the time of day stays over a clock change, and a month's last day is not overrun. */
export const addToDate = (date: Date, amount: number, unit: CalendarUnit): Date =>
  dayjs(date).add(amount, unit).toDate();

/** The local midnight so many days later, also where the clocks skip a midnight. */
export const addDays = (stamp: DateStamp, days: number): DateStamp =>
  toStamp(startOfDay(addToDate(fromStamp(stamp), days, 'day')));

/** So long before Greenwich a day begins furthest east. */
const EARLIEST_MIDNIGHT = 13 * 3600;

/** The midnight here of a day whose stamp was a midnight in another time zone. */
export function midnightHere(stamp: DateStamp): DateStamp {
  if (toStamp(startOfDay(fromStamp(stamp))) === stamp) return stamp;
  const day = fromStamp(stamp + EARLIEST_MIDNIGHT);
  return toStamp(new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate()));
}

/** Whole calendar days from one date to another, negative when the second is earlier. */
export function daysBetween(from: Date, to: Date): number {
  const day = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  return Math.round((day(to) - day(from)) / 86_400_000);
}

/** The last day that can be booked: so many months ahead, less one day. */
export const lastBookableDay = (): Date =>
  addToDate(addToDate(startOfDay(new Date()), MONTHS_AHEAD, 'month'), -1, 'day');

/** Whether a day lies beyond the last one that can be booked. An empty or a past date does not. */
export const isBeyondBookingWindow = (date?: Date | DateStamp | null): boolean =>
  Boolean(date) && startOfDay(typeof date === 'number' ? fromStamp(date) : date!) > lastBookableDay();

const named = (names: readonly string[], texts: Texts | undefined, length?: number): string[] =>
  names.map((name) => texts?.[name.slice(0, length)] || name.slice(0, length));

/** Names in the user's language out of a group of texts, in English where the group lacks them. */
export const monthNames = (texts?: Texts) => named(MONTHS, texts);
/** "May" is also the key of the whole name. */
export const shortMonthNames = (texts?: Texts) =>
  named(MONTHS, texts && { ...texts, May: texts.MayShort }, 3);
export const weekdayNames = (texts?: Texts) => named(WEEKDAYS, texts);
export const shortWeekdayNames = (texts?: Texts) => named(WEEKDAYS, texts, 3);

export const twoDigits = (value: number) => String(value).padStart(2, '0');

export type MinutesStyle = {
  /** "13 h 05", with midnight as the last minute of the day. */
  frenchCanadian?: boolean;
  /** When false, a duration's hours below 10 have one digit: "2h 05m". */
  leadingZero?: boolean;
};

/**
 * Writes a count of minutes as a duration ("hrmin": 02h 05m) or as a time of day ("ampm": 01:05 pm); any other mode
 * gives nothing.
 */
export function writeMinutes(
  count: number,
  mode: string,
  { frenchCanadian = false, leadingZero = true }: MinutesStyle = {},
): string | undefined {
  const hours = Math.floor(count / 60);
  const minutes = Math.floor(count % 60);
  const hour = leadingZero ? twoDigits(hours) : String(hours);
  const minute = twoDigits(minutes);
  switch (mode) {
    case 'hrmin':
      return frenchCanadian ? `${hour} h ${minute}` : `${hour}h ${minute}m`;
    case 'hh:mm:ss':
      return `${hour}:${minute}:00`;
    case 'ampm':
      if (frenchCanadian) return hours === 0 && minutes === 0 ? '23 h 59' : `${hour} h ${minute}`;
      return `${twoDigits(hours > 12 ? hours - 12 : hours)}:${minute} ${hours >= 12 ? 'pm' : 'am'}`;
    default:
      return undefined;
  }
}
