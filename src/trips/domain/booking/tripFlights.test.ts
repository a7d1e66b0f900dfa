/*
 * Checks how trips, flights, airlines and airports are looked up in a booking record. Small
 * records come from tripWith, while roundTrip supplies a complete journey with two flights each
 * way. The ordering tests separate the functions that sort from getFlights, which returns flights
 * as the record holds them.
 */
import type { ConfirmationTrip, Trip } from '../records/confirmationTrip';
import { contract, flight, trip } from '../samples/sampleFlights';
import { roundTrip } from '../samples/sampleTrips';
import { getAirlineImage, getAirlineMap } from './airlineMap';
import { getFlightSegmentsForTabbar, getFlightTripType } from './flightSegments';
import {
  getDestinationAirportDetailsFromConfirmation,
  getDestinationAirportFromConfirmation,
  getFlights,
  getFlightsFromBoundType,
  getFlightsV2,
  getLastTripBasedOnIndex,
  getTripFromBoundType,
  getUniqueAirlinesFromConfirmation,
  putFlightsInOrder,
} from './tripFlights';

const tripWith = (...trips: Trip[]): ConfirmationTrip => ({
  bookings: [{ flowType: 1, data: { contract: contract(...trips) } }],
});

// The look-up asks for bound 2. The name matches through BoundTypeValue, and 2 and '2' match as
// text. A missing bound becomes an empty text, which differs from "2".
test.each([
  ['OUTBOUND', true],
  [2, true],
  ['2', true],
  ['INBOUND', false],
  [1, false],
  [undefined, false],
])('the bound %p is recognised as outbound: %p', (bound, found) => {
  expect(Boolean(getTripFromBoundType('', 2, tripWith({ bound })))).toBe(found);
});

describe('flights in the wrong order', () => {
  const late = flight(1, 'ORD-LAX', '2099-05-04T11:10:00', '2099-05-04T13:50:00', 220);
  const early = flight(0, 'JFK-ORD', '2099-05-04T08:00:00', '2099-05-04T09:45:00', 165);

  test('are sorted in place by putFlightsInOrder', () => {
    const record = tripWith(trip(2, 470, [late, early]));
    // getFlights does not sort, so it shows the order stored in the record before and after the
    // call.
    expect(getFlights(record)).toEqual([late, early]);
    putFlightsInOrder(record);
    expect(getFlights(record)).toEqual([early, late]);
  });

  test('are sorted by number when crossing the date line makes the arrival earlier than the departure', () => {
    // By local time the onward flight at 13:30 would come before the one leaving Tokyo at 17:00.
    // The order numbers 0 and 1 put Tokyo first.
    const fromTokyo = flight(0, 'NRT-LAX', '2099-05-04T17:00:00', '2099-05-04T11:00:00', 600);
    const onward = flight(1, 'LAX-JFK', '2099-05-04T13:30:00', '2099-05-04T22:00:00', 330);
    expect(getFlightsFromBoundType('', 2, tripWith(trip(2, 1080, [onward, fromTokyo])))).toEqual([
      fromTokyo,
      onward,
    ]);
  });

  test('are returned in order without changing a frozen record', () => {
    const flights = [late, early];
    // Object.freeze returns the same array, so `flights` itself is frozen. Sorting it in place
    // would throw, which is why a sorted copy comes back.
    const record = tripWith({ bound: 2, flights: Object.freeze(flights) as typeof flights });
    expect(getFlightsFromBoundType('', 2, record)).toEqual([early, late]);
    expect(flights).toEqual([late, early]);
  });
});

test('each flight carries the bound of its trip', () => {
  // Order numbers run on across both trips, so the return journey starts at 2.
  expect(getFlightsV2(roundTrip).map(({ bound, orderID }) => `${bound} ${orderID}`)).toEqual([
    'OUTBOUND 0',
    'OUTBOUND 1',
    'INBOUND 2',
    'INBOUND 3',
  ]);
});

test("airport look-ups return a flight's departure airport and the end of the outbound trip", () => {
  // Flight 1 goes from ORD to LAX, so the expected name is that of its departure airport.
  expect(getDestinationAirportFromConfirmation(roundTrip, '', 1)).toMatch(/^O'Hare/);
  expect(getDestinationAirportDetailsFromConfirmation(roundTrip).code).toBe('LAX');
  expect(getDestinationAirportDetailsFromConfirmation({})).toEqual({});
});

test('getLastTripBasedOnIndex returns the second trip, even when there are three', () => {
  const second = trip(2, 100, []);
  // toBe demands the very same object, so an equal trip built anew would fail.
  expect(getLastTripBasedOnIndex(tripWith(trip(2, 1, []), second, trip(2, 3, [])))).toBe(second);
});

test('each airline is listed once, with its first non-empty name', () => {
  const named = (airlineCode?: string, airlineName?: string) => ({ airlineCode, airlineName });
  // The empty name gives way to "United", and the flight without a code is dropped from the map.
  const record = tripWith({ flights: [named('UA', ''), named('UA', 'United'), named(undefined, 'Nobody')] });
  expect(getAirlineMap(record)).toEqual({ UA: 'United' });
  expect(getUniqueAirlinesFromConfirmation(roundTrip)).toEqual([named('UA', 'United Airlines')]);
  expect(getAirlineMap({})).toEqual({});
});

test('the airline code is escaped in the URL of its logo', () => {
  expect(getAirlineImage('aA')).toMatch(/\/3x\/aA\.png$/);
  // Dots stay as they are, but the slash and the question mark are escaped, so the code remains a
  // single path segment.
  expect(getAirlineImage('../x?y')).toMatch(/\/3x\/\.\.%2Fx%3Fy\.png$/);
});

test('each flight has a tab with its route and airline reference', () => {
  expect(getFlightSegmentsForTabbar(roundTrip)[1]).toEqual({
    id: 1,
    title: 'ORD - LAX',
    airlinePNR: 'K7QWTZ',
  });
});

test.each([
  [2, 'Round trip'],
  [6, 'One way and round trip'],
  [5, 'Trip'],
  [undefined, 'Trip'],
])('trip type %p is shown as "%s"', (type, text) => {
  expect(getFlightTripType(type)).toBe(text);
});
