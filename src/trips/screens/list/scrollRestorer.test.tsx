import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createScrollRestorer, MeasuredRow, ScrollRestorerContext } from './scrollRestorer';

const scrollTo = jest.fn();
const list = { getScrollResponder: () => ({ scrollTo }) as never };
const scrolled = (y: number) =>
  ({ nativeEvent: { contentOffset: { y }, layoutMeasurement: { height: 600 } } }) as never;

/** `heights` contains the height of each trip by its guid. */
function layOut(
  place: ReturnType<typeof createScrollRestorer>,
  heights: Record<string, number>,
  width = 300,
) {
  const told = jest.fn();
  let y = 0;
  for (const [guid, height] of Object.entries(heights)) {
    const row = { cellKey: guid, index: 0, style: undefined, item: { TransactionGUID: guid } };
    render(
      <ScrollRestorerContext value={place}>
        <MeasuredRow {...row} onLayout={told}>
          <View testID={guid} />
        </MeasuredRow>
      </ScrollRestorerContext>,
    );
    fireEvent(screen.getByTestId(guid), 'layout', { nativeEvent: { layout: { x: 0, y, width, height } } });
    y += height;
  }
  return told;
}

/** Opens the second trip, which is 100 below the top of the screen. */
function opened() {
  const place = createScrollRestorer();
  place.ref(list);
  layOut(place, { a: 400, b: 80, c: 80 });
  place.onScroll(scrolled(300));
  place.keep('b');
  scrollTo.mockClear();
  return place;
}

test.each([
  ['the rows above have shrunk', false, { a: 370, b: 80, c: 80 }, 270],
  ['the list was reloaded', true, { new: 60, a: 400, b: 80, c: 80 }, 360],
  ['the opened trip is gone', true, { a: 400, c: 80 }, 220],
])('the list restores its scroll position when %s', (_, isAnew, heights, y) => {
  const place = opened();
  if (isAnew) {
    place.ref(null);
    expect(place.rows()).toBe(3);
    place.ref(list);
  }
  layOut(place, heights);
  expect(scrollTo).toHaveBeenLastCalledWith({ y, animated: false });
});

test('the list does not move after the traveller has scrolled', () => {
  const place = opened();
  place.onScroll(scrolled(500));
  layOut(place, { a: 370, b: 80, c: 80 });
  expect(scrollTo).not.toHaveBeenCalled();
});

test('layout changes of rows that are not visible do not reach the list or scroll it', () => {
  expect(layOut(opened(), { a: 0, b: 0 }, 0)).not.toHaveBeenCalled();
  expect(scrollTo).not.toHaveBeenCalled();
});
