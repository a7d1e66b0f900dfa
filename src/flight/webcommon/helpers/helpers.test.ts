/*
 * Checks the helpers through their index module: server dates, minutes, capitalisation, table
 * filling, query parsing, and two handlers that keep state between calls.
 */
import * as helpers from '.';

const { parseSvrDate, parseUTCDate, parseMins } = helpers;

// The seconds and the Z are dropped, so the expected local time holds wherever the test runs.
test.each([
  ['2024-03-15T23:45:59Z', new Date(2024, 2, 15, 23, 45)],
  ['15/03/2024', 'Invalid date'],
])('parseUTCDate reads %s as local time, or reports an invalid date', (text, expected) => {
  expect(parseUTCDate(text)).toEqual(expected);
});

// The two negative moments lie in year 1, eight hours apart. With an offset, the day is taken
// there: 1767243600000 is 05:00 UTC on 1 January, which is midnight at -0500. The moment without
// an offset is built at local noon.
test.each([
  [0, ''],
  ['', ''],
  ['3/5/2024', '3/5/2024'],
  ['2024-03-15T00:00:00', '2024-03-15T00:00:00'],
  ['2024-03-15T08:30:00', ''],
  ['/Date(-62135596800000)/', ''],
  ['/Date(-62135568000000)/', ''],
  // 1 January in the time zone of the text, but still 31 December on a phone in the Pacific time zone
  ['/Date(1767243600000-0500)/', '01/01/2026'],
  ['/Date(1767222000000+0100)/', '01/01/2026'],
  [`/Date(${new Date(2024, 4, 6, 12).getTime()})/`, '05/06/2024'],
  ['/Date(soon)/', ''],
])('parseSvrDate of %s gives "%s"', (value, expected) => {
  expect(parseSvrDate(value)).toBe(expected);
});

test('parseSvrDate returns an empty string for an ISO midnight in strict mode', () => {
  expect(parseSvrDate('2024-03-15T00:00:00', true)).toBe('');
});

// 905 is 15 * 60 + 5, hence 03:05 pm. In mode hrmin the hours run past 24, and an unknown mode
// gives undefined.
test.each([
  [905, 'ampm', '03:05 pm'],
  [30, 'ampm', '00:30 am'],
  [1500, 'hrmin', '25h 00m'],
  [90, 'hh:mm:ss', '01:30:00'],
  [90, 'other', undefined],
])('parseMins formats %d minutes in mode %s', (minutes, mode, expected) => {
  expect(parseMins(minutes, mode)).toBe(expected);
});

// A hyphen starts a new word, but an underscore or an accented letter does not.
test.each([
  ['NEW YORK-JFK', 'New York-Jfk'],
  ['MUÑOZ DE PROTECCIÓN', 'Muñoz De Protección'],
  ['ÉCONOMIE a_b', 'Économie A_b'],
])('toCamelCase capitalises each word of %s', (text, expected) => {
  expect(helpers.toCamelCase(text)).toBe(expected);
});

test('mapObject fills only empty entries by default, and replaces and adds entries when forced', () => {
  const table: Record<string, string> = { a: 'x', b: '' };
  // The table is changed in place, so the forced call below starts from this result and `b` keeps
  // its "z".
  helpers.mapObject(table, { a: 'y', b: 'z', c: 'new' });
  expect(table).toEqual({ a: 'x', b: 'z' });
  helpers.mapObject(table, { a: 'y', c: 'new' }, true);
  expect(table).toEqual({ a: 'y', b: 'z', c: 'new' });
});

test('parseQueryParams collects all values of a repeated key, whatever its letter case', () => {
  // A key without "=" yields undefined, not an empty text.
  expect(helpers.parseQueryParams('?A=1&a=2&b')).toEqual({ a: ['1', '2'], b: [undefined] });
  expect(helpers.parseQueryParams('?constructor=1').constructor).toEqual(['1']);
});

test('checkMouseEventAfterTouch ignores only the first mouse press after a touch', () => {
  const handler = jest.fn();
  const handle = helpers.checkMouseEventAfterTouch({}, 'menu', handler);
  const press = { type: 'mousedown', stopPropagation: jest.fn() };
  handle({ type: 'touchstart', stopPropagation: jest.fn() });
  handle(press);
  expect(handler).toHaveBeenCalledTimes(1);
  expect(press.stopPropagation).toHaveBeenCalledTimes(1);
  // The first press cleared the flag, so the same event now reaches the handler.
  handle(press);
  expect(handler).toHaveBeenCalledTimes(2);
});

test('debounce runs once with the last arguments', () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const debounced = helpers.debounce(run, 100);
  // The calls come at 0, 10 and 20 ms, and the loop ends at 30 ms. The last timer is due at 120
  // ms, so 89 ms more is just too early.
  for (const call of [1, 2, 3]) {
    debounced(call);
    jest.advanceTimersByTime(10);
  }
  jest.advanceTimersByTime(89);
  expect(run).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(run.mock.calls).toEqual([[3]]);
  jest.useRealTimers();
});
