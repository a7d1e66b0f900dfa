/*
 * Renders the picture components and checks what appears in each state. The platform's size
 * request is replaced by a mock that only records its callbacks, so the tests decide when a
 * picture loads or fails and in which order. The card and the page placeholder need no such
 * control and are checked by rerendering them with other props.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image as PlatformImage, StyleSheet } from 'react-native';
import { FallbackCard } from './FallbackCard';
import { Image } from './Image';
import { WebViewSkeleton } from './WebViewSkeleton';

describe('image', () => {
  type Measured = { address: string; done: (width: number, height: number) => void; fail: () => void };
  // Size requests in the order they were made. Nothing answers until a test calls `done` or
  // `fail`.
  const asked: Measured[] = [];
  beforeEach(() => {
    // Emptied in place, since the mock and the tests share this one array.
    asked.length = 0;
    jest.spyOn(PlatformImage, 'getSize').mockImplementation(((address: string, done: never, fail: never) => {
      asked.push({ address, done, fail });
    }) as never);
  });

  test('loads over https and keeps its aspect ratio', () => {
    const onSetDimensions = jest.fn();
    render(<Image uri="http://cars.example/a.png" onSetDimensions={onSetDimensions} />);
    expect(screen.getByTestId('image-skeleton', { includeHiddenElements: true })).toBeTruthy();
    act(() => asked[0]?.done(300, 150));
    const drawn = screen.UNSAFE_getByType(PlatformImage);
    expect(drawn.props.source).toEqual({ uri: 'https://cars.example/a.png' });
    // 300 / 150 = 2. The ratio is on the frame, the parent of the drawn picture.
    expect(StyleSheet.flatten(drawn.parent?.props.style)).toMatchObject({ width: '100%', aspectRatio: 2 });
    expect(onSetDimensions).toHaveBeenCalledWith({ width: 300, height: 150 });
  });

  test('is not affected when the previous image fails later', () => {
    render(<Image uri="https://cars.example/a.png" />);
    screen.rerender(<Image uri="https://cars.example/b.png" />);
    // Answers the request for the first address after the second has replaced it. If this failure
    // counted, the empty box would stay even after the second picture loads.
    act(() => asked[0]?.fail());
    act(() => asked[1]?.done(10, 10));
    expect(screen.UNSAFE_getByType(PlatformImage).props.source.uri).toBe('https://cars.example/b.png');
  });

  test('shows an empty box without an address or when loading fails', () => {
    render(<Image />);
    expect(screen.getByTestId('image-empty')).toBeTruthy();
    // No request is made without an address, so the one after the rerender is at index 0.
    expect(asked).toEqual([]);
    screen.rerender(<Image uri="https://cars.example/none.png" />);
    act(() => asked[0]?.fail());
    expect(screen.getByTestId('image-empty')).toBeTruthy();
  });
});

test('the fallback card offers a retry button, which is disabled while retrying', () => {
  render(<FallbackCard description="No trips" />);
  expect(screen.getByText('No trips')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Try again' })).toBeEnabled();
  screen.rerender(<FallbackCard loader />);
  expect(screen.getByRole('button', { name: 'Trying again' })).toBeDisabled();
  screen.rerender(<FallbackCard showButton={false} />);
  expect(screen.queryByRole('button')).toBeNull();
});

// One type with a placeholder of its own and one that falls through to the general screen.
test.each([
  ['CHATBOT', 'chatbot-skeleton-root'],
  ['NONE', 'loading-screen-root'],
] as const)('while a page of type %s loads, %s is shown', (skeletonType, id) => {
  render(<WebViewSkeleton skeletonType={skeletonType} />);
  expect(screen.getByTestId(id)).toBeTruthy();
  screen.rerender(<WebViewSkeleton skeletonType={skeletonType} visible={false} />);
  expect(screen.toJSON()).toBeNull();
});
