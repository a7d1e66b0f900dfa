import type { BoardingPassOffer } from '../records/boardingPassAnswers';
import { boardingPass, boardingPassAvailability } from '../samples/sampleBoardingPass';
import { flight, trip } from '../samples/sampleFlights';
import { roundTrip } from '../samples/sampleTrips';
import { getBoardingPassPrice } from './availability';
import {
  checkIfAutomatedCheckInPurchased,
  getBoardingPassState,
  getBoardingPassStateFromAvailablity,
  getBoardingPassStateFromConfirmation,
  getIconShowEventName,
} from './boardingPassState';
import { getCreateCheckInFeedback } from './checkInFeedback';
import { isTimeToCheckIn } from './checkInTime';
import {
  getFlightAndBoardingPassMergedList,
  getModifiedBoardingPassDetails,
  getPassengerLeg,
  getPassengersFromBoardingPass,
} from './passes';
import {
  convertToPassportDate,
  getBoardingPassPaxRequiredFields,
  getDateFromPassport,
} from './passportFields';

const offering = (boardingPassDetails: BoardingPassOffer, isFree = false) => ({
  boardingPassAvailability: [{ isFree, boardingPassDetails }],
});

afterEach(() => {
  globalThis.selfServeDebugOptions = undefined;
  jest.useRealTimers();
});

test.each([
  ['bought, and there', { IsBoardingpassApplied: true }, { success: true }, 'AVAILABLE'],
  ['bought, not there yet', { IsBoardingpassApplied: true }, { success: false }, 'PURCHASED'],
  ['on offer', { IsAvailable: true }, undefined, 'APPLICABLE'],
  ['not offered', {}, { success: true }, 'NOT_APPLICABLE'],
])('%s', (_, offer, passes, expected) => {
  expect(getBoardingPassState(offering(offer), passes)).toBe(expected);
});

test('without an answer there is nothing to buy', () => {
  expect(getBoardingPassState(undefined, undefined)).toBe('NOT_APPLICABLE');
  expect(getBoardingPassStateFromAvailablity(undefined)).toBe('PURCHASED');
});

test('the debug screens force the offer, never the passes', () => {
  globalThis.selfServeDebugOptions = { boardingPassTestState: 'APPLICABLE' };
  expect(getBoardingPassState(offering({}))).toBe('APPLICABLE');
  globalThis.selfServeDebugOptions = { boardingPassTestState: 'AVAILABLE' };
  expect(getBoardingPassState(offering({}))).toBe('PURCHASED');
});

test('check-in among the services counts as there even when it was not bought', () => {
  const services = [{ ServiceTypeCode: 10 }, { ServiceTypeCode: 70, selected: false }];
  expect(getBoardingPassStateFromConfirmation(services)).toBe('NOT_PURCHASED');
  expect(checkIfAutomatedCheckInPurchased(services)).toBe(true);
  expect(getBoardingPassStateFromConfirmation([])).toBe('UNAVAILABLE');
});

test.each([
  ['as offered', offering({ PriceDetails: { TotalServicePrice: 11.85 } }), 11.85],
  ['free', offering({ PriceDetails: { TotalServicePrice: 11.85 } }, true), 0],
  ['not told', offering({}), 0],
])('price %s', (_, availability, price) => {
  expect(getBoardingPassPrice(availability)).toBe(price);
});

test('the form asks what the airline requires of each passenger', () => {
  expect(getBoardingPassPaxRequiredFields(boardingPassAvailability)).toEqual([
    { type: 'string', field: 'Passport number' },
    { type: 'Date', field: 'Expiration date' },
  ]);
  const Required = [{ string: 'passport_number', Date: 'passport_issued' }, {}];
  expect(getBoardingPassPaxRequiredFields(offering({ PaxDetails: [{ PaxOrder: 4, Required }] }), 4)).toEqual([
    { type: 'string', field: 'Passport number' },
    undefined,
  ]);
  expect(getBoardingPassPaxRequiredFields(boardingPassAvailability, 7)).toEqual([]);
});

describe('passes', () => {
  test('are joined with their flights, passenger by passenger', () => {
    const legs = getFlightAndBoardingPassMergedList('Maria', roundTrip, boardingPass);
    expect(legs.map((leg) => `${leg.seatNumber} ${leg.airlinePNR} ${leg.orderID}`)).toEqual([
      '12C K7QWTZ 0',
      '20A K7QWTZ 1',
    ]);
    // The flight's value wins.
    expect(legs[0]?.flightNumber).toBe('401');
    expect(getPassengerLeg('Jonas-ORD-LAX', 'Jonas', roundTrip, boardingPass)?.seatNumber).toBe('20B');
    expect(getFlightAndBoardingPassMergedList('Nobody', roundTrip, boardingPass)).toEqual([]);
    expect(getFlightAndBoardingPassMergedList('Maria', {}, boardingPass)[0]).toEqual(
      boardingPass.boardingPassDetails![0],
    );
  });

  test('name each passenger as on the first leg', () => {
    const legs = [
      { passengerId: 'a', name: 'Maria', lastName: 'L' },
      { passengerId: 'b', name: 'Jonas', lastName: 'L' },
      { passengerId: 'a', name: 'MARIA', lastName: 'L' },
    ];
    expect(
      getPassengersFromBoardingPass({ boardingPassDetails: legs }).map(({ firstName }) => firstName),
    ).toEqual(['Maria', 'Jonas']);
  });

  test('an offer that lists legs keeps their own values', () => {
    const legs = [{ departureAirport: 'JFK', arrivalAirport: 'ORD', flightNumber: '9' }] as object;
    expect(getModifiedBoardingPassDetails(offering(legs as BoardingPassOffer), roundTrip)).toMatchObject([
      { orderID: 0, flightNumber: '9' },
    ]);
    expect(getModifiedBoardingPassDetails(boardingPassAvailability, roundTrip)).toBeUndefined();
  });
});

test.each([
  ['yesterday', '2099-04-30T10:00:00', true],
  ['in two days', '2099-05-03T10:00:00', true],
  ['in three days, earlier on the clock there', '2099-05-04T07:59:00', true],
  ['in three days, later on the clock there', '2099-05-04T08:01:00', false],
  ['in four days', '2099-05-05T10:00:00', false],
])('boarding passes for a flight that leaves %s', (_, departure, expected) => {
  jest.useFakeTimers({ now: new Date('2099-05-01T12:00:00Z') });
  const trips = [trip(2, 1, [flight(0, 'JFK-ORD', departure, departure, 1)])];
  expect(isTimeToCheckIn({ bookings: [{ data: { contract: { trips } } }] })).toBe(expected);
});

test('boarding passes without a flight: never, unless the debug screens say so', () => {
  expect(isTimeToCheckIn({})).toBe(false);
  globalThis.selfServeDebugOptions = { isWithinNext3Days: true };
  expect(isTimeToCheckIn({})).toBe(true);
});

test('passport dates are written and read back', () => {
  expect(convertToPassportDate('2024-02-29')).toBe('02/29/2024');
  expect(getDateFromPassport(convertToPassportDate(new Date(2024, 1, 29)))).toEqual({
    date: 29,
    month: 1,
    year: 2024,
  });
  for (const text of ['', '02/30/2024', '2024-02-29', undefined])
    expect(getDateFromPassport(text)).toEqual({ date: Number.NaN, month: Number.NaN, year: Number.NaN });
});

test('a failed request for check-in always says what to do', () => {
  expect(getCreateCheckInFeedback(false, 'The airline is closed.').text).toMatch(/ The airline is closed\.$/);
  expect(getCreateCheckInFeedback(false, '').text).toMatch(/ Please try again\.$/);
  expect(getCreateCheckInFeedback(true, 'ignored').success).toBe(true);
});

test('trip options tell that they were shown', () => {
  expect(getIconShowEventName('bags-trip-option')).toBe('bags_trip_option_shown');
  expect(getIconShowEventName('other')).toBeUndefined();
});
