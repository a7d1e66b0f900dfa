import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WebPage } from './WebPage';

jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ __esModule: true, default: {} }));

test('the second tap of a double tap does not reach the page that the first one opened', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(
    <WebPage source={{ uri: 'https://a.example' }} nativeConfig={{ props: { onPress } }} testID="page" />,
  );
  fireEvent.press(screen.getByTestId('page'));
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByTestId('page'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
