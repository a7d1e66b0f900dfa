import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../app/nativeStore';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { purchaseState } from '../payment/purchaseState';
import { setLoadingClassLoader } from '../paymentActions';
import { BookButton, BottomButton } from './BottomButton';

test('pressing "book" agrees to the total on the screen, not to a newer one in the store', () => {
  const { store } = nativeStore();
  const setTotal = (totalPriceWithDisount: number) =>
    store.dispatch({ type: T.UPDATE_SERVERPRICE, payload: { totalPriceWithDisount } });
  setTotal(150);
  render(
    <Provider store={store}>
      <BookButton step="book" isCapture={false} onPress={() => {}} />
    </Provider>,
  );
  setTotal(170);
  fireEvent.press(screen.getByTestId('book-button'));
  expect(purchaseState(store.getState).pressedPrice).toBe(150);
});

test('the traveller page cannot be continued while a booking is being sent', () => {
  const { store } = nativeStore();
  store.dispatch(setLoadingClassLoader(true));
  const nothing = () => {};
  render(
    <Provider store={store}>
      <BottomButton
        step="pax"
        isEditPax={false}
        isCapture={false}
        onNextClick={nothing}
        onBookClicked={nothing}
      />
    </Provider>,
  );
  expect(screen.queryByTestId('continue-button')).toBeNull();
  expect(screen.getByText(globalThis.iLn.PaymentResources.BookingIsProcessing)).toBeTruthy();
});
