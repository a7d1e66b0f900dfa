import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Dimensions, Keyboard, Text } from 'react-native';
import { INJECTED_JAVASCRIPT } from '../uiUtils';
import { WebViewScreen } from './WebViewScreen';

jest.mock('../../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

test.each<[ComponentProps<typeof WebViewScreen>, string | undefined]>([
  [{}, INJECTED_JAVASCRIPT],
  [{ injectedJavaScript: 'own()' }, 'own()'],
  [{ disableInjectedJavascript: true }, undefined],
])(
  "a web page with %j runs the right script, and the screen's own content is shown once",
  (props, script) => {
    render(
      <WebViewScreen source={{ uri: 'https://fares.example' }} {...props}>
        <Text>Below the page</Text>
      </WebViewScreen>,
    );
    expect(screen.getByTestId('webviewscreen').props.injectedJavaScript).toBe(script);
    expect(screen.getAllByText('Below the page')).toHaveLength(1);
  },
);

test("a web page covered by the keyboard moves up by the keyboard's height", () => {
  jest.useFakeTimers();
  const listeners: Record<string, (event: object) => void> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners[name] = listener as (event: object) => void;
    return { remove: () => delete listeners[name] } as never;
  });
  render(<WebViewScreen enableKeyboardHeightAdjust />);
  const show = (pageHeight: number) => {
    fireEvent(screen.getByTestId('webviewscreen'), 'layout', {
      nativeEvent: { layout: { height: pageHeight } },
    });
    act(() => {
      listeners.keyboardDidShow?.({ endCoordinates: { height: 260 } });
      jest.advanceTimersByTime(100);
    });
    return screen.getByTestId('keyboardView').props.style.height;
  };
  const { height } = Dimensions.get('screen');
  expect(show(height - 100)).toBe(0);
  expect(show(height - 99)).toBe(260);
  act(() => listeners.keyboardDidHide?.({}));
  expect(screen.getByTestId('keyboardView').props.style.height).toBe(0);
  screen.unmount();
  expect(listeners).toEqual({});
  jest.useRealTimers();
});
