import { monthNames, shortMonthNames, shortWeekdayNames, twoDigits, weekdayNames } from './dates';
import { isEnglish, type Language, languageNow } from './language';

/**
 * Writes moments and durations for whoever reads them, in his language. What is sent to services and hosts has a form of
 * its own, which `formatDate` writes.
 *
 * A pattern tells what is shown, and in English also how: "ddd, MMM DD" is "Sun, Jan 03". French and Spanish put the day
 * before the month and need no comma: "dim. 3 janv.".
 */

// No line breaks between a number and its unit.
const NO_BREAK = '\u00a0';

/** Names of months and weekdays, as a group of the app's texts holds them. */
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

/** The parts of a pattern in the order of French and Spanish. */
function writeDayFirst(pattern: string, clock: Date, fill: (pattern: string) => string): string {
  const isFrench = languageNow() === 'fr';
  const [time = '', minutes = ''] = TIME.exec(pattern) ?? [];
  const shown = pattern.replace(time, '');
  const [weekday] = /d{3,4}/.exec(shown) ?? [];
  const month = /M{2,4}/.exec(shown)?.[0].replace(/^MM$/, 'MMM');
  const day = clock.getUTCDate();
  const date = [
    shown.includes('D') && (isFrench && day === 1 ? '1er' : day),
    month && fill(month),
    shown.includes('YY') && clock.getUTCFullYear(),
  ];
  const words = [
    weekday && fill(weekday),
    date.filter(Boolean).join(month === 'MMMM' && !isFrench ? ' de ' : ' '),
  ];
  const hours = isFrench ? `${clock.getUTCHours()} h${fill(minutes).replace(':', ' ')}` : fill(time);
  const both = [words.filter(Boolean).join(' '), time && hours.replaceAll(' ', NO_BREAK)];
  return (time && pattern.startsWith(time) ? both.reverse() : both).filter(Boolean).join(', ');
}

/** Writes what a clock shows: a date whose UTC values are its digits, as `readWallClock` gives it. */
export function writeClock(
  clock: Date | null | undefined,
  pattern: string,
  names: CalendarNames | undefined = globalThis.iLn?.WidgetResources,
): string {
  if (!clock || Number.isNaN(clock.getTime())) return '';
  const fill = (text: string) => text.replace(PART, (part) => String(parts[part]!(clock, names)));
  return isEnglish() ? fill(pattern) : writeDayFirst(pattern, clock, fill);
}

/** What the clocks of this device show at a moment, as the UTC values of a date. */
export const clockHere = (date: Date): Date =>
  new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), date.getHours(), date.getMinutes()));

/** Writes a moment, or a day that was chosen here, as the clocks of this device show it. */
export const writeDate = (date: Date | null | undefined, pattern: string, names?: CalendarNames): string =>
  writeClock(date && clockHere(date), pattern, names);

/** A written date in two parts, for a year that looks different; the second is empty where none is written. */
export function splitYear(date: string): [day: string, year: string] {
  const [year = ''] = /,? \d{4}$/.exec(date) ?? [];
  return [date.slice(0, date.length - year.length), year];
}

const ENGLISH_DURATION = /^(?:(\d+)d)? ?(?:(\d+)h)? ?(?:(\d+)m)?$/i;

/** How long something takes, as services and English write it: "5h 31m". French counts days as hours: "26 h 05". */
export function writeDuration(english = ''): string {
  const [isWritten, ...counts] = ENGLISH_DURATION.exec(english.trim()) ?? [];
  if (!isWritten || languageNow() !== 'fr') return english;
  const [days = 0, hours = 0, minutes = 0] = counts.map((count) => Number(count ?? 0));
  const all = days * 24 + hours;
  const text = all ? `${all} h${minutes ? ` ${twoDigits(minutes)}` : ''}` : `${minutes} min`;
  return text.replaceAll(' ', NO_BREAK);
}

const ENGLISH_DAY = /\b([JFMASOND][a-z]{2})[a-z]* (\d{1,2})\b/g;

/** Days within a text of the services, which write them in English: "Jan 2 - Jan 10". */
export const writeDays = (english = ''): string =>
  isEnglish()
    ? english
    : english.replace(ENGLISH_DAY, (written, name, day) => {
        const month = shortMonthNames().indexOf(name);
        return month < 0 ? written : writeClock(new Date(Date.UTC(2000, month, Number(day))), 'MMM D');
      });

const DAY_AND_YEAR: Readonly<Record<Language, string>> = { en: 'DY', fr: 'JA', es: 'DA' };

/** The letters that stand for a date which is to be typed: "MM/YY", in French and Spanish "MM/AA". */
export function writeMask(mask: string): string {
  const [day = '', year = ''] = DAY_AND_YEAR[languageNow()];
  return mask.replaceAll('D', day).replaceAll('Y', year);
}
