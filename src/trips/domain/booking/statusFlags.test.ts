import type { BookingData } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import {
  declinedCard,
  guids,
  hotelBooking,
  localCurrency,
  packageTrip,
  roundTrip,
} from '../samples/sampleTrips';
import { provideTripsStore } from '../state/tripsState';
import { FlowType } from '../vocabulary/bookingKinds';
import { getPortalIdFromBooking } from './bookingPortal';
import { getDLocalCurrencyFromConfirmation, getDLocalStatusFromInvoice } from './localCurrency';
import {
  checkIfConfirmationFailed,
  checkIfConfirmedUpcomingBooking,
  checkIfTripFailed,
  getCCDForBooking,
  getCCVFromConfirmation,
  getScheduleChangeFromConfirmation,
  getScheduleChangeStatusTypeFromBooking,
  isFutureCreditAvailable,
} from './statusFlags';

const booked = (data: BookingData, flowType: number = FlowType.AIR) => ({ bookings: [{ flowType, data }] });

afterEach(() => {
  globalThis.selfServeDebugOptions = undefined;
});

test.each([
  ['30', 10, true],
  [30, '10', true],
  [30, 39, false],
  [50, 10, false],
  [undefined, undefined, false],
])('card status %p in queue %p means that verification is in progress: %p', (caStatus, queue, expected) => {
  expect(getCCVFromConfirmation(booked({ transaction: { caStatus, queue } }))).toBe(expected);
});

test('a declined card is recognised from the trip list or from the booking', () => {
  expect(getCCDForBooking({ CCDFlag: false }, declinedCard, guids.declinedCard)).toBe(true);
  expect(getCCDForBooking({ CCDFlag: true }, undefined)).toBe(true);
  expect(getCCDForBooking(undefined, roundTrip)).toBe(false);
});

test('a booking is in a local currency only when it names a charge currency', () => {
  expect(getDLocalCurrencyFromConfirmation(localCurrency, guids.localCurrency)).toBe('MXN');
  expect(getDLocalStatusFromInvoice({ dLocalCurrencyInfo: { chargeCurrency: '' } })).toBe(false);
  expect(getDLocalStatusFromInvoice({})).toBe(false);
});

test.each([
  ['an upcoming flight', roundTrip, 'UPCOMING', true],
  ['a past flight', roundTrip, 'COMPLETED', false],
  ['a combined fare', booked({ bookingStatus: 'SystemTicketed' }, FlowType.BREVASSA), 'UPCOMING', true],
  ['a package', packageTrip, 'UPCOMING', false],
  ['a hotel', hotelBooking, 'UPCOMING', false],
  ['a flight without a ticket yet', declinedCard, 'UPCOMING', false],
])('only a ticketed upcoming flight counts as confirmed: %s', (_, trip, tripType, expected) => {
  expect(checkIfConfirmedUpcomingBooking(trip, '', tripType)).toBe(expected);
});

test.each<[TripListItem | undefined, boolean, boolean]>([
  [undefined, true, false],
  [{}, true, false],
  [{ PNR: 'A', error: 'no answer' }, true, false],
  [{ AhcCreditAmount: '$0' }, false, false],
  [{ AhcCreditAmount: '$0.00' }, false, true],
  [{ AhcCreditAmount: '$120' }, false, true],
])('trip %p: failed to load is %p, has a future credit is %p', (item, failed, credit) => {
  expect(checkIfTripFailed(item)).toBe(failed);
  expect(isFutureCreditAvailable(item)).toBe(credit);
});

test('debug settings can force a schedule change', () => {
  expect(getScheduleChangeFromConfirmation(roundTrip)?.isScheduleChange).toBe(false);
  globalThis.selfServeDebugOptions = { scheduleChangeScenario: 4, scheduleChangeScenarioListing: 5 };
  expect(getScheduleChangeFromConfirmation(roundTrip)).toEqual({
    isScheduleChange: true,
    isCompletedIvrChatbot: false,
    scenario: 4,
  });
  expect(getScheduleChangeStatusTypeFromBooking({ ScheduleChangeStatusType: 1 })).toBe(5);
});

test('a booking counts as failed to load only until it is loaded again', () => {
  const load = { confirmationError: 'no answer', confirmationLoader: false };
  provideTripsStore({ getState: () => ({ ConfirmationReducer: load as never }) });
  expect(checkIfConfirmationFailed()).toBe(true);
  load.confirmationLoader = true;
  expect(checkIfConfirmationFailed()).toBe(false);
});

test('the portal id is read from any of its field names', () => {
  expect(getPortalIdFromBooking({ PortalID: 0, portalId: 95 })).toBe(95);
  expect(getPortalIdFromBooking({ PortalId: 93, portalId: 95 })).toBe(93);
  expect(getPortalIdFromBooking({})).toBeUndefined();
});
