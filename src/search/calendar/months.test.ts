/** @jest-environment ./test/zoneEnvironment.js */
import { toStamp } from '../../common/time/dates';
import { buildCalendar, dayAfterKey, type Marks, markMonths } from './months';

declare const setTimeZone: (zone: string) => void;

/**
 * Takes months from 1 to 12, unlike `Date`.
 */
const at = (year: number, month: number, day: number) => toStamp(new Date(year, month - 1, day));
/**
 * Late in the evening on purpose: the day must still be recognized as today, although its stamp is
 * that of midnight.
 */
const today = new Date(2025, 2, 7, 22);
const months = buildCalendar({ stDate: today, totalMonths: 12, currDate: today });
const range = { first: at(2025, 3, 7), last: at(2026, 2, 6) };
/**
 * Starts from unmarked months unless `before` passes in an earlier result, which is needed to
 * check that objects are reused.
 */
const mark = (marks: Partial<Marks>, before = months) =>
  markMonths(before, { selectedDates: [], ...range, ...marks });

test('the calendar has twelve months that start on the right weekday and run into the next year', () => {
  expect(months.map(({ monthName, yearName }) => `${monthName} ${yearName}`)).toEqual(
    expect.arrayContaining(['March 2025', 'December 2025', 'February 2026']),
  );
  expect(months[0]).toMatchObject({ monthIndex: 2, emptyCells: { length: 6 } });
  // The index runs on past December, so 13 is February 2026.
  expect(months[11]).toMatchObject({ monthIndex: 13, dates: { length: 28 } });
  expect(months.flatMap(({ dates }) => dates.filter((day) => day.isToday))).toMatchObject([{ lbl: 7 }]);
});

test('picking a date replaces only the months whose days changed, so only these are rendered again', () => {
  const before = mark({ selectedDates: [at(2025, 4, 10), at(2025, 4, 12)] });
  // The return moves from April 12 to June 2. April loses its band end, all of May joins the band,
  // and June gets the new end.
  const after = mark({ selectedDates: [at(2025, 4, 10), at(2025, 6, 2)] }, before);
  const changed = after.filter((month, index) => month !== before[index]);
  expect(changed.map(({ monthName }) => monthName)).toEqual(['April', 'May', 'June']);
  // April 10 is the departure with a band both times, so its record stays the same object within a
  // replaced month.
  expect(after[1]!.dates[9]).toBe(before[1]!.dates[9]);
});

test.each<[string, Partial<Marks>, object]>([
  [
    'a departure without a return',
    { selectedDates: [at(2025, 4, 10), null] },
    { isFrom: true, hasBand: false },
  ],
  [
    'departure and return on the same day',
    { selectedDates: [at(2025, 4, 10), at(2025, 4, 10)] },
    { isSameDay: true, hasBand: false },
  ],
  [
    'a day between departure and return',
    { selectedDates: [at(2025, 4, 9), at(2025, 4, 11)] },
    { isBetween: true, hasBand: true },
  ],
  [
    'another flight of a multi-city trip',
    { selectedDates: [at(2025, 4, 9), at(2025, 4, 10), at(2025, 4, 11)], multiCityIndex: 0 },
    { isSelected: true, isFrom: false },
  ],
])('the calendar marks a selected day correctly: %s', (_what, marks, expected) => {
  // Month 1 is April and index 9 its 10th day, which each case describes.
  expect(mark(marks)[1]!.dates[9]).toMatchObject(expected);
});

test('arrow keys move on correctly from a day whose midnight daylight saving skips', () => {
  setTimeZone('America/Santiago');
  // The 5th starts at 01:00 here. The keys lead from the 4th to the 5th, 6th and 13th, then back
  // to the 6th and 5th.
  const days = [at(2027, 9, 4)];
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowDown', 'ArrowUp', 'ArrowLeft'])
    days.push(dayAfterKey(days.at(-1)!, key)!);
  expect(days).toEqual([4, 5, 6, 13, 6, 5].map((day) => at(2027, 9, day)));
});
