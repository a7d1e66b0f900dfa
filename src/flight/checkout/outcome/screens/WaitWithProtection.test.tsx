import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../../app/nativeStore';
import type { MidScreenBooking } from '../../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import type { Traveler } from '../../../store/payment/records';
import { BookingNextMidScreen } from './WaitWithProtection';

test('whoever waits long for his booking may go, and reads where the answer will reach him', () => {
  jest.useFakeTimers();
  const { store } = nativeStore();
  const travelerList = [{ Email: 'ada@mail.example' }] as Traveler[];
  store.dispatch({ type: T.UPDATE_TRAVELER_DATA, payload: { travelerList } });
  const nothing = { showInsuranceOnMidScreen: false, bookingData: null, isSkipToastShow: false };
  render(
    <Provider store={store}>
      <BookingNextMidScreen
        {...nothing}
        isInsuranceBookingNextSelected={false}
        manageInusrance={() => {}}
        criteria={null}
      />
    </Provider>,
  );
  const { DoNotCloseBrowserOrHitBackButton } = globalThis.iLn.PaymentResources;
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText(DoNotCloseBrowserOrHitBackButton)).toBeTruthy();
  act(() => jest.advanceTimersByTime(180_000));
  expect(screen.queryByText(DoNotCloseBrowserOrHitBackButton)).toBeNull();
  expect(screen.getByText(/ada@mail\.example/)).toBeTruthy();
  jest.useRealTimers();
});

test('protection is offered for the sum that the card will be charged for the whole party', () => {
  const bookingData = {
    InsuranceAmount: 20,
    TotalInsurancePrice: 80,
    InsuranceCharge: 86.4,
    PaymentDetails: { cardNumber: '1111' },
  } as MidScreenBooking;
  render(
    <Provider store={nativeStore().store}>
      <BookingNextMidScreen
        showInsuranceOnMidScreen
        bookingData={bookingData}
        isSkipToastShow={false}
        isInsuranceBookingNextSelected={false}
        manageInusrance={() => {}}
        criteria={null}
      />
    </Provider>,
  );
  screen.getByText('Your card ending in 1111 will be charged $86.40');
  screen.getByText('Add protection for $86.40');
});
