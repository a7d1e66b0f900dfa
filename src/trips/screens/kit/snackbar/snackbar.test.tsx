import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { Alert, View } from 'react-native';
import { Provider } from 'react-redux';
import { tellWhoIsSignedIn } from '../../../../common/person';
import { store } from '../../../shell/store/tripsStore';
import { type ShowSnackbar, withSnackbarWrapper } from './withSnackbarWrapper';

let show: ShowSnackbar;
const Page = withSnackbarWrapper(
  ({ showSnackbar, children }: { showSnackbar: ShowSnackbar; children?: ReactNode }) => {
    useEffect(() => {
      show = showSnackbar;
    }, [showSnackbar]);
    return <View>{children}</View>;
  },
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a notice stays for its own time, whatever stood there before', () => {
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();
  act(() => show({ text: 'Sending' }));
  wait(3000);
  act(() => show({ text: 'Your seats are booked', snackbarDisplayDuration: 5000 }));
  wait(4500);
  expect(screen.getByText('Your seats are booked')).toBeTruthy();
  wait(1500);
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();

  // Words about money are there again after a short notice, until they are closed.
  act(() => show({ text: 'Your bags are booked', isLasting: true }));
  wait(60_000);
  act(() => show({ text: 'Copied' }));
  expect(screen.queryByText('Your bags are booked')).toBeNull();
  wait(5000);
  expect(screen.getByText('Your bags are booked')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.press(screen.getByTestId('ui-snackbar-close'));
  wait(500);
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();
  act(() => show({ text: 'Your seats are booked' }));

  // Without words of its own it repeats the last.
  act(() => show({}));
  expect(screen.getByText('Your seats are booked')).toBeTruthy();
});

test('what ends after its sheet has closed is told all the same, but to nobody else', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { unmount } = render(<Page />);
  unmount();
  show({ text: 'Your number is added' });
  expect(alert.mock.calls).toEqual([['Your number is added', undefined, undefined]]);
  tellWhoIsSignedIn({ PersonId: 7 });
  tellWhoIsSignedIn({ PersonId: 8 });
  show({ text: 'Your number is added' });
  expect(alert).toHaveBeenCalledTimes(1);
});
