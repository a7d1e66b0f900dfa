import { hasPassed } from './hasPassed';

// The phone in these tests is in Los Angeles.
test.each([
  ['New York', 'JFK', '2026-12-24T18:30:00', '2026-12-24T23:29:00Z', '2026-12-24T23:30:00Z'],
  [
    'Tokyo, where it is already the next day',
    'HND',
    '2026-12-25T00:10:00',
    '2026-12-24T15:09:00Z',
    '2026-12-24T15:10:00Z',
  ],
  [
    'Kiritimati, where each day begins first',
    'CXI',
    '2026-12-25T10:00',
    '2026-12-24T19:59:00Z',
    '2026-12-24T20:00:00Z',
  ],
  [
    'Pago Pago, where each day begins last',
    'PPG',
    '2026-12-25T10:00',
    '2026-12-25T20:59:00Z',
    '2026-12-25T21:00:00Z',
  ],
  [
    'New York after the clocks went back',
    'JFK',
    '2026-11-01T02:10',
    '2026-11-01T07:09:00Z',
    '2026-11-01T07:10:00Z',
  ],
  [
    'New York after the clocks went forward',
    'JFK',
    '2027-03-14T03:10',
    '2027-03-14T07:09:00Z',
    '2027-03-14T07:10:00Z',
  ],
  ['an unknown airport', '???', '2026-12-24T18:30:00', '2026-12-25T02:29:00Z', '2026-12-25T02:30:00Z'],
  [
    'a departure time with its own time zone',
    'JFK',
    '2026-12-24T18:30:00+01:00',
    '2026-12-24T17:29:00Z',
    '2026-12-24T17:30:00Z',
  ],
])('a departure has passed by the local time of its airport: %s', (_, airport, departure, before, then) => {
  expect(hasPassed(departure, airport, new Date(before))).toBe(false);
  expect(hasPassed(departure, airport, new Date(then))).toBe(true);
});
