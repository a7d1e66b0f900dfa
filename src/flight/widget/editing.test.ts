/** @jest-environment ./test/zoneEnvironment.js */
import { day, flight } from '../../../test/searchForm';
import type { FlightSearchDetails } from '../../search/form/flightForm';
import { openWidget } from './openWidget.fixture';

declare const setTimeZone: (zone: string) => void;

const zones = ['America/New_York', 'Europe/Berlin'];

beforeEach(() => {
  // Noon in UTC falls on 1 October in both zones, at 08:00 in New York and 14:00 in Berlin, so the
  // October dates below are not in the past.
  jest.useFakeTimers({ now: new Date('2025-10-01T12:00:00Z') });
});

const roundTrip = (out: string | null, back: string | null): Partial<FlightSearchDetails> => ({
  tripType: 'ROUNDTRIP',
  segments: [flight('JFK', 'LHR', out), flight('LHR', 'JFK', back)],
});

/**
 * Turns day numbers into stamps and lets null through as a date not chosen: october(5, null) gives
 * the stamp of 2025-10-05 and null.
 */
const october = (...days: (number | null)[]) =>
  days.map((date) => date && day(`2025-10-${String(date).padStart(2, '0')}`));

type Pick = [
  what: string,
  before: (number | null)[],
  calIndex: number,
  segIndex: number,
  tapped: number,
  after: (number | null)[],
  calendar: object,
];

describe.each(zones)('in time zone %s', (zone) => {
  beforeEach(() => setTimeZone(zone));

  const onReturn = { showCal: true, calIndex: 1, selIndex: 1 };
  const closed = { showCal: false };

  // A departure on the return day clears the return date, but a return on the departure day is
  // accepted, as 10 and 10 show. In the multi-city case, 7 on the first flight clears the 5 that
  // is now too early and keeps the 9.
  test.each<Pick>([
    ['a departure date asks for the return date', [null, null], 0, 0, 10, [10, null], onReturn],
    ['a new departure date keeps a later return date', [10, 15], 0, 0, 12, [12, 15], closed],
    [
      'a departure date on the return day asks for the return date again',
      [10, 15],
      0,
      0,
      15,
      [15, null],
      onReturn,
    ],
    ['a return date closes the calendar', [10, null], 1, 0, 10, [10, 10], closed],
    ['a return date before the departure becomes the departure date', [10, 15], 1, 0, 5, [5, null], onReturn],
    ['a multi-city date clears only the dates that it passes', [1, 5, 9], 0, 0, 7, [7, null, 9], closed],
    ['a one-way date closes the calendar', [null], 0, 0, 10, [10], closed],
  ])('picking a date: %s', async (_, before, calIndex, segIndex, tapped, after, calendar) => {
    // The number of dates decides the trip type: one is one-way, two a round trip and three
    // multi-city.
    const tripType = ({ 1: 'ONEWAYTRIP', 2: 'ROUNDTRIP' } as const)[before.length] ?? 'MULTICITY';
    const segments = october(...before).map((date) => flight('JFK', 'LHR', null, { date }));
    const { widget, dates, run } = openWidget({ tripType, segments });
    // The calendar has to be opened first, since the click carries only a stamp and no flight
    // index.
    await run(widget.showCalendar(calIndex, segIndex));
    await run(() => widget.dateClicked({ stamp: october(tapped)[0]! }));
    expect(dates()).toEqual(october(...after));
    expect(widget.state).toMatchObject(calendar);
    expect(widget.state.selectedDates).toEqual(dates());
  });

  // Clocks go back on 26 October in Europe and on 2 November in America.
  test.each([
    ['2025-10-24', '2025-10-31'],
    ['2025-10-30', '2025-11-06'],
    ['2026-03-05', '2026-03-12'],
  ])('a flight added after one on %s departs on %s from the previous destination', async (last, next) => {
    // The new flight is due seven calendar days after the last one, not 168 hours: a week in which
    // the clocks change has 167 or 169 hours. The March case covers the American change to summer
    // time.
    const { widget, form, run } = openWidget({
      tripType: 'MULTICITY',
      segments: [
        flight('LAX', 'JFK', '2025-10-20'),
        flight('JFK', 'LHR', last, { destinationCountoryCode: 'GB' }),
      ],
    });
    await run(widget.addRemoveSegment());
    // The country code comes from the last flight's destination, GB, while the US in originText is
    // just part of the text that the flight helper supplies.
    expect(form().segments[2]).toMatchObject({
      origin: 'LHR',
      originText: 'LHR - City, US',
      originCountoryCode: 'GB',
      originTimeZone: 'LHR/zone',
      destination: '',
      destinationText: '',
      destinationCountoryCode: '',
      date: day(next),
    });
    // With an index the same method removes that flight, and the next one keeps its own origin.
    await run(widget.addRemoveSegment(1));
    expect(form().segments.map(({ origin }) => origin)).toEqual(['LAX', 'LHR']);
  });
});

test('an added flight gets a valid date when daylight saving skips the midnight of the previous one', async () => {
  setTimeZone('America/Santiago');
  const { widget, dates, run } = openWidget({
    tripType: 'MULTICITY',
    segments: [flight('LAX', 'SCL', '2026-09-06')],
  });
  await run(widget.addRemoveSegment());
  // toBe demands the exact stamp, so an hour carried over from the skipped midnight would fail.
  expect(dates()[1]).toBe(day('2026-09-13'));
});

test.each([
  ['is restored with the round trip', null, '2025-10-15'],
  ['is not restored if the departure is now later', '2025-10-20', null],
])('the return date of a round trip that was switched to one-way %s', async (_, departure, back) => {
  const { widget, dates, run } = openWidget(roundTrip('2025-10-10', '2025-10-15'));
  await run(() => widget.updateTripTypeWrapper('ONEWAYTRIP'));
  // The return flight has left the form here, so the return date has to be remembered outside its
  // segments for the switch back.
  expect(dates()).toHaveLength(1);
  if (departure) await run(() => widget.props.updateSegments(0, 'DATE', day(departure)));
  await run(() => widget.updateTripTypeWrapper('ROUNDTRIP'), 20);
  expect(dates()).toEqual([day(departure ?? '2025-10-10'), back && day(back)]);
});

test('switching a round trip to multi-city keeps the date and origin of its second flight', async () => {
  const { widget, form, run } = openWidget(roundTrip('2025-10-10', '2025-10-15'));
  await run(() => widget.updateTripTypeWrapper('MULTICITY'), 20);
  expect(form().segments).toHaveLength(2);
  expect(form().segments[1]).toMatchObject({ origin: 'LHR', destination: '', date: day('2025-10-15') });
});

test('a multi-city trip keeps its flights when switched to another trip type and back', async () => {
  const { widget, form, dates, run } = openWidget({
    tripType: 'MULTICITY',
    segments: [flight('LAX', 'JFK', '2025-10-10'), flight('JFK', 'MIA', '2025-10-15'), flight('MIA', 'LAX')],
  });
  const stops = () => form().segments.map(({ destination }) => destination);
  await run(() => widget.updateTripTypeWrapper('ONEWAYTRIP'), 20);
  await run(() => widget.updateTripTypeWrapper('ROUNDTRIP'), 20);
  expect(dates()).toEqual([day('2025-10-10'), day('2025-10-15')]);
  await run(() => widget.props.updateSegments(0, 'DATE', day('2025-10-20')));
  await run(() => widget.updateTripTypeWrapper('MULTICITY'), 20);
  // The remembered flights come back with the departure changed meanwhile; 15 October is now
  // before the 20th, so that date is cleared.
  expect([stops(), dates()]).toEqual([
    ['JFK', 'MIA', 'LAX'],
    [day('2025-10-20'), null, null],
  ]);
  await run(() => widget.updateTripTypeWrapper('ONEWAYTRIP'), 20);
  // The new first destination, LHR, no longer leads to the remembered flight from JFK, so the old
  // flights give way to one without a destination.
  await run(() => widget.props.updateSegments(0, 'SEGMENT', flight('LAX', 'LHR')));
  await run(() => widget.updateTripTypeWrapper('MULTICITY'), 20);
  expect(stops()).toEqual(['LHR', '']);
});

test('swapping origin and destination also swaps their countries and time zones', async () => {
  // Different countries make the swap visible, since with US on both ends swapped codes would look
  // the same.
  const segments = [flight('JFK', 'LHR', null, { destinationCountoryCode: 'GB' })];
  const { widget, form, run } = openWidget({ tripType: 'ONEWAYTRIP', segments });
  await run(widget.swapLocations(0));
  expect(form().segments[0]).toMatchObject({
    origin: 'LHR',
    originText: 'LHR - City, US',
    originCountoryCode: 'GB',
    originTimeZone: 'LHR/zone',
    destination: 'JFK',
    destinationCountoryCode: 'US',
  });
  expect(form().isDomesticSearch).toBe(false);
});

test.each<[string, Partial<FlightSearchDetails>, string, number]>([
  ['one-way if no return date was chosen', roundTrip('2025-10-10', null), 'ONEWAYTRIP', 1],
  ['a round trip if a return date was chosen', roundTrip('2025-10-10', '2025-10-15'), 'ROUNDTRIP', 2],
  [
    'multi-city with all its flights',
    {
      tripType: 'MULTICITY',
      segments: [flight('JFK', 'LHR', '2025-10-10'), flight('LHR', 'CDG'), flight('CDG', 'JFK')],
    },
    'MULTICITY',
    3,
  ],
])('closing the calendar after adding a return leaves the trip %s', async (_, form, tripType, flights) => {
  const opened = openWidget(form);
  // The flag marks a return added while a one-way date was chosen. Closing the calendar then
  // settles the trip type: a missing return date leaves one flight, and multi-city keeps all
  // three.
  await opened.run(() => opened.widget.props.setOneWayReturnDate(true));
  await opened.run(opened.widget.showCalendar(1, 0, true));
  await opened.run(() => opened.widget.hideCalendar(), 20);
  expect(opened.form().tripType).toBe(tripType);
  expect(opened.form().segments).toHaveLength(flights);
});
