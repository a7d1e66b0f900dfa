import { formatDate } from '../../../common/dates';
import { writeDate } from '../../../common/moments';
import type { PaxDates } from '../../store/payment/records';

const MASK = 'mm/dd/yyyy';
const DATE = /(\d{2})\/(\d{2})\/(\d{4})/;

// Dates of birth as the checkout's passenger form holds them: one text, checked against the fare's age bands.

/** How dates are shown; the form itself always holds them month first. */
export const displayMask = (): string =>
  globalThis.torvikSetting?.ApplicationSettings?.DisplayDateformat || MASK;
export const isDayFirst = (): boolean => displayMask().toLowerCase() === 'dd/mm/yyyy';

/** Reads a date leniently: what stands around it is ignored, and February 30 is a day in March. */
export function parseDate(text: string | null | undefined, order = MASK): Date | null {
  const [, first, second, year] = DATE.exec(text ?? '') ?? [];
  if (!year) return null;
  const [month, day] = order === 'dd/mm/yyyy' ? [second, first] : [first, second];
  return new Date(Number(year), Number(month) - 1, Number(day));
}

/** The date of a text that is exactly one, and a day that exists. */
export function readExactDate(text: string | null | undefined): Date | null {
  const date = parseDate(text);
  return date && formatDate(date, MASK) === text ? date : null;
}

/** The day on which somebody comes of an age. Born on February 29, that is March 1 in other years. */
export const birthdayAt = (born: Date, age: number): Date =>
  new Date(born.getFullYear() + age, born.getMonth(), born.getDate());

/** Old enough when the trip begins and still young enough when its last part does. */
export function fitsAgeBand(born: Date, band: PaxDates | undefined, first: Date, last: Date): boolean {
  if (born > new Date()) return false;
  if (!band) return true;
  return !(birthdayAt(born, band.minAge) > first) && !(birthdayAt(born, band.maxAge) < last);
}

/** "1901" stands for a date that the services do not know. */
export const knownDate = (text: string | null | undefined): string | null =>
  !text || text.includes('1901') ? null : text;

/** "Mar 07, 1985" */
export const getBirthDate = (text: string | null): string =>
  writeDate(parseDate(text), 'MMM DD, YYYY') || (text ?? '');
