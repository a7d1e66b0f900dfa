import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../app/nativeStore';
import { BookButton } from './StepAction';

test('the second half of a double tap on the step before books nothing', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(
    <Provider store={nativeStore().store}>
      <BookButton step="book" isCapture={false} onPress={onPress} />
    </Provider>,
  );
  const press = () => fireEvent.press(screen.getByTestId('book-button'));
  act(() => jest.advanceTimersByTime(300));
  press();
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(300));
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
});
