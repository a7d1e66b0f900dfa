import { formatDate, writeMinutes } from '../../../common/time/dates';

const MASK = 'mm/dd/yyyy';

/** Parses the wall-clock time in a text as a local date. Seconds and the time zone are ignored. */
export function parseUTCDate(text: string): Date | 'Invalid date' {
  const parts = /(\d{4})-(\d{2})-(\d{2})T(\d{2}):(\d{2})/.exec(text);
  if (!parts) return 'Invalid date';
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0] = parts.slice(1).map(Number);
  return new Date(year, month - 1, day, hour, minute);
}

/** Returns the calendar day of a moment at an offset such as "-0500", as a local date. */
function dayAtOffset(moment: number, offset: string): Date {
  const minutes = Number(offset.slice(1, 3)) * 60 + Number(offset.slice(3));
  const shifted = new Date(moment + (offset.startsWith('-') ? -minutes : minutes) * 60_000);
  return new Date(shifted.getUTCFullYear(), shifted.getUTCMonth(), shifted.getUTCDate());
}

/**
 * Formats a server date, such as "/Date(1767243600000-0500)/", as mm/dd/yyyy. Texts like "3/5/2024" are returned
 * unchanged, and so are ISO dates at midnight unless `strict` is set. Returns an empty text for other ISO dates,
 * unreadable values and the server's empty date (year 1).
 */
export function parseSvrDate(value: string | number | null | undefined, strict = false): string {
  if (!value) return '';
  if (typeof value === 'number') return formatDate(new Date(value / 1000), MASK);
  if (/\d{1,2}\/\d{1,2}\/\d{4}/.test(value)) return value;
  if (!strict && /\d{4}-\d{2}-\d{2}T00:00:00/.test(value)) return value;

  const [, digits, offset] = /\(\s*([+-]?\d+)([+-]\d{4})?.*\)/s.exec(value) ?? [];
  const date = new Date(Number(digits));
  if (Number.isNaN(date.getTime()) || Math.min(date.getFullYear(), date.getUTCFullYear()) <= 1) return '';
  return formatDate(offset ? dayAtOffset(date.getTime(), offset) : date, MASK);
}

export const parseMins = (minutes: number, mode: string): string | undefined => writeMinutes(minutes, mode);

export function getTotalMins(text: string): number {
  const [hours = '', minutes = ''] = text.split(':');
  return Number.parseInt(hours, 10) * 60 + Number.parseInt(minutes, 10);
}
