import { upcomingTrips } from '../samples/sampleTripList';
import { guids, hotelBooking, localCurrency, roundTrip } from '../samples/sampleTrips';
import { provideTripsStore } from '../state/tripsState';
import { FlightTripType } from '../vocabulary/bookingKinds';
import { getFirstFlightForBoundType, getJourneyData } from './journeyData';
import { getTerminalInfoForFlightAndBound } from './terminalInfo';
import { getTrips } from './tripFlights';
import {
  convertDurationToDHM,
  getLocationsFromConfirmation,
  getTripInfoFromTripType,
  getTripInfoFromTripTypeV2,
} from './tripSummaries';

describe('the journey of a trip in the lists', () => {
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
    ['summaries of its bounds', upcomingTrips[0]!.JourneyDetails, '08:00 AM', '07:00 AM'],
    ['flights', { flights }, '08:00 AM', '07:00 AM'],
    ['legs', legs, '8 AM', '7 AM'],
  ])('is read from %s: from the way out to the way back', (_, journey, departure, arrival) => {
    expect(getJourneyData(journey)).toMatchObject({
      FromCityCode: 'JFK',
      FromDateTime: '2099-05-04T08:00:00',
      DepartureTime: departure,
      ToCityCode: 'LAX',
      ToDateTime: '2099-05-11T07:00:00',
      ArrivalTime: arrival,
    });
  });

  test('with a single leg runs from its start to its end', () => {
    const back = { bound: 'INBOUND', firstFlight: { sourceCity: 'LAX', destinationCity: 'ORD' } };
    expect(getJourneyData([back])).toMatchObject({
      FromCityCode: 'LAX',
      ToCityCode: 'ORD',
      DepartureTime: '',
    });
  });

  test('tells the clock of the airport, also in the hour that clocks here skip', () => {
    const flights = [{ boundTypeId: 2, departureDateTime: '2099-03-08T02:30:00' }];
    expect(getJourneyData({ flights }).DepartureTime).toBe('02:30 AM');
  });

  test('is empty when nothing is known', () => {
    expect(getJourneyData(undefined)).toEqual({});
    expect(getFirstFlightForBoundType([], 2)).toBeNull();
    expect(getFirstFlightForBoundType([{ bound: 'OUTBOUND' }], 2)).toBeUndefined();
  });
});

describe('summaries of a booked flight', () => {
  const { ONE_WAY, ROUND_TRIP, MULTI_CITY } = FlightTripType;

  test('a round trip reaches to where and when the return starts', () => {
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
    ['one way', ONE_WAY, localCurrency, ['JFK-CUN 245']],
    ['a lost way back', ROUND_TRIP, localCurrency, ['JFK-CUN 245', 'JFK-undefined undefined']],
    ['each flight', MULTI_CITY, roundTrip, ['JFK-ORD 165', 'ORD-LAX 220', 'LAX-ORD 245', 'ORD-JFK 125']],
  ])('%s', (_, type, trip, expected) => {
    const ways = getTripInfoFromTripTypeV2('', type, trip);
    const from = (way: (typeof ways)[number]) => way.sourceAirportDetails?.code;
    expect(ways.map((way) => `${from(way)}-${way.destinationCity} ${way.totalDuration}`)).toEqual(expected);
    expect(ways.map(({ orderID }) => orderID)).toEqual([...expected.keys()]);
  });

  test('taxis go to the first airport and from the last', () => {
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
])('%p minutes read "%s"', (minutes, text) => {
  expect(convertDurationToDHM(minutes)).toBe(text);
});

test('terminals are known once the airports have told them', () => {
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
