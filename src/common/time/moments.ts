import { isEnglish, type Language, languageNow } from '../text/language';
import { monthNames, shortMonthNames, shortWeekdayNames, twoDigits, weekdayNames } from './dates';

/**
 * Formats dates, times and durations for the traveller, in their language. For services and hosts use `formatDate`.
 *
 * A pattern says which parts to show. In English it also sets their order: "ddd, MMM DD" gives "Sun, Jan 03". French
 * and Spanish put the day before the month and need no comma: "dim. 3 janv.".
 */

const NO_BREAK = '\u00a0';

/** Names of months and weekdays from a group of the app's texts. */
export type CalendarNames = Readonly<Record<string, string | null | undefined>>;

const halfDay = (clock: Date) => (clock.getUTCHours() < 12 ? 'am' : 'pm');
const hour = (clock: Date) => clock.getUTCHours() % 12 || 12;

function ordinal(day: number): string {
  const ending = day > 10 && day < 20 ? 'th' : ['th', 'st', 'nd', 'rd'][day % 10];
  return `${day}${ending ?? 'th'}`;
}

const parts: Readonly<Record<string, (clock: Date, names?: CalendarNames) => string | number>> = {
  YYYY: (clock) => clock.getUTCFullYear(),
  YY: (clock) => twoDigits(clock.getUTCFullYear() % 100),
  MMMM: (clock, names) => monthNames(names)[clock.getUTCMonth()]!,
  MMM: (clock, names) => shortMonthNames(names)[clock.getUTCMonth()]!,
  MM: (clock) => twoDigits(clock.getUTCMonth() + 1),
  DD: (clock) => twoDigits(clock.getUTCDate()),
  Do: (clock) => ordinal(clock.getUTCDate()),
  D: (clock) => clock.getUTCDate(),
  dddd: (clock, names) => weekdayNames(names)[clock.getUTCDay()]!,
  ddd: (clock, names) => shortWeekdayNames(names)[clock.getUTCDay()]!,
  hh: (clock) => twoDigits(hour(clock)),
  h: hour,
  mm: (clock) => twoDigits(clock.getUTCMinutes()),
  a: halfDay,
  A: (clock) => halfDay(clock).toUpperCase(),
};
const PART = /YYYY|YY|MMMM|MMM|MM|DD|Do|D|dddd|ddd|hh|h|mm|a|A/g;
const TIME = /h{1,2}(:mm)? ?[aA]?/;

/** Formats the parts of a pattern in the French and Spanish order. */
function writeDayFirst(pattern: string, clock: Date, fill: (pattern: string) => string): string {
  const isFrench = languageNow() === 'fr';
  const [time = '', minutes = ''] = TIME.exec(pattern) ?? [];
  const datePattern = pattern.replace(time, '');
  const [weekday] = /d{3,4}/.exec(datePattern) ?? [];
  const month = /M{2,4}/.exec(datePattern)?.[0].replace(/^MM$/, 'MMM');
  const day = clock.getUTCDate();
  const date = [
    datePattern.includes('D') && (isFrench && day === 1 ? '1er' : day),
    month && fill(month),
    datePattern.includes('YY') && clock.getUTCFullYear(),
  ];
  const dateParts = [
    weekday && fill(weekday),
    date.filter(Boolean).join(month === 'MMMM' && !isFrench ? ' de ' : ' '),
  ];
  const hours = isFrench ? `${clock.getUTCHours()} h${fill(minutes).replace(':', ' ')}` : fill(time);
  const both = [dateParts.filter(Boolean).join(' '), time && hours.replaceAll(' ', NO_BREAK)];
  return (time && pattern.startsWith(time) ? both.reverse() : both).filter(Boolean).join(', ');
}

/** Formats a local time given as the UTC values of a date, like the result of `readWallClock`. */
export function writeClock(
  clock: Date | null | undefined,
  pattern: string,
  names: CalendarNames | undefined = globalThis.iLn?.WidgetResources,
): string {
  if (!clock || Number.isNaN(clock.getTime())) return '';
  const fill = (text: string) => text.replace(PART, (part) => String(parts[part]!(clock, names)));
  return isEnglish() ? fill(pattern) : writeDayFirst(pattern, clock, fill);
}

/** Converts a moment to this device's local time, given as the UTC values of a date. */
export const toLocalClock = (date: Date): Date =>
  new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getMinutes()));

/** Formats a moment, or a day selected on this device, in the device's time zone. */
export const writeDate = (date: Date | null | undefined, pattern: string, names?: CalendarNames): string =>
  writeClock(date && toLocalClock(date), pattern, names);

/** Splits a formatted date, so that its year can be styled differently. */
export function splitYear(date: string): [day: string, year: string] {
  const [year = ''] = /,? \d{4}$/.exec(date) ?? [];
  return [date.slice(0, date.length - year.length), year];
}

const ENGLISH_DURATION = /^(?:(\d+)d)? ?(?:(\d+)h)? ?(?:(\d+)m)?$/i;

/** Translates a duration from the services, such as "5h 31m". French converts days to hours: "26 h 05". */
export function writeDuration(english = ''): string {
  const [isWritten, ...counts] = ENGLISH_DURATION.exec(english.trim()) ?? [];
  if (!isWritten || languageNow() !== 'fr') return english;
  const [days = 0, hours = 0, minutes = 0] = counts.map((count) => Number(count ?? 0));
  const all = days * 24 + hours;
  const text = all ? `${all} h${minutes ? ` ${twoDigits(minutes)}` : ''}` : `${minutes} min`;
  return text.replaceAll(' ', NO_BREAK);
}

const ENGLISH_DAY = /\b([JFMASOND][a-z]{2})[a-z]* (\d{1,2})\b/g;

/** Translates the dates within an English text from the services, such as "Jan 2 - Jan 10". */
export const writeDays = (english = ''): string =>
  isEnglish()
    ? english
    : english.replace(ENGLISH_DAY, (written, name, day) => {
        const month = shortMonthNames().indexOf(name);
        return month < 0 ? written : writeClock(new Date(Date.UTC(2000, month, Number(day))), 'MMM D');
      });

const DAY_AND_YEAR: Readonly<Record<Language, string>> = { en: 'DY', fr: 'JA', es: 'DA' };

/** Translates the placeholder of a typed date: "MM/YY" becomes "MM/AA" in French and Spanish. */
export function writeMask(mask: string): string {
  const [day = '', year = ''] = DAY_AND_YEAR[languageNow()];
  return mask.replaceAll('D', day).replaceAll('Y', year);
}
