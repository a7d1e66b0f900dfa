import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Sheet } from './Sheet';

const close = jest.fn();
beforeEach(() => {
  jest.useFakeTimers();
  close.mockClear();
});
afterEach(() => jest.useRealTimers());

test.each(['bottom', 'middle', 'page', 'screen'] as const)(
  'a sheet at the %s has an accessible name and is closed by its cross or the back button',
  (place) => {
    render(
      <Sheet title="Bags" place={place} onRequestClose={close} footer={<Text>Total</Text>}>
        <Text>One bag is free.</Text>
      </Sheet>,
    );
    expect(screen.getByRole('header')).toHaveTextContent('Bags');
    const dialog = screen.getByLabelText('Bags');
    expect(dialog).toHaveTextContent(/One bag is free.*Total/);
    fireEvent.press(screen.getByTestId('closeIcon'));
    fireEvent(dialog, 'requestClose');
    expect(close).toHaveBeenCalledTimes(2);
  },
);

test('a sheet at the bottom is also closed by its backdrop, and reports when it is hidden', () => {
  const hidden = jest.fn();
  const sheet = (visible: boolean) => (
    <Sheet title="Bags" visible={visible} onRequestClose={close} onHidden={hidden}>
      <Text>One bag is free.</Text>
    </Sheet>
  );
  render(sheet(true));
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByTestId('modal-backdrop'));
  expect(close).toHaveBeenCalledTimes(1);
  screen.rerender(sheet(false));
  expect(hidden).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(500));
  expect(hidden).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('One bag is free.')).toBeNull();
});
