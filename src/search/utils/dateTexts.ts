import {
  type DateStamp,
  formatDate,
  fromStamp,
  MONTHS,
  readDate,
  shortMonthNames,
  shortWeekdayNames,
  weekdayNames,
} from '../../common/dates';
import { reportFailure } from './hostLog';

/** Month and weekday names in the user's language, as a group of the app's texts holds them. */
export type DateTexts = Readonly<Record<string, string | undefined>>;

const DAY_FIRST = 'dd mmm, yyyy';
const EASTERN_TIME = -5 * 3_600_000;

const settings = () => globalThis.torvikSetting?.ApplicationSettings;
const portalMask = () => settings()?.longDate || 'mmm dd, yyyy';

const dayOf = (date: Date) => formatDate(date, 'dd');
const yearOf = (date: Date) => formatDate(date, 'yyyy');
const monthOf = (date: Date, texts: DateTexts) => shortMonthNames(texts)[date.getMonth()]!;

const dayAndMonth = (date: Date, month: string, isDayFirst: boolean) =>
  isDayFirst ? `${dayOf(date)} ${month}` : `${month} ${dayOf(date)}`;

/** The chosen day in the portal's order; the mask tells whether the year is shown. */
export function getSelectedDate(
  stamp: DateStamp | null | '' | undefined,
  texts: DateTexts,
  mask = portalMask(),
): string {
  if (!stamp) return '';
  const date = fromStamp(stamp);
  const day = dayAndMonth(date, monthOf(date, texts), mask.startsWith('d'));
  return mask.includes('yyyy') ? `${day} ${yearOf(date)}` : day;
}

/** The month in the user's language, by its full English name. */
export const getMonthName = (month: string, texts: DateTexts): string =>
  ((MONTHS as readonly string[]).includes(month) && texts[month]) || month;

/** A deal's day with its weekday, unless the portal leaves weekdays out. */
export function getMonthDay(date: Date, texts: DateTexts): string {
  // The full name and the short one share the key "May" elsewhere.
  const month = monthOf(date, { ...texts, May: texts.MayShort });
  const day = dayAndMonth(date, month, portalMask() === DAY_FIRST);
  return settings()?.dealsDateFormat ? day : `${weekdayNames(texts)[date.getDay()]}, ${day}`;
}

export const getDateMonthYear = (date: Date, texts: DateTexts): string =>
  `${dayAndMonth(date, monthOf(date, texts), portalMask() === DAY_FIRST)}, ${yearOf(date)}`;

export const getDayMonDate = (date: Date, texts: DateTexts): string =>
  `${shortWeekdayNames(texts)[date.getDay()]}, ${dayAndMonth(date, monthOf(date, texts), false)}`;

export const getMonDateYear = (date: Date, texts: DateTexts): string =>
  `${dayAndMonth(date, monthOf(date, texts), false)}, ${yearOf(date)}`;

export const getMonDateYearSpace = (date: Date, texts: DateTexts): string =>
  `${dayAndMonth(date, monthOf(date, texts), false)} ${yearOf(date)}`;

export const getYear = (stamp: DateStamp): string => yearOf(fromStamp(stamp));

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
