import { render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { openCheckout } from './checkout.fixture';
import { PaymentTabs } from './StepTabs';
import { manageSeats } from './seatmap/seatChoice';

test('seats that come once the traveller pays are not done before he has seen them', async () => {
  const { ready, dispatch, store } = await openCheckout({ cases: 'noSeatMap' });
  await ready();
  dispatch({ type: T.UPDATE_SEAT_AVAILABILITY, payload: true });
  const done = () => {
    const bar = render(
      <Provider store={store}>
        <PaymentTabs />
      </Provider>,
    );
    const steps = ['review', 'pax', 'seatmap', 'book'].filter((step) =>
      within(screen.getByTestId(`step-${step}`)).queryByRole('img'),
    );
    bar.unmount();
    return steps;
  };
  expect(done()).toEqual(['review', 'pax']);
  await dispatch(manageSeats());
  expect(done()).toEqual(['review', 'pax', 'seatmap']);
});
