import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { startTrips, type TripsAnswer } from '../../../../../test/startTrips';
import { settled } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { ConfirmationTripSaga } from '../../../services/confirmation/confirmationEffects';
import { ConfirmationReducer } from '../../../services/confirmation/confirmationReducer';
import { callConfirmationPrint } from '../../../services/openBooking/openBookingCalls';
import { ShareIcon } from './ShareIcon';

let mockPrint: () => Promise<string>;
const mockShare = jest.fn();
jest.mock('../../../../platform/htmlToPdf', () => ({ htmlToPdf: () => mockPrint() }));
jest.mock('../../../../platform/sharePdf', () => ({ sharePdf: async (file: string) => mockShare(file) }));

afterEach(() => {
  jest.useRealTimers();
  setSignedInPerson(null);
});

test.each([
  ['is there', 1],
  ['has left', 0],
])('an itinerary that is ready when its traveller %s is shared %d times', async (what, times) => {
  mockShare.mockClear();
  let printed = () => {};
  mockPrint = () => new Promise((done) => (printed = () => done('PDF')));
  const { store } = startTrips({ ConfirmationReducer } as never, [ConfirmationTripSaga], () => [
    200,
    '<html>Your trip</html>',
  ]);
  render(
    <Provider store={store}>
      <ShareIcon transactionGuid="G1" />
    </Provider>,
  );
  setSignedInPerson({ PersonId: 7 });
  callConfirmationPrint('G1');
  await act(settled);
  fireEvent.press(screen.getByTestId('share-icon'));
  await act(settled);
  if (what === 'has left') setSignedInPerson({ PersonId: 8 });
  printed();
  await act(settled);
  expect(mockShare).toHaveBeenCalledTimes(times);
});

test('an itinerary that failed to load can be shared later, with longer waits between attempts', async () => {
  jest.useFakeTimers();
  const answers: TripsAnswer[] = [[500], [200, '{"Message":"Down"}'], [200, '<html>Your trip</html>']];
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

  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  mockPrint = () => Promise.reject(new Error('No space left'));
  await act(async () => void fireEvent.press(screen.getByTestId('share-icon')));
  // The text is passed as the message, because phones cut off a long title.
  expect(alert.mock.calls).toEqual([['', expect.any(String), undefined]]);
});
