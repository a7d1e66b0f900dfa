/*
 * Checks the search form reducer by replaying lists of actions and comparing the resulting form.
 * Small builders create the actions, and `run` feeds them to the app's reducer unless a test
 * passes another one. The cases cover the flights of each trip type, the reset of options,
 * replacing the whole form, child ages and location types. Host settings are globals that are
 * reset before each test.
 */
import type { UnknownAction } from 'redux';
import type { FlightSearchDetails, Segment } from '../types';
import { creatFSDReducer as appReducer } from './appForm';
import { createSearchForm } from './createSearchForm';
import { creatFSDReducer } from './index';

/**
 * Code and text differ on purpose, because equal ones mark a place that was only typed.
 */
const place = (code: string, CountoryCode = 'US', more = {}) => ({
  Code: code,
  Text: `${code} airport`,
  CountoryCode,
  Timezone: `${code}/tz`,
  MCity: `${code}M`,
  ...more,
});

/**
 * The unknown first action yields the initial form. `reduce` also passes an index and the array,
 * which the reducer ignores.
 */
const run = (actions: UnknownAction[], reducer = appReducer) =>
  actions.reduce(reducer, reducer(undefined, { type: '@@init' }));

const pick = (segField: string, value: unknown, segIndex = 0) => ({
  type: 'UPDATE_SEGMENTS',
  segIndex,
  segField,
  value,
});
/**
 * The count matters only for multi-city trips, where it is the least number of flights.
 */
const trip = (tripType: string, multicitySegmentCount = 2) => ({
  type: 'UPDATE_TRIPTYPE',
  tripType,
  multicitySegmentCount,
});
const write = (flightSearchDetails: Partial<FlightSearchDetails>) => ({
  type: 'UPDATE_FLIGHT_SEARCH_DETAILS',
  flightSearchDetails,
});
/**
 * A blank end leaves its side empty, so a flight from JFK without a destination reads 'JFK-'.
 */
const route = ({ segments }: FlightSearchDetails) =>
  segments.map(({ origin, destination }) => `${origin}-${destination}`);

/**
 * The last action dates the return, which already has its places as the mirror of the first
 * flight.
 */
const laxToJfk = [
  pick('FROM', place('LAX')),
  pick('TO', place('JFK')),
  pick('DATE', 100),
  pick('DATE', 200, 1),
];

// The reducers are created on import, yet this reset still reaches them, because they read both
// globals each time an action needs them.
beforeEach(() => {
  globalThis.FEATURES = {};
  globalThis.torvikSetting = { ApplicationSettings: {} } as typeof torvikSetting;
});

describe('flights of each trip type', () => {
  test.each<[string, UnknownAction[], string[], Segment['date'][]]>([
    ["a round trip's return mirrors its outbound flight", laxToJfk, ['LAX-JFK', 'JFK-LAX'], [100, 200]],
    ['switching to one-way keeps the first flight', [...laxToJfk, trip('ONEWAYTRIP')], ['LAX-JFK'], [100]],
    [
      'switching to one-way and back gives a return without a date',
      [...laxToJfk, trip('ONEWAYTRIP'), trip('ROUNDTRIP')],
      ['LAX-JFK', 'JFK-LAX'],
      [100, null],
    ],
    [
      "switching from round trip to multi-city clears the return's destination and date",
      [...laxToJfk, trip('MULTICITY', 3)],
      ['LAX-JFK', 'JFK-', '-'],
      [100, '', null],
    ],
    [
      'switching from one-way to multi-city adds a flight without a destination or date',
      [...laxToJfk, trip('ONEWAYTRIP'), trip('MULTICITY')],
      ['LAX-JFK', 'JFK-'],
      [100, null],
    ],
    [
      'switching from multi-city to round trip reverses the second flight and keeps its date',
      [
        ...laxToJfk,
        trip('MULTICITY', 4),
        pick('TO', place('ORD'), 1),
        pick('DATE', 300, 1),
        trip('ROUNDTRIP'),
      ],
      ['LAX-JFK', 'JFK-LAX'],
      [100, 300],
    ],
    [
      'changing the origin does not change an open-jaw return',
      [...laxToJfk, { type: 'ADD_OPEN_JAW_SEGMENT', isOpenJaw: true }, pick('FROM', place('SFO'))],
      ['SFO-JFK', 'JFK-LAX'],
      [100, 200],
    ],
    [
      "clearing the origin also clears the return's destination",
      [...laxToJfk, { type: 'CLEAR_INPUT_TEXT', segIndex: 0, field: 'FROM' }],
      ['-JFK', 'JFK-'],
      [100, 200],
    ],
  ])('%s', (_name, actions, flights, dates) => {
    // Places and dates are compared apart, since a change of trip type may keep one and clear the
    // other.
    const form = run(actions);
    expect(route(form)).toEqual(flights);
    expect(form.segments.map(({ date }) => date)).toEqual(dates);
  });

  test("the return flight does not get the date of the host's first search", () => {
    // The global must be set before `createSearchForm` and cleared right after it, so that it
    // reaches this form alone. The host's flights have the dates 100 and 200. Going one-way keeps
    // 100, and the new return is a copy of the template, whose date is null.
    globalThis.widgetInitialState = run(laxToJfk);
    const { reducer } = createSearchForm({ keepsLocationTypes: false });
    globalThis.widgetInitialState = undefined;
    const { segments } = run([trip('ONEWAYTRIP'), trip('ROUNDTRIP')], reducer);
    expect(segments.map(({ date }) => date)).toEqual([100, null]);
  });

  test('the next flight of a multi-city trip starts at the last destination unless a place was picked', () => {
    // Code and text are both 'chi', so this origin counts as typed and JFK replaces it. BOS has
    // the text 'BOS airport', counts as picked and stays when the first flight's destination
    // becomes ORD.
    const typed = { Code: 'chi', Text: 'chi', CountoryCode: '', Timezone: '' };
    const multi = [trip('MULTICITY'), pick('FROM', typed, 1), pick('TO', place('JFK'))];
    expect(route(run(multi))).toEqual(['-JFK', 'JFK-']);
    expect(route(run([...multi, pick('FROM', place('BOS'), 1), pick('TO', place('ORD'))]))).toEqual([
      '-ORD',
      'BOS-',
    ]);
  });
});

describe('search options', () => {
  const options = [
    { type: 'UPDATE_AIRLINE', airline: { CodeID: 'DL', CodeName: 'Delta' } },
    { type: 'UPDATE_SEARCH_DIRECT_FLIGHT', isDirectFlight: true },
    { type: 'UPDATE_SERVICECLASS', serviceClass: 3 },
  ];
  // Sets all three options first, so any value that differs from 'DL', true and 3 was reset by the
  // last action.
  const optionsAfter = (action: UnknownAction, reducer = appReducer) => {
    const { preferredAirline, isDirectFlight, serviceClass } = run([...options, action], reducer);
    return [preferredAirline?.code, isDirectFlight, serviceClass];
  };

  test('are reset by a new place, but not by a new date', () => {
    expect(optionsAfter(pick('FROM', place('LAX')))).toEqual([null, false, 1]);
    expect(optionsAfter(pick('DATE', 100))).toEqual(['DL', true, 3]);
  });

  test('keep the class, and in the shared form the airline, if the host says so', () => {
    globalThis.FEATURES = { PreservingClassType: true, resetAirlineOnChange: true };
    // Both forms keep class 3 and drop the direct flight filter. The airline survives only in the
    // form that keeps location types.
    expect(optionsAfter(pick('FROM', place('LAX')))).toEqual([null, false, 3]);
    expect(optionsAfter(pick('FROM', place('LAX')), creatFSDReducer)).toEqual(['DL', false, 3]);
    // Clearing the travellers resets the class despite `PreservingClassType`, and leaves the other
    // options alone.
    expect(optionsAfter({ type: 'CLEAR_TRAVELERS' })).toEqual(['DL', true, 1]);
  });

  test('are all kept if a remote setting says so', () => {
    globalThis.torvikSetting = {
      ApplicationSettings: { DisabledResetFlightMoreOptions: true },
    } as typeof torvikSetting;
    expect(optionsAfter(pick('TO', place('LAX')))).toEqual(['DL', true, 3]);
  });
});

describe('replacing the whole search form', () => {
  const toCanada = [pick('FROM', place('LAX')), pick('TO', place('YVR', 'CA'))];
  // Runs while the tests are being collected, before `beforeEach`. That works because the initial
  // form needs neither of the globals set there. These flights have no countries.
  const { segments } = run([]);

  test('derives the domestic flag from the countries, and keeps it if there are none', () => {
    expect(run(toCanada).isDomesticSearch).toBe(false);
    // The written flag is true but is ignored: the flights name no countries, so the earlier false
    // from LAX to YVR stays.
    expect(run([...toCanada, write({ segments, isDomesticSearch: true })]).isDomesticSearch).toBe(false);
    expect(run([...toCanada, write(run(laxToJfk))]).isDomesticSearch).toBe(true);
  });

  test('keeps flexible dates unless the new form sets them', () => {
    const flexible = write({ segments, isFlexibleDate: true });
    expect(run([flexible, write({ segments })]).isFlexibleDate).toBe(true);
    // A key that is present with the value undefined counts as set, unlike the missing key above.
    expect(run([flexible, write({ segments, isFlexibleDate: undefined })]).isFlexibleDate).toBeUndefined();
  });
});

const travelers = (travelerType: string, value: unknown, index?: number) => ({
  type: 'UPDATE_TRAVELERS',
  travelerType,
  value,
  index,
});

// Ages that arrive as text are expected as numbers, so '5' becomes 5, while a child without an age
// holds an empty string. The list grows and shrinks at its end. In an empty list, an age set at
// index 3 is expected as the first and only entry.
test.each([
  ['new children have no age yet', [travelers('CHILD', 2)], ['', '']],
  ['an age can be set while the list is empty', [travelers('CHILDAGE', '5', 3)], [5]],
  [
    'adding children keeps the ages already set',
    [travelers('CHILD', 1), travelers('CHILDAGE', '5', 0), travelers('CHILD', 3)],
    [5, '', ''],
  ],
  [
    'removing children removes the last ages',
    [travelers('CHILD', 2), travelers('CHILDAGE', 5, 0), travelers('CHILDAGE', 7, 1), travelers('CHILD', 1)],
    [5],
  ],
  [
    'setting the third age before the second leaves the second empty',
    [travelers('CHILDAGE', 5, 0), travelers('CHILDAGE', 7, 2)],
    [5, '', 7],
  ],
  [
    'a cleared age is empty, not a number',
    [travelers('CHILD', 2), travelers('CHILDAGE', 5, 1), travelers('CHILDAGE', '', 1)],
    ['', ''],
  ],
])('child ages: %s', (_name, actions, ages) => {
  expect(run(actions).travelers.childAge).toEqual(ages);
});

test('the shared search form stores the types of the chosen places', () => {
  const [first, second] = run(
    [pick('FROM', place('LAX', 'US', { Type: 'AIRPORT' })), pick('TO', place('NYC', 'US', { Type: 'CITY' }))],
    creatFSDReducer,
  ).segments;
  expect([first?.floctype, first?.tloctype, second?.tloctype]).toEqual(['AIRPORT', 'CITY', 'CITY']);
  // The app's form must not gain the key at all, not even with an undefined value.
  expect(run(laxToJfk).segments[0]).not.toHaveProperty('floctype');
});
