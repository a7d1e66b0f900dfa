import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { nativeStore } from '../../../app/nativeStore';
import type { FlightDispatch } from '../../../store';
import type { MidScreenBooking } from '../../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import type { Traveler } from '../../../store/payment/records';
import { handleBookingStatus } from '../handleBookingStatus';
import { manageInusrance } from '../protectionOffer';
import { BookingErrorsMessage } from './BookingStopped';
import { BookingNextMidScreen } from './WaitWithProtection';

const draw = (told: Partial<ComponentProps<typeof BookingNextMidScreen>>, { store } = nativeStore()) =>
  render(
    <Provider store={store}>
      <BookingNextMidScreen
        showInsuranceOnMidScreen
        bookingData={null}
        isSkipToastShow={false}
        isInsuranceBookingNextSelected={false}
        manageInusrance={() => {}}
        criteria={null}
        {...told}
      />
    </Provider>,
  );

test('after a long wait the wait page may be left, and names the email address for the outcome', () => {
  jest.useFakeTimers();
  const opened = nativeStore();
  const travelerList = [{ Email: 'ada@mail.example' }] as Traveler[];
  opened.store.dispatch({ type: T.UPDATE_TRAVELER_DATA, payload: { travelerList } });
  draw({ showInsuranceOnMidScreen: false }, opened);
  const { DoNotCloseBrowserOrHitBackButton } = globalThis.iLn.PaymentResources;
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText(DoNotCloseBrowserOrHitBackButton)).toBeTruthy();
  act(() => jest.advanceTimersByTime(180_000));
  expect(screen.queryByText(DoNotCloseBrowserOrHitBackButton)).toBeNull();
  expect(screen.getByText(/ada@mail\.example/)).toBeTruthy();
  jest.useRealTimers();
});

test('the wait page stays visible if its protection offer fails to render', () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  const bookingData = { InsuranceAmount: 20, InsuranceCharge: {} } as MidScreenBooking;
  const criteria = {
    get numTravelers(): never {
      throw new Error('no party');
    },
  };
  draw({ bookingData, criteria: criteria as never });
  expect(screen.getByText(globalThis.iLn.PaymentResources.PrepareBooking)).toBeTruthy();
});

test('the protection offer shows the amount that is charged for the whole party', () => {
  const bookingData = {
    InsuranceAmount: 20,
    TotalInsurancePrice: 80,
    InsuranceCharge: 86.4,
    // Some services send the card number as a number.
    PaymentDetails: { cardNumber: 1111 as unknown as string },
  } as MidScreenBooking;
  draw({ bookingData });
  screen.getByText('Your card ending in 1111 will be charged $86.40');
  screen.getByText('Add protection for $86.40');
});

test.each([
  ['INVALIDCC', true],
  // The flight may still be booked, and the protection with it.
  ['an unknown status', false],
])('added protection is reported as not bought after %s: %s', async (bookingStatus, isLost) => {
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  const search = '?cid=7&locatorkey=K1';
  dispatch({ type: T.UPDATE_MIDSCREEN_DETAIL, payload: { locatorkey: 'K1', cid: 7 } });
  dispatch(manageInusrance(true));
  const next = { isLatest: () => true, askAgain: () => {} };
  await dispatch(handleBookingStatus({ Message: bookingStatus }, { locatorkey: 'K1', cid: '7' }, next));
  render(
    <Provider store={store}>
      <BookingErrorsMessage bookingStatus={bookingStatus} location={{ search }} />
    </Provider>,
  );
  const { ProtectionNotBoughtYet } = globalThis.iLn.PaymentResources;
  expect(Boolean(screen.queryByText(ProtectionNotBoughtYet))).toBe(isLost);
});
