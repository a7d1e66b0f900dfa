import type { BoundOfJourney } from '../records/tripListItem';
import { upcomingTrips } from '../samples/sampleTripList';
import { guids, hotelBooking, localCurrency, roundTrip } from '../samples/sampleTrips';
import { provideTripsStore } from '../state/tripsState';
import { FlightTripType } from '../vocabulary/bookingKinds';
import { getFirstFlightForBoundType, getJourneyData } from './journeyData';
import { getTerminalInfoForFlightAndBound } from './terminalInfo';
import { getTrips } from './tripFlights';
import {
  convertDurationToDHM,
  getBookedBounds,
  getLocationsFromConfirmation,
  getTripInfoFromTripType,
  getTripInfoFromTripTypeV2,
} from './tripSummaries';

describe('journey of a trip in the lists', () => {
  const legs = [
    { BoundTypeId: 2, FromCityCode: 'ORD', FromDateTime: '2099-05-04T11:10:00' },
    { BoundTypeId: 2, FromCityCode: 'JFK', FromDateTime: '2099-05-04T08:00:00', DepartureTime: '8 AM' },
    { BoundTypeId: 1, FromCityCode: 'LAX', FromDateTime: '2099-05-11T07:00:00', DepartureTime: '7 AM' },
  ];
  const flights = legs.map(({ BoundTypeId, FromCityCode, FromDateTime }) => ({
    boundTypeId: BoundTypeId,
    sourceCity: FromCityCode,
    departureDateTime: FromDateTime,
  }));

  test.each([
    ['the summaries of both directions', upcomingTrips[0]!.JourneyDetails, '08:00 AM', '07:00 AM'],
    ['flights', { flights }, '08:00 AM', '07:00 AM'],
    ['legs', legs, '8 AM', '7 AM'],
  ])('is read from %s, from the outbound to the return trip', (_, journey, departure, arrival) => {
    expect(getJourneyData(journey)).toMatchObject({
      FromCityCode: 'JFK',
      FromDateTime: '2099-05-04T08:00:00',
      DepartureTime: departure,
      ToCityCode: 'LAX',
      ToDateTime: '2099-05-11T07:00:00',
      ArrivalTime: arrival,
    });
  });

  test('with a single leg starts and ends with that leg', () => {
    const back = { bound: 'INBOUND', firstFlight: { sourceCity: 'LAX', destinationCity: 'ORD' } };
    expect(getJourneyData([back])).toMatchObject({
      FromCityCode: 'LAX',
      ToCityCode: 'ORD',
      DepartureTime: '',
    });
  });

  test("shows the airport's local time, even in an hour that daylight saving skips here", () => {
    const flights = [{ boundTypeId: 2, departureDateTime: '2099-03-08T02:30:00' }];
    expect(getJourneyData({ flights }).DepartureTime).toBe('02:30 AM');
  });

  test('is empty without journey data', () => {
    expect(getJourneyData(undefined)).toEqual({});
    expect(getFirstFlightForBoundType([], 2)).toBeNull();
    expect(getFirstFlightForBoundType([{ bound: 'OUTBOUND' }], 2)).toBeUndefined();
  });
});

describe('summaries of a booked flight', () => {
  const { ONE_WAY, ROUND_TRIP, MULTI_CITY } = FlightTripType;

  test('a round trip ends at the place and time where the return trip starts', () => {
    expect(getTripInfoFromTripType('', ROUND_TRIP, roundTrip)[0]?.flights).toMatchObject([
      {
        sourceAirportDetails: { code: 'JFK' },
        departureDateTime: '2099-05-04T08:00:00',
        destinationAirportDetails: { code: 'LAX' },
        arrivalDateTime: '2099-05-11T07:00:00',
      },
    ]);
    expect(getTripInfoFromTripType('', ONE_WAY, localCurrency)[0]?.flights).toMatchObject([
      { destinationAirportDetails: { code: 'CUN' }, arrivalDateTime: '2099-06-01T12:05:00' },
    ]);
    expect(getTripInfoFromTripType('', MULTI_CITY, roundTrip)).toBe(getTrips(roundTrip));
  });

  test.each([
    ['a round trip', ROUND_TRIP, roundTrip, ['JFK-LAX 470', 'LAX-JFK 445']],
    ['a one-way trip', ONE_WAY, localCurrency, ['JFK-CUN 245']],
    [
      'a round trip without its return data',
      ROUND_TRIP,
      localCurrency,
      ['JFK-CUN 245', 'JFK-undefined undefined'],
    ],
    [
      'each flight of a multi-city trip',
      MULTI_CITY,
      roundTrip,
      ['JFK-ORD 165', 'ORD-LAX 220', 'LAX-ORD 245', 'ORD-JFK 125'],
    ],
  ])('show the route and duration of %s', (_, type, trip, expected) => {
    const ways = getTripInfoFromTripTypeV2('', type, trip);
    const from = (way: (typeof ways)[number]) => way.sourceAirportDetails?.code;
    expect(ways.map((way) => `${from(way)}-${way.destinationCity} ${way.totalDuration}`)).toEqual(expected);
    expect(ways.map(({ orderID }) => orderID)).toEqual([...expected.keys()]);
  });

  test.each([
    ['a one-way trip with a stop', ONE_WAY, 'LAX', '2099-05-04T13:50:00'],
    ['the first flight of a trip to several cities', MULTI_CITY, 'ORD', '2099-05-04T09:45:00'],
  ])('%s ends at its own destination if only the lists know it', (_, type, code, arrivalDateTime) => {
    const [{ JourneyDetails, ...entry } = {}] = upcomingTrips;
    const [toChicago] = JourneyDetails as BoundOfJourney[];
    const listed = { ...entry, TripType: type, JourneyDetails: [toChicago!] };
    expect(getBookedBounds('', type, undefined, listed)).toMatchObject([
      { sourceAirportDetails: { code: 'JFK' }, destinationAirportDetails: { code }, arrivalDateTime },
    ]);
  });

  test('taxis are offered to the departure airport and from the destination airport', () => {
    expect(getLocationsFromConfirmation(roundTrip, guids.roundTrip)).toMatchObject([
      { code: 'JFK', departureDateTime: '2099-05-04T08:00:00', id: 0, mode: 'DROPOFF' },
      { code: 'LAX', arrivalDateTime: '2099-05-04T13:50:00', id: 1, mode: 'PICKUP' },
    ]);
    expect(getLocationsFromConfirmation(hotelBooking)).toEqual([]);
  });
});

test.each([
  [0, ''],
  [45, '45m'],
  [60, '1h '],
  [90, '1h 30m'],
  [1441, '1d 1m'],
  [1500, '1d 1h '],
])('%p minutes are shown as "%s"', (minutes, text) => {
  expect(convertDurationToDHM(minutes)).toBe(text);
});

test('terminal and gate are shown as TBD until the airport data has loaded', () => {
  const item = {
    DepartureAirport: 'JFK',
    ArrivalAirport: 'ORD',
    DepartureTerminal: '8',
    DepartureGate: null,
    ArrivalTerminal: '',
  };
  const unknown = { terminal: 'TBD', gate: 'TBD' };
  expect(getTerminalInfoForFlightAndBound('OUTBOUND', 'JFK', 'ORD').departureTerminalInfo).toEqual(unknown);

  const outboundFlightTerminalDetails = [{}, { AdvancedFlightInfoDetails: [item] }];
  provideTripsStore({
    getState: () => ({ TerminalReducer: { loader: false, error: null, outboundFlightTerminalDetails } }),
  });
  expect(getTerminalInfoForFlightAndBound('OUTBOUND', 'JFK', 'ORD')).toEqual({
    departureTerminalInfo: { terminal: '8', gate: 'TBD' },
    arrivalTerminalInfo: { terminal: '', gate: 'TBD' },
  });
  expect(getTerminalInfoForFlightAndBound('outbound', 'JFK', 'ORD').departureTerminalInfo).toEqual(unknown);
});
