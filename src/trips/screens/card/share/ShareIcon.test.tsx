import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { startTrips, type TripsAnswer } from '../../../../../test/tripsServices';
import { ConfirmationTripSaga } from '../../../services/confirmation/confirmationEffects';
import { ConfirmationReducer } from '../../../services/confirmation/confirmationReducer';
import { callConfirmationPrint } from '../../../services/openBooking/openBookingCalls';
import { ShareIcon } from './ShareIcon';

afterEach(() => jest.useRealTimers());

test('an itinerary that was not there at first can be shared later; each further try waits longer', async () => {
  jest.useFakeTimers();
  const answers: TripsAnswer[] = [[500], [500], [200, '<html>Your trip</html>']];
  const { store, urls } = startTrips(
    { ConfirmationReducer } as never,
    [ConfirmationTripSaga],
    () => answers.shift()!,
  );
  render(
    <Provider store={store}>
      <ShareIcon transactionGuid="G1" />
    </Provider>,
  );
  await act(async () => {
    callConfirmationPrint('G1');
    await jest.advanceTimersByTimeAsync(100);
  });
  expect(urls()).toHaveLength(1);
  expect(screen.getByTestId('share-icon')).toBeDisabled();
  for (const [seconds, asked] of [
    [20, 2],
    [20, 2],
    [10, 3],
  ] as const) {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    expect(urls()).toHaveLength(asked);
  }
  expect(screen.getByTestId('share-icon')).toBeEnabled();
});
