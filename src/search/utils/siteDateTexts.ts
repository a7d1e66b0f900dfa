import { type DateStamp, formatDate, fromStamp, MONTHS, readDate } from '../../common/time/dates';
import { writeDate } from '../../common/time/moments';
import { type DateTexts, portalDay, portalMask, settings } from './dateTexts';
import { reportFailure } from './hostLog';

const EASTERN_TIME = -5 * 3_600_000;

/** Formats a selected date in the portal's order of day and month. The year is only shown if the mask contains one. */
export function getSelectedDate(
  stamp: DateStamp | null | '' | undefined,
  texts: DateTexts,
  mask = portalMask(),
): string {
  const day = mask.startsWith('d') ? 'DD MMM' : 'MMM DD';
  return stamp ? writeDate(fromStamp(stamp), mask.includes('yyyy') ? `${day} YYYY` : day, texts) : '';
}

/** Returns the translation of a full English month name. */
export const getMonthName = (month: string, texts: DateTexts): string =>
  ((MONTHS as readonly string[]).includes(month) && texts[month]) || month;

/** Formats the date of a deal with its weekday, unless the portal leaves weekdays out. */
export const getMonthDay = (date: Date, texts: DateTexts): string =>
  writeDate(date, settings()?.dealsDateFormat ? portalDay() : `dddd, ${portalDay()}`, texts);

export const getDayMonDate = (date: Date, texts: DateTexts): string => writeDate(date, 'ddd, MMM DD', texts);

export const getMonDateYearSpace = (date: Date, texts: DateTexts): string =>
  writeDate(date, 'MMM DD YYYY', texts);

export const getYear = (stamp: DateStamp): string => formatDate(stamp, 'yyyy');

const readUTC = (text: string) =>
  new Date(/(z|[+-]\d{2}:?\d{2})$/i.test(text) ? text : `${text.replace(' ', 'T')}Z`);

/** Converts the time of a search for deals to Eastern standard time. A date without a time is not converted. */
export function convertUTCToEST(text?: string | null): string {
  if (!text) return '';
  try {
    if (text.length <= 11) return formatDate(readDate(text), portalMask());
    const moved = new Date(readUTC(text).getTime() + EASTERN_TIME);
    return `${formatDate(moved, `UTC:${portalMask()}`)} at ${formatDate(moved, 'UTC:hh:MM:ss TT')} EST`;
  } catch (error) {
    reportFailure('deals', 'time_utc_to_est_error', error);
    return '';
  }
}
