import { act, render, screen } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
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
  render(<Page />);
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();
  act(() => show({ text: 'Sending' }));
  wait(3000);
  act(() => show({ text: 'Your seats are booked', snackbarDisplayDuration: 5000 }));
  wait(4500);
  expect(screen.getByText('Your seats are booked')).toBeTruthy();
  wait(1500);
  expect(screen.queryByTestId('ui-snackbar')).toBeNull();

  // Without words of its own it repeats the last.
  act(() => show({}));
  expect(screen.getByText('Your seats are booked')).toBeTruthy();
});
