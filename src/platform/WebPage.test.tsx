/*
 * Checks two things that `WebPage` adds to the library's web view: a short time without touches
 * after it appears, and the sorting of load requests into those the caller's rule decides and
 * those handed to `openLink`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import NativeModule from 'react-native-webview/lib/NativeRNCWebViewModule';
import { WebPage } from './WebPage';

// The library sends its answer to each load request to this native module, so the mock shows
// whether the page may load.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: jest.fn() },
}));

test('a new web page ignores presses at first, so that a double tap does not reach it', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(
    <WebPage source={{ uri: 'https://a.example' }} nativeConfig={{ props: { onPress } }} testID="page" />,
  );
  // The handler is attached to the native view inside the container, so the press is lost only
  // because the container blocks touches.
  fireEvent.press(screen.getByTestId('page'));
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByTestId('page'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['https://bank.example/check', ['rule'], true],
  ['about:srcdoc', ['rule'], true],
  ['tel:+1800', ['link'], false],
  ['intent://pay/#Intent;end', ['link'], false],
])('a request to load %s is handled by %s', (url, asked, mayLoad) => {
  const heard: string[] = [];
  globalThis.openLink = () => void heard.push('link');
  const rule = () => Boolean(heard.push('rule'));
  render(<WebPage source={{ uri: 'https://a.example' }} onShouldStartLoadWithRequest={rule} testID="page" />);
  // The mock is shared by all cases, so calls from the previous one are removed.
  const load = jest.mocked(NativeModule.shouldStartLoadWithLockIdentifier).mockClear();
  fireEvent(screen.getByTestId('page'), 'shouldStartLoadWithRequest', {
    nativeEvent: { url, lockIdentifier: 7 },
  });
  // The answer must carry the identifier 7 of the request. For `tel:` and `intent:` the rule is
  // not asked at all.
  expect([heard, load.mock.calls]).toEqual([asked, [[mayLoad, 7]]]);
});
