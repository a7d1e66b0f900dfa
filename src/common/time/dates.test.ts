/*
 * Tests the date helpers in the time zone of the machine that runs them, since most of them work
 * with local days. The cases concentrate on the edges: clock changes, short months, days that do
 * not exist, and midnight and noon.
 */
import {
  addDays,
  addToDate,
  daysBetween,
  formatDate,
  isBeyondBookingWindow,
  readDate,
  shortMonthNames,
  toStamp,
  writeMinutes,
} from './dates';

/**
 * Takes months from 1, unlike `Date`, so `day(2024, 3, 5)` is March 5.
 */
const day = (year: number, month: number, date: number, hour = 0) => new Date(year, month - 1, date, hour);

// Weeks with a change to or from daylight saving time in America and in Europe.
test.each([
  [day(2024, 3, 5), day(2024, 3, 12)],
  [day(2025, 10, 30), day(2025, 11, 6)],
  [day(2025, 3, 26), day(2025, 4, 2)],
])('adding a week to %s gives local midnight seven days later', (from, to) => {
  expect(addDays(toStamp(from), 7)).toBe(toStamp(to));
  expect(daysBetween(from, to)).toBe(7);
  // The time of day must not count: 23 hours after midnight is still the same day, so the result
  // is -7 and not nearly -8.
  expect(daysBetween(new Date(to.getTime() + 3_600_000 * 23), from)).toBe(-7);
});

test('adding a month or a year does not run over into the following month', () => {
  expect(addToDate(day(2024, 1, 31), 1, 'month')).toEqual(day(2024, 2, 29));
  expect(addToDate(day(2024, 2, 29), 1, 'year')).toEqual(day(2025, 2, 28));
});

test('the booking window ends eleven months less a day after today', () => {
  // Today is March 15, 2025, so eleven months later is February 15, 2026, and the day before it is
  // the last one allowed. The time is ignored, so 23:00 on February 14 is still inside the window.
  jest.useFakeTimers({ now: day(2025, 3, 15, 16) });
  expect([day(2025, 3, 15), day(2026, 2, 14, 23), day(2024, 1, 1), null].map(isBeyondBookingWindow)).toEqual([
    false,
    false,
    false,
    false,
  ]);
  expect(isBeyondBookingWindow(toStamp(day(2026, 2, 15)))).toBe(true);
  jest.useRealTimers();
});

test.each([
  ['06/30/2027', day(2027, 6, 30)],
  ['2028-02-29', day(2028, 2, 29)],
  ['06/31/2027', undefined],
  ['99/99/2027', undefined],
  ['2027-02-29', undefined],
  ['2027-02-30T10:00:00', undefined],
])('%s is read as its date, or as invalid if there is no such day', (text, date) => {
  // An invalid date has the time NaN, which `toBe` treats as equal to itself.
  expect(readDate(text).getTime()).toBe(date?.getTime() ?? Number.NaN);
});

test('a date mask distinguishes months (mm) from minutes (MM)', () => {
  const date = new Date(2024, 2, 5, 13, 7, 9);
  expect(formatDate(date, "yyyy-mm-dd'T'HH:MM:ss")).toBe('2024-03-05T13:07:09');
  expect(formatDate(toStamp(date), 'ddd, mmm d, h:MMTT')).toBe('Tue, Mar 5, 1:07PM');
});

test('a month name without a translation falls back to English', () => {
  expect(shortMonthNames({ Jan: 'Ene', Feb: null }).slice(0, 3)).toEqual(['Ene', 'Feb', 'Mar']);
});

// 785 minutes are 13 hours and 5 minutes. Hours are not carried over into days, so 1500 gives 25
// hours.
test.each([
  [125, 'hrmin', '02h 05m', '02 h 05'],
  [1500, 'hrmin', '25h 00m', '25 h 00'],
  [785, 'hh:mm:ss', '13:05:00', '13:05:00'],
  [0, 'ampm', '00:00 am', '23 h 59'],
  [330, 'ampm', '05:30 am', '05 h 30'],
  [720, 'ampm', '12:00 pm', '12 h 00'],
  [785, 'ampm', '01:05 pm', '13 h 05'],
  [785, 'other', undefined, undefined],
])(
  '%d minutes in the format "%s" are written as %s, in French Canada as %s',
  (minutes, mode, text, frenchCanadian) => {
    expect(writeMinutes(minutes, mode)).toBe(text);
    expect(writeMinutes(minutes, mode, { frenchCanadian: true })).toBe(frenchCanadian);
  },
);

// Fractions of a minute are cut off, not rounded: 754.9 is 12 hours and 34.9 minutes, written as
// 34.
test.each([
  [0, '0h 00m'],
  [359, '5h 59m'],
  [754.9, '12h 34m'],
  [1440, '24h 00m'],
])('%d minutes without a leading zero are written as %s', (minutes, duration) => {
  expect(writeMinutes(minutes, 'hrmin', { leadingZero: false })).toBe(duration);
});
