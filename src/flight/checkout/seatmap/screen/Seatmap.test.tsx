import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { stopClock } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import { airHistory } from '../../../config/airHistory';
import { initialState } from '../../../store/payment';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { Seatmap } from './Seatmap';

// What the page does a moment later ends with its test.
beforeEach(stopClock);

test.each([
  ['the open fare', 'K1001', '/air/seatmap'],
  ['a fare that was left for another one', 'K2001', '/air/review'],
])('at the address of %s (%s) seats are chosen at %s', (_what, key, page) => {
  const { store } = nativeStore();
  const payment = { ...initialState.payment, cid: 1, locatorkey: 'K1001', isPaymentData: true };
  store.dispatch({ type: T.UPDATE_PAYMENT, payload: { ...initialState, payment } });
  const search = `?locatorkey=${key}&cid=1`;
  airHistory.push({ pathname: '/air/seatmap', search });
  render(
    <Provider store={store}>
      <Seatmap />
    </Provider>,
  );
  expect(airHistory.location).toMatchObject({ pathname: page, search });
});
