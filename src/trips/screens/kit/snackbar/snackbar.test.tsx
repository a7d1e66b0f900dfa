import { act, render, screen } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { Alert, View } from 'react-native';
import { Provider } from 'react-redux';
import { setSignedInPerson } from '../../../../common/person';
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

const Store = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('each notice stays for its own duration, whatever was shown before', () => {
  render(<Page />, { wrapper: Store });
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();
  act(() => show({ text: 'Sending' }));
  wait(3000);
  act(() => show({ text: 'Your seats are booked', snackbarDisplayDuration: 5000 }));
  wait(4500);
  expect(screen.getByText('Your seats are booked')).toBeTruthy();
  wait(1500);
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();

  // A longer text stays for longer.
  act(() => show({ text: 'We could not confirm your bags. '.repeat(5) }));
  wait(9000);
  expect(screen.getByTestId('ui-snackbar')).toBeTruthy();
  wait(1500);
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();
  act(() => show({ text: 'Your seats are booked' }));

  // Without a text, the bar repeats the previous one.
  act(() => show({}));
  expect(screen.getByText('Your seats are booked')).toBeTruthy();
});

test('a notice for a closed sheet is shown as an alert, but not to another traveller', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { unmount } = render(<Page />, { wrapper: Store });
  unmount();
  show({ text: 'Your number is added' });
  expect(alert.mock.calls).toEqual([['', 'Your number is added', undefined]]);
  setSignedInPerson({ PersonId: 7 });
  setSignedInPerson({ PersonId: 8 });
  show({ text: 'Your number is added' });
  expect(alert).toHaveBeenCalledTimes(1);
});
