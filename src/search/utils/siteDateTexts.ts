import { type DateStamp, formatDate, fromStamp, MONTHS, readDate } from '../../common/dates';
import { writeDate } from '../../common/moments';
import { type DateTexts, portalDay, portalMask, settings } from './dateTexts';
import { reportFailure } from './hostLog';

const EASTERN_TIME = -5 * 3_600_000;

/** The chosen day in the portal's order; the mask tells whether the year is shown. */
export function getSelectedDate(
  stamp: DateStamp | null | '' | undefined,
  texts: DateTexts,
  mask = portalMask(),
): string {
  const day = mask.startsWith('d') ? 'DD MMM' : 'MMM DD';
  return stamp ? writeDate(fromStamp(stamp), mask.includes('yyyy') ? `${day} YYYY` : day, texts) : '';
}

/** The month in the user's language, by its full English name. */
export const getMonthName = (month: string, texts: DateTexts): string =>
  ((MONTHS as readonly string[]).includes(month) && texts[month]) || month;

/** A deal's day with its weekday, unless the portal leaves weekdays out. */
export const getMonthDay = (date: Date, texts: DateTexts): string =>
  writeDate(date, settings()?.dealsDateFormat ? portalDay() : `dddd, ${portalDay()}`, texts);

export const getDayMonDate = (date: Date, texts: DateTexts): string => writeDate(date, 'ddd, MMM DD', texts);

export const getMonDateYearSpace = (date: Date, texts: DateTexts): string =>
  writeDate(date, 'MMM DD YYYY', texts);

export const getYear = (stamp: DateStamp): string => formatDate(stamp, 'yyyy');

const readUTC = (text: string) =>
  new Date(/(z|[+-]\d{2}:?\d{2})$/i.test(text) ? text : `${text.replace(' ', 'T')}Z`);

/** When deals were searched, in Eastern standard time. A day alone has no time to move. */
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
