import { addToDate, formatDate, lastBookableDay } from '../../../../common/time/dates';
import { writeDate } from '../../../../common/time/moments';

export type TripDates = { departure?: Date; back?: Date };
export type DateKind = keyof TripDates;

const dayKey = (date?: Date) => date && formatDate(date, 'mmddyyyy');
export const isSameDay = (one?: Date, other?: Date) => dayKey(one) === dayKey(other);

export const isChanged = (date: Date | undefined, listed: Date | undefined) =>
  Boolean(date) && !isSameDay(date, listed);

/** True if a date cannot move by a day, because it would pass the other date or leave the days that can be booked. */
export function disableArrow(dates: TripDates, kind: DateKind, step: 1 | -1): boolean {
  const date = dates[kind];
  if (!date) return true;
  const wouldMeet = kind === 'departure' ? step === 1 : step === -1;
  if (wouldMeet && dates.departure && dates.back && isSameDay(dates.departure, dates.back)) return true;
  return isSameDay(date, step === -1 ? new Date() : lastBookableDay());
}

export function moveDate(dates: TripDates, kind: DateKind, step: 1 | -1): TripDates {
  const date = dates[kind];
  return date ? { ...dates, [kind]: addToDate(date, step, 'day') } : dates;
}

export const renderDate = (date: Date): string => writeDate(date, 'ddd, MMM DD');
