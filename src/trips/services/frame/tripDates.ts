import dayjs from 'dayjs';
import { MONTHS } from '../../../common/dates';

/** How the Trips screens write dates and times. */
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
  TRIP_CARD_V2_DATETIME_FORMAT: 'hh:mm A, MMM D',
} as const;

type DateValue = string | number | Date | null | undefined;

const timeOfDay = /^(\d{1,2}):(\d{2})(?:\s*([ap])m)?$/i;
const shownDate = /^\w{3} (\d{1,2}) (\w{3}), (\d{4})$/;

/** Services give a moment, or only a time of day, which is then today's; screens also hand back what they show. */
function readDate(value: DateValue): Date {
  const text = typeof value === 'string' ? value.trim() : '';
  const time = timeOfDay.exec(text);
  if (time) {
    const [, hour, minute, half] = time;
    const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : Number(hour);
    return new Date(new Date().setHours(hours, Number(minute), 0, 0));
  }
  const [, day, month, year] = shownDate.exec(text) ?? [];
  if (day)
    return new Date(
      Number(year),
      MONTHS.findIndex((name) => name.startsWith(month!)),
      Number(day),
    );
  return dayjs(value ?? '').toDate();
}

function ordinal(day: number): string {
  const ending = day > 10 && day < 20 ? 'th' : ['th', 'st', 'nd', 'rd'][day % 10];
  return `${day}${ending ?? 'th'}`;
}

/** What cannot be read is shown as nothing. */
export function getModifiedDateTime(value?: DateValue, format: string = TimeFormat.DEFAULT): string {
  const date = readDate(value || undefined);
  if (Number.isNaN(date.getTime())) return '';
  return dayjs(date).format(format.replace('Do', `[${ordinal(date.getDate())}]`));
}

/** The year of a card, which lies ahead: 26 is this century's in 2026, 25 the next one's. */
export function convert2DigitTo4DigitYear(twoDigitYear: number): number {
  const year = new Date().getFullYear();
  const century = year - (year % 100);
  return century + twoDigitYear + (twoDigitYear < year % 100 ? 100 : 0);
}

/** The first day of the month in which a card runs out, as the purchase services want it. */
export function getISODateStringForCardExpiry(month?: string, year?: string): string {
  if (!month || !year) return '';
  const date = new Date(Date.UTC(convert2DigitTo4DigitYear(Number(year)), Number(month) - 1, 1));
  return Number.isNaN(date.getTime()) ? '' : date.toISOString();
}

const DAY_MS = 86_400_000;

/** Whole days from one date to a later one, else 0. */
export function getDiffernceInDays(from?: DateValue, to?: DateValue): number {
  const days = (readDate(to).getTime() - readDate(from).getTime()) / DAY_MS;
  return days > 0 ? Math.floor(days) : 0;
}
