import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { stopClock } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import { airHistory } from '../../../config/airHistory';
import { initialState } from '../../../store/payment';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { Seatmap } from './Seatmap';

// With fake timers, delayed work of the page cannot outlive its test.
beforeEach(stopClock);

test.each([
  ['the open fare', 'K1001', '/air/seatmap'],
  ['a fare that is no longer open', 'K2001', '/air/review'],
])('the seat page of %s (%s) leads to %s', (_what, key, page) => {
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
