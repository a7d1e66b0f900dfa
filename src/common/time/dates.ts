import dateFormat from 'dateformat';
import dayjs from 'dayjs';
import { MONTHS_AHEAD } from '../tables/searchLimits';

/** Seconds since 1970. A selected day is stored as its local midnight. */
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

export const startOfDay = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const todayStamp = (): DateStamp => toStamp(startOfDay(new Date()));

/**
 * Formats a date: "yyyy" year, "mm" month, "mmm" short month name, "dd" and "d" day, "ddd" short day name, "HH" and "h"
 * hour, "MM" minute, "ss" second, "TT" AM or PM. Text in single quotes is copied.
 */
export const formatDate = (date: Date | DateStamp, mask: string): string =>
  dateFormat(typeof date === 'number' ? fromStamp(date) : date, mask);

export const formatStamp = (stamp: DateStamp | '' | null | undefined, mask: string): string =>
  stamp ? formatDate(stamp, mask) : '';

/** False for days that do not exist, such as June 31. `Date` would turn them into other days. */
const isInCalendar = (year = '', month = '', day = ''): boolean => {
  const date = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day)));
  return date.getUTCMonth() === Number(month) - 1 && date.getUTCDate() === Number(day);
};

/**
 * Parses a date from services or forms: 2024-03-15, optionally with a time, 03/15/2024 or 03-15-2024. A date without a
 * time means that local day. `Date` itself would read the first format as midnight UTC, which is the previous day in
 * America.
 */
export function readDate(value: string | Date | null | undefined): Date {
  if (value instanceof Date) return value;
  const text = value?.trim() ?? '';
  const [, month, day, year] = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})/.exec(text) ?? [];
  const dateParts = year ? [year, month, day] : /^(\d{4})-(\d\d)-(\d\d)/.exec(text)?.slice(1);
  if (dateParts && !isInCalendar(...dateParts)) return new Date(Number.NaN);
  if (year) return new Date(Number(year), Number(month) - 1, Number(day));
  return new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T00:00:00` : text);
}

export type CalendarUnit = 'day' | 'week' | 'month' | 'year';

/**
 * Adds calendar units. The time of day stays the same across a clock change, and a month later than January 31 is the
 * last day of February.
 */
export const addToDate = (date: Date, amount: number, unit: CalendarUnit): Date =>
  dayjs(date).add(amount, unit).toDate();

/** Returns local midnight a number of days later, even where a clock change skips midnight. */
export const addDays = (stamp: DateStamp, days: number): DateStamp =>
  toStamp(startOfDay(addToDate(fromStamp(stamp), days, 'day')));

/** Midnight in any time zone from UTC-10 to UTC+13, plus this number of seconds, is on the same calendar day in UTC. */
const TO_SAME_UTC_DAY = 13 * 3600;

/** Converts a day stored as midnight in another time zone to local midnight. */
export function toLocalMidnight(stamp: DateStamp): DateStamp {
  if (toStamp(startOfDay(fromStamp(stamp))) === stamp) return stamp;
  const day = fromStamp(stamp + TO_SAME_UTC_DAY);
  return toStamp(new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate()));
}

/** Counts calendar days, negative if `to` is earlier. */
export function daysBetween(from: Date, to: Date): number {
  const day = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  return Math.round((day(to) - day(from)) / 86_400_000);
}

export const lastBookableDay = (): Date =>
  addToDate(addToDate(startOfDay(new Date()), MONTHS_AHEAD, 'month'), -1, 'day');

export const isBeyondBookingWindow = (date?: Date | DateStamp | null): boolean =>
  Boolean(date) && startOfDay(typeof date === 'number' ? fromStamp(date) : date!) > lastBookableDay();

const translatedNames = (names: readonly string[], texts: Texts | undefined, length?: number): string[] =>
  names.map((name) => texts?.[name.slice(0, length)] || name.slice(0, length));

/** Returns the month names from a group of texts, with English names for missing ones. */
export const monthNames = (texts?: Texts) => translatedNames(MONTHS, texts);
/** The key "May" holds the full name, so the short one has its own key. */
export const shortMonthNames = (texts?: Texts) =>
  translatedNames(MONTHS, texts && { ...texts, May: texts.MayShort }, 3);
export const weekdayNames = (texts?: Texts) => translatedNames(WEEKDAYS, texts);
export const shortWeekdayNames = (texts?: Texts) => translatedNames(WEEKDAYS, texts, 3);

export const twoDigits = (value: number) => String(value).padStart(2, '0');

export type MinutesStyle = {
  /** Writes "13 h 05". As a time of day, midnight becomes "23 h 59". */
  frenchCanadian?: boolean;
  /** If false, a duration below 10 hours has a single digit: "2h 05m". */
  leadingZero?: boolean;
};

/**
 * Formats minutes as a duration ("hrmin": 02h 05m), as a time ("hh:mm:ss": 02:05:00) or as a time of day ("ampm": 01:05
 * pm). Returns undefined for any other mode.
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
