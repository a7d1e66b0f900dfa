import {
  addToDate,
  type DateStamp,
  daysBetween,
  formatDate,
  fromStamp,
  isBeyondBookingWindow,
  startOfDay,
  todayStamp,
  toStamp,
} from '../../common/dates';

/** A chosen day by a mask; no day gives the empty text. */
export const formatStamp = (stamp: DateStamp | '' | null | undefined, mask: string): string =>
  stamp ? formatDate(stamp, mask) : '';

/**
 * Reads a date as services and forms write it: 2024-03-15, that with a time, 03/15/2024 or 03-15-2024. A bare date is
 * that local day: the platform would take the first form as midnight UTC, which is the day before in America.
 */
export function readDate(value: string | Date | null | undefined): Date {
  if (value instanceof Date) return value;
  const text = value?.trim() ?? '';
  const [, month, day, year] = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})/.exec(text) ?? [];
  if (year) return new Date(Number(year), Number(month) - 1, Number(day));
  return new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T00:00:00` : text);
}

export const dateExtensions = {
  toStamp,
  fromStamp,
  todayStamp,
  formatDate,
  formatStamp,
  readDate,
  startOfDay,
  addToDate,
  daysBetween,
  isBeyondBookingWindow,
};
