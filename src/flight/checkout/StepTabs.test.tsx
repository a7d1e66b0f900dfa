import { render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { openCheckout } from './checkout.fixture';
import { PaymentTabs } from './StepTabs';

test('all steps before the current one are marked as done, also a seat step that was added late', async () => {
  const { ready, dispatch, store } = await openCheckout({ cases: 'noSeatMap' });
  await ready();
  dispatch({ type: T.UPDATE_SEAT_AVAILABILITY, payload: true });
  render(
    <Provider store={store}>
      <PaymentTabs />
    </Provider>,
  );
  const isDone = (step: string) => within(screen.getByTestId(`step-${step}`)).queryByRole('img') !== null;
  expect(['review', 'pax', 'seatmap', 'book'].filter(isDone)).toEqual(['review', 'pax', 'seatmap']);
});
