/*
 * Checks that a list returns to the trip that was opened after its rows have changed. The tests
 * drive a kept place by hand through its order of use: attach the list, lay out rows, scroll, keep
 * a trip, then lay out again and look at scrollTo.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createKeptPlace, KeptPlace, KeptRow } from './keptPlace';

const scrollTo = jest.fn();
const list = { getScrollResponder: () => ({ scrollTo }) as never };
const scrolled = (y: number) =>
  ({ nativeEvent: { contentOffset: { y }, layoutMeasurement: { height: 600 } } }) as never;

/** Lays out trips below each other, which a and b name, with these heights. */
function layOut(place: ReturnType<typeof createKeptPlace>, heights: Record<string, number>, width = 300) {
  const told = jest.fn();
  let y = 0;
  for (const [guid, height] of Object.entries(heights)) {
    const row = { cellKey: guid, index: 0, style: undefined, item: { TransactionGUID: guid } };
    render(
      <KeptPlace value={place}>
        <KeptRow {...row} onLayout={told}>
          <View testID={guid} />
        </KeptRow>
      </KeptPlace>,
    );
    // The test renderer computes no layout, so each row's frame is fired by hand, with y as the
    // sum of the heights above it. The event climbs from the inner view to the row's own handler.
    fireEvent(screen.getByTestId(guid), 'layout', { nativeEvent: { layout: { x: 0, y, width, height } } });
    y += height;
  }
  return told;
}

/** The second trip stands 100 below the top of the screen when it is opened. */
function opened() {
  const place = createKeptPlace();
  place.ref(list);
  layOut(place, { a: 400, b: 80, c: 80 });
  place.onScroll(scrolled(300));
  place.keep('b');
  // Forgets calls made during the set-up, so that the tests see only what follows.
  scrollTo.mockClear();
  return place;
}

// Trip b stood at 400 with the list at 300, so it must stay 100 below the top: at 370 that gives
// 270, at 460 it gives 360. When b has gone, c takes over: it stood at 480, 180 below the top, and
// now at 400 gives 220.
test.each([
  ['what stands above has shrunk', false, { a: 370, b: 80, c: 80 }, 270],
  ['the list was loaded anew', true, { new: 60, a: 400, b: 80, c: 80 }, 360],
  ['the trip itself has gone', true, { a: 400, c: 80 }, 220],
])('a list comes back to its place when %s', (_, isAnew, heights, y) => {
  const place = opened();
  if (isAnew) {
    place.ref(null);
    // The row count must outlive the detached list.
    expect(place.rows()).toBe(3);
    place.ref(list);
  }
  layOut(place, heights);
  expect(scrollTo).toHaveBeenLastCalledWith({ y, animated: false });
});

test('whoever has scrolled is left where he is', () => {
  const place = opened();
  // A scroll after keep gives up the kept place, so the shrunken row no longer moves the list.
  place.onScroll(scrolled(500));
  layOut(place, { a: 370, b: 80, c: 80 });
  expect(scrollTo).not.toHaveBeenCalled();
});

test('the list does not hear of rows that are out of sight', () => {
  // Rows out of sight report a size of 0 by 0. Passing that on would make the list believe that
  // its rows had collapsed.
  expect(layOut(opened(), { a: 0, b: 0 }, 0)).not.toHaveBeenCalled();
  expect(scrollTo).not.toHaveBeenCalled();
});
