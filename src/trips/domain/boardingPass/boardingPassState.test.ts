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
import { getIsDepartureWithinNext3Days } from './checkInTime';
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
  ['bought and available', { IsBoardingpassApplied: true }, { success: true }, 'AVAILABLE'],
  ['bought but not available yet', { IsBoardingpassApplied: true }, { success: false }, 'PURCHASED'],
  ['on sale', { IsAvailable: true }, undefined, 'APPLICABLE'],
  ['not on sale', {}, { success: true }, 'NOT_APPLICABLE'],
])('the boarding pass state is correct for a pass that is %s', (_, offer, passes, expected) => {
  expect(getBoardingPassState(offering(offer), passes)).toBe(expected);
});

test('without a response, the boarding pass is not offered for purchase', () => {
  expect(getBoardingPassState(undefined, undefined)).toBe('NOT_APPLICABLE');
  expect(getBoardingPassStateFromAvailablity(undefined)).toBe('PURCHASED');
});

test('debug settings can force the offer of boarding passes, but not the passes themselves', () => {
  globalThis.selfServeDebugOptions = { boardingPassTestState: 'APPLICABLE' };
  expect(getBoardingPassState(offering({}))).toBe('APPLICABLE');
  globalThis.selfServeDebugOptions = { boardingPassTestState: 'AVAILABLE' };
  expect(getBoardingPassState(offering({}))).toBe('PURCHASED');
});

test('automated check-in among the services counts as purchased, even when it is not selected', () => {
  const services = [{ ServiceTypeCode: 10 }, { ServiceTypeCode: 70, selected: false }];
  expect(getBoardingPassStateFromConfirmation(services)).toBe('NOT_PURCHASED');
  expect(checkIfAutomatedCheckInPurchased(services)).toBe(true);
  expect(getBoardingPassStateFromConfirmation([])).toBe('UNAVAILABLE');
});

test.each([
  ['the offered price', offering({ PriceDetails: { TotalServicePrice: 11.85 } }), 11.85],
  ['zero if check-in is free', offering({ PriceDetails: { TotalServicePrice: 11.85 } }, true), 0],
  ['zero if no price is given', offering({}), 0],
])('the price of a boarding pass is %s', (_, availability, price) => {
  expect(getBoardingPassPrice(availability)).toBe(price);
});

test('the boarding pass form asks for the fields that the airline requires of each passenger', () => {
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

describe('boarding passes', () => {
  test('are joined with their flights for each passenger', () => {
    const legs = getFlightAndBoardingPassMergedList('Maria', roundTrip, boardingPass);
    expect(legs.map((leg) => `${leg.seatNumber} ${leg.airlinePNR} ${leg.orderID}`)).toEqual([
      '12C K7QWTZ 0',
      '20A K7QWTZ 1',
    ]);
    // The number in the flight's record replaces the one in the pass.
    expect(legs[0]?.flightNumber).toBe('401');
    expect(getPassengerLeg('Jonas-ORD-LAX', 'Jonas', roundTrip, boardingPass)?.seatNumber).toBe('20B');
    expect(getFlightAndBoardingPassMergedList('Nobody', roundTrip, boardingPass)).toEqual([]);
    expect(getFlightAndBoardingPassMergedList('Maria', {}, boardingPass)[0]).toEqual(
      boardingPass.boardingPassDetails![0],
    );
  });

  test("show each passenger's name as on the first leg", () => {
    const legs = [
      { passengerId: 'a', name: 'Maria', lastName: 'L' },
      { passengerId: 'b', name: 'Jonas', lastName: 'L' },
      { passengerId: 'a', name: 'MARIA', lastName: 'L' },
    ];
    expect(
      getPassengersFromBoardingPass({ boardingPassDetails: legs }).map(({ firstName }) => firstName),
    ).toEqual(['Maria', 'Jonas']);
  });

  test('a boarding pass offer that lists its legs keeps their values', () => {
    const legs = [{ departureAirport: 'JFK', arrivalAirport: 'ORD', flightNumber: '9' }] as object;
    expect(getModifiedBoardingPassDetails(offering(legs as BoardingPassOffer), roundTrip)).toMatchObject([
      { orderID: 0, flightNumber: '9' },
    ]);
    expect(getModifiedBoardingPassDetails(boardingPassAvailability, roundTrip)).toBeUndefined();
  });
});

test.each([
  ['a flight that left yesterday', '2099-04-30T10:00:00', true],
  ['a flight in two days', '2099-05-03T10:00:00', true],
  ['a flight in just under three days', '2099-05-04T07:59:00', true],
  ['a flight in just over three days', '2099-05-04T08:01:00', false],
  ['a flight in four days', '2099-05-05T10:00:00', false],
])('check-in opens three days before a departure: %s', (_, departure, expected) => {
  jest.useFakeTimers({ now: new Date('2099-05-01T12:00:00Z') });
  const trips = [trip(2, 1, [flight(0, 'JFK-ORD', departure, departure, 1)])];
  expect(getIsDepartureWithinNext3Days({ bookings: [{ data: { contract: { trips } } }] })).toBe(expected);
});

test('without a flight it is never time to check in, unless debug settings force it', () => {
  expect(getIsDepartureWithinNext3Days({})).toBe(false);
  globalThis.selfServeDebugOptions = { isWithinNext3Days: true };
  expect(getIsDepartureWithinNext3Days({})).toBe(true);
});

test('passport dates are formatted and parsed, and invalid dates are rejected', () => {
  expect(convertToPassportDate('2024-02-29')).toBe('02/29/2024');
  expect(getDateFromPassport(convertToPassportDate(new Date(2024, 1, 29)))).toEqual({
    date: 29,
    month: 1,
    year: 2024,
  });
  for (const text of ['', '02/30/2024', '2024-02-29', undefined])
    expect(getDateFromPassport(text)).toEqual({ date: Number.NaN, month: Number.NaN, year: Number.NaN });
});

test('the message for a failed check-in request always says what to do next', () => {
  expect(getCreateCheckInFeedback(false, 'The airline is closed.').text).toMatch(/ The airline is closed\.$/);
  expect(getCreateCheckInFeedback(false, '').text).toMatch(/ Please try again\.$/);
  expect(getCreateCheckInFeedback(true, 'ignored').success).toBe(true);
});

test('getIconShowEventName returns the event name of a known trip option', () => {
  expect(getIconShowEventName('bags-trip-option')).toBe('bags_trip_option_shown');
  expect(getIconShowEventName('other')).toBeUndefined();
});
