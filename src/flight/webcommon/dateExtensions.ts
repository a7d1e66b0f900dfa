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
 * Reads a date as the services write it. A bare date is that local day: the platform would take it as midnight UTC,
 * which is the day before in America.
 */
export const readDate = (text: string): Date =>
  new Date(/^\d{4}-\d{2}-\d{2}$/.test(text.trim()) ? `${text.trim()}T00:00:00` : text);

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
