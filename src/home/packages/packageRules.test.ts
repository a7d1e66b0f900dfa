/*
 * Table-driven tests that run the place, date and traveller validators on small inputs and compare
 * the complete list of messages, so a missing message, an extra one or a different order fails.
 * Expected texts for places and dates are looked up by resource key, while the traveller cases
 * match patterns against the English wording. Days are counted from today, so the cases do not
 * age.
 */
import { addDays, todayStamp } from '../../common/time/dates';
import { agePlaceholder, type HotelRoom } from '../fields/rooms';
import { validateDates, validateFlightHotelOnD, validateTravelers } from './packageRules';

/**
 * A function, so that the global resources are read while a test runs and not while the module
 * loads.
 */
const texts = () => globalThis.iLn.WidgetResources;
const inDays = (days: number) => addDays(todayStamp(), days);
const room = (adults: number, senior = 0, ...childAge: HotelRoom['childAge']): HotelRoom => ({
  adults,
  senior,
  child: childAge.length,
  childAge,
});

test.each([
  ['', '', ['EmptyCityAirportCode', 'EmptyDestinationAirport']],
  ['JFK', 'JFK', ['DifferentDateError']],
  ['JFK', 'LAX', []],
] as const)('a package search validates the places "%s" and "%s"', (from, to, messages) => {
  // The place validator reads only `origin`, so the cast lets a leg go without its other fields.
  const legs = [from, to].map((origin) => ({ origin }) as Parameters<typeof validateFlightHotelOnD>[0][0]);
  expect(validateFlightHotelOnD(legs)).toEqual(messages.map((key) => texts()[key]));
});

// Days 5 to 35 make a stay of 30 days and pass, while 5 to 36 make 31 and fail, which pins the
// limit from both sides.
test.each([
  [null, null, 'FH', ['EmptyDepartDateError', 'EmptyReturnDateError']],
  [5, 35, 'FH', []],
  [5, 36, 'FH', ['DateDifferenceError']],
  [5, 5, 'FH', ['SameDateError']],
  [5, 5, 'FC', []],
  [0, 3, 'FC', ['NoPackageAvailable']],
] as const)(
  'a package search validates dates %s and %s days ahead for type "%s"',
  (out, back, kind, messages) => {
    const days = [out, back].map((day) => (day === null ? null : inDays(day)));
    expect(validateDates(days, kind)).toEqual(messages.map((key) => texts()[key]));
  },
);

// Where rooms repeat, a single expected pattern also proves that the message is not given once per
// room.
test.each<[string, HotelRoom[], 'FH' | 'FC', RegExp[]]>([
  ['four adults and two children', [room(4, 0, 5, 9)], 'FH', []],
  ['five adults in one room', [room(4, 1)], 'FH', [/^A maximum of 4 .* in room1!$/]],
  ['an empty second room', [room(2), room(0)], 'FH', [/^Please select the number .* in room2!$/]],
  [
    'twelve travellers in three rooms',
    [room(2, 1, 4), room(2, 1, 4), room(2, 1, 4)],
    'FH',
    [/can't exceed 9/],
  ],
  ['children alone in two rooms', [room(0, 0, 9), room(0, 0, 9)], 'FH', [/unaccompanied minor/]],
  [
    'a child without an age',
    [room(2, 0, 5, agePlaceholder(2))],
    'FH',
    [/^Please specify .* child 2 for room 1!$/],
  ],
  ['a lap infant on a flight with a hotel', [room(2, 0, 'Infant on lap (Under 2)')], 'FH', []],
  [
    'a lap infant on a flight with a car',
    [room(2, 0, 'Infant on lap (Under 2)')],
    'FC',
    [/^Please specify .* child 1/],
  ],
])('a package search validates its travellers: %s', (_, rooms, kind, messages) => {
  expect(validateTravelers(rooms, kind)).toEqual(messages.map((text) => expect.stringMatching(text)));
});
