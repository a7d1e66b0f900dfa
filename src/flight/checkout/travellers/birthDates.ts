import { formatDate } from '../../../common/time/dates';
import { writeDate } from '../../../common/time/moments';
import type { PaxDates } from '../../store/payment/records';

const MASK = 'mm/dd/yyyy';
const DATE = /(\d{2})\/(\d{2})\/(\d{4})/;

/** Returns the format in which dates are displayed. The form itself always stores the month first. */
export const displayMask = (): string =>
  globalThis.torvikSetting?.ApplicationSettings?.DisplayDateformat || MASK;
export const isDayFirst = (): boolean => displayMask().toLowerCase() === 'dd/mm/yyyy';

/** Parses a date leniently: ignores the text around it, and reads February 30 as a day in March. */
export function parseDate(text: string | null | undefined, order = MASK): Date | null {
  const [, first, second, year] = DATE.exec(text ?? '') ?? [];
  if (!year) return null;
  const [month, day] = order === 'dd/mm/yyyy' ? [second, first] : [first, second];
  return new Date(Number(year), Number(month) - 1, Number(day));
}

/** Returns the date if the text is exactly one existing day in MM/DD/YYYY format, otherwise null. */
export function readExactDate(text: string | null | undefined): Date | null {
  const date = parseDate(text);
  return date && formatDate(date, MASK) === text ? date : null;
}

/** Returns the day on which a person reaches an age. For those born on February 29, this is March 1 in other years. */
export const birthdayAt = (born: Date, age: number): Date =>
  new Date(born.getFullYear() + age, born.getMonth(), born.getDate());

/** True if the traveller is old enough when the trip begins, and still young enough when its last part begins. */
export function fitsAgeBand(born: Date, band: PaxDates | undefined, first: Date, last: Date): boolean {
  if (born > new Date()) return false;
  if (!band) return true;
  return !(birthdayAt(born, band.minAge) > first) && !(birthdayAt(born, band.maxAge) < last);
}

/** Returns null for a date with "1901", which stands for a date unknown to the services. */
export const knownDate = (text: string | null | undefined): string | null =>
  !text || text.includes('1901') ? null : text;

/** Formats a birth date, such as "Mar 07, 1985". */
export const getBirthDate = (text: string | null): string =>
  writeDate(parseDate(text), 'MMM DD, YYYY') || (text ?? '');
