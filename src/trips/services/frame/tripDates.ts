import dayjs from 'dayjs';
import { shortMonthNames } from '../../../common/time/dates';
import { toLocalClock, writeClock } from '../../../common/time/moments';
import { readWallClock } from '../../../common/time/wallClock';

export const TimeFormat = {
  DEALS: 'MMM DD',
  TRIP_CARD_DATE: 'ddd D MMM, YYYY',
  TRIP_CARD_DATE_V2: 'ddd D MMM',
  TRIP_CARD_TIME: 'hh:mm a',
  TRIP_CARD_TIME_V2: 'hh:mm A',
  TRIP_CARD_TIME_V3: 'hh:mm a',
  TRIP_CARD_DATE_WITHOUT_YEAR: 'ddd D MMM',
  TRIP_CARD_DATE_MONTH: 'D MMM',
  TRIP_CARD_YEAR: 'YYYY',
  FRONT_TRIP_CARD: 'MMM DD',
  TRIP_LISTING_AIR: "D MMM'YY",
  TRIP_LISTING_HOTEL: 'D MMM, YYYY, hh:mm A',
  TRIP_LISTING_CAR: 'D MMM, YYYY, hh:mm A',
  DEFAULT: 'MMM Do YY',
  DATE_FORMAT: 'D MMM, YYYY',
  SHORT_YEAR_DATE_FORMAT: "D MMM'YY",
  DAY_DATE_FORMAT: 'ddd D MMM, YYYY',
  TRIPS_TAB_DAY_DATE_FORMAT: 'ddd, D MMM YYYY',
  SHORT_YEAR_DAY_DATE_FORMAT: "ddd D MMM'YY",
  TRIP_CARD_V2_DATETIME_FORMAT: 'hh:mm a, D MMM',
} as const;

type DateValue = string | number | Date | null | undefined;

const timeOfDay = /^(\d{1,2}):(\d{2})(?:\s*([ap])m)?$/i;
const shownDate = /^\S+ (\d{1,2})(?:er)? (\S+?),? (\d{4})$/;
const withZone = /T.*(Z|[+-]\d{2}:?\d{2})$/i;

/**
 * Parses a local time, a point in time with a time zone, a time of day (taken as today's), or a date as the screens
 * show it. The digits of a local time are kept, even if the device's time zone skips that hour.
 */
function readClock(value: DateValue): Date {
  const text = typeof value === 'string' ? value.trim() : '';
  const time = timeOfDay.exec(text);
  if (time) {
    const [, hour, minute, half] = time;
    const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : Number(hour);
    const today = new Date();
    return new Date(Date.UTC(today.getFullYear(), today.getMonth(), today.getDate(), hours, Number(minute)));
  }
  const [, day, month = '', year] = shownDate.exec(text) ?? [];
  const months = shortMonthNames(globalThis.iLn?.WidgetResources);
  if (day) return new Date(Date.UTC(Number(year), months.indexOf(month), Number(day)));
  return (!withZone.test(text) && readWallClock(text)) || toLocalClock(dayjs(value ?? '').toDate());
}

/** Returns an empty string if the value cannot be parsed. */
export const getModifiedDateTime = (value?: DateValue, format: string = TimeFormat.DEFAULT): string =>
  writeClock(readClock(value || undefined), format);

const DAY_MS = 86_400_000;

export function getDiffernceInDays(from?: DateValue, to?: DateValue): number {
  const days = (readClock(to).getTime() - readClock(from).getTime()) / DAY_MS;
  return days > 0 ? Math.floor(days) : 0;
}
