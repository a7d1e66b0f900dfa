import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Slider } from './Slider';
import { shareOf, thumbAt, valueAt, withValue } from './sliderValues';

const prices = { min: 99, max: 1204, step: 10 };

test.each([
  [0, 99],
  [0.5, 649],
  [1, 1204],
  [-0.2, 99],
  [1.3, 1204],
])('position %d on the slider gives the matching value within the range', (share, value) => {
  expect(valueAt(share, prices)).toBe(value);
});

test('a slider whose range has only one value puts its thumb at the start', () =>
  expect(shareOf(5, { min: 5, max: 5, step: 1 })).toBe(0));

test('the thumbs of a slider can meet but not pass, and can be separated in either direction', () => {
  expect(withValue([20, 60], 0, 80)).toEqual([60, 60]);
  expect(thumbAt(0.4, [0.6, 0.6])).toBe(0);
  expect(thumbAt(0.8, [0.6, 0.6])).toBe(1);
});

const changed = jest.fn();
const completed = jest.fn();

function Price({ start }: { start: number[] }) {
  const [values, setValues] = useState(start);
  return (
    <Slider
      min={0}
      max={100}
      values={values}
      labels={['Lowest price', 'Highest price'].slice(-start.length)}
      formatSpokenValue={(value) => `$${value}`}
      onChange={(next) => {
        changed(next);
        setValues(next);
      }}
      onComplete={completed}
      testID="price"
    />
  );
}

/**
 * Drags a finger that goes down at `at`. Each move is relative to that point. The slider is 224 wide, with its ends at
 * 12 and 212.
 */
function drag(at: number, ...moves: [dx: number, dy: number][]): void {
  const track = screen.getByTestId('price');
  fireEvent(track, 'layout', { nativeEvent: { layout: { width: 224 } } });
  let time = 1;
  let last = at;
  const touch = (dx: number, dy: number) => {
    const place = { startPageX: at, startPageY: 0, startTimeStamp: 1, touchActive: true };
    const before = { previousPageX: last, previousPageY: 0, previousTimeStamp: 0 };
    const now = { currentPageX: at + dx, currentPageY: dy, currentTimeStamp: ++time };
    last = at + dx;
    return {
      nativeEvent: { locationX: at, touches: [{}], timestamp: time },
      touchHistory: {
        touchBank: [{ ...place, ...before, ...now }],
        numberActiveTouches: 1,
        indexOfSingleActiveTouch: 0,
        mostRecentTimeStamp: time,
      },
    };
  };
  fireEvent(track, 'responderGrant', touch(0, 0));
  for (const [dx, dy] of moves) fireEvent(track, 'responderMove', touch(dx, dy));
  fireEvent(track, 'responderRelease', touch(...(moves.at(-1) ?? ([0, 0] as const))));
}

beforeEach(() => jest.clearAllMocks());

test("a slider's thumb follows the finger to the end, and the value is reported once on release", () => {
  render(<Price start={[0, 100]} />);
  drag(14, [20, 0], [40, 0]);
  expect(changed.mock.calls).toEqual([[[10, 100]], [[20, 100]]]);
  expect(completed.mock.calls).toEqual([[[20, 100]]]);
  drag(52, [-300, 0]);
  expect(completed).toHaveBeenLastCalledWith([0, 100]);
});

test("a tap on the track moves the slider's nearest thumb, and scrolling the page moves none", () => {
  render(<Price start={[0, 100]} />);
  drag(162);
  expect(completed.mock.calls).toEqual([[[0, 75]]]);
  drag(14);
  drag(14, [1, 40]);
  expect(completed).toHaveBeenCalledTimes(1);
});

test("a screen reader gets the slider's value, unit and range, and can change it in useful steps", () => {
  render(<Price start={[40]} />);
  const thumb = screen.getByLabelText('Highest price, $0 – $100');
  expect(thumb).toHaveAccessibilityValue({ min: 0, max: 100, now: 40, text: '$40' });
  fireEvent(thumb, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(completed.mock.calls).toEqual([[[45]]]);
});
