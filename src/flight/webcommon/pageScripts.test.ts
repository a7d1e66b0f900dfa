/** @jest-environment jsdom */
import { elasticScroll } from './elasticScroll';
import { pushAccertifyJsData, pushSiftScienceData } from './fraudValidation';

beforeEach(() => {
  // Replaces whatever scripts an earlier test left in the head.
  document.head.innerHTML = '<script></script>';
});

test('fraud detection scripts get the latest ids, and their loader is added only once', () => {
  pushAccertifyJsData('s1', 't1', 'https://fraud.example');
  pushAccertifyJsData('s2', 't2', 'https://fraud.example');
  // The second call replaces the ids in the existing "ci" entry but appends another "run", hence
  // three entries and not four.
  expect(globalThis._cc).toEqual([
    ['ci', { sid: 's2', tid: 't2' }],
    ['run', 'https://fraud.example'],
    ['run', 'https://fraud.example'],
  ]);
  pushSiftScienceData('s1', 'key');
  pushSiftScienceData('s1', 'key');
  expect(globalThis._sift).toHaveLength(8);
  expect(document.querySelectorAll('body > #sftscience')).toHaveLength(1);
});

describe('elasticScroll', () => {
  const MARGIN = 16;

  /** Drags a row of four cards, each 100 px wide, from `left` by `distance`. Returns where the row stops. */
  function drag(left: number, distance: number): number {
    const row = document.createElement('div');
    row.style.left = `${left}px`;
    // jsdom does no layout, so offsetLeft is derived from the style. The margin keeps the two
    // values apart: code that mixes them up lands 16 px off.
    Object.defineProperty(row, 'offsetLeft', { get: () => MARGIN + Number.parseFloat(row.style.left) });
    const { remove } = elasticScroll(row, 100, 4);
    const touch = (target: EventTarget, type: string, clientX = 0) =>
      target.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX }] }));
    touch(row, 'touchstart');
    // The touch starts at 0 and first moves at 500, yet the expected results count only the
    // distance after 500.
    touch(document, 'touchmove', 500);
    touch(document, 'touchmove', 500 + distance);
    touch(row, 'touchend');
    // Gives the movement after the release time to finish on the fake clock.
    jest.advanceTimersByTime(1000);
    remove();
    return Math.round(Number.parseFloat(row.style.left));
  }

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // Four cards of 100 px put the valid resting places at 0, -100, -200 and -300.
  test.each([
    ['only by the dragged distance if that is tiny', 0, -3, -3],
    ['to the next card', 0, -30, -100],
    ['to the previous card', -100, 30, 0],
    ['by exactly one card', 0, -100, -100],
    ['no further than the first card', 0, 40, 0],
    ['no further than the last card', -300, -40, -300],
  ])('dragging the row of cards moves it %s', (_, left, distance, expected) => {
    expect(drag(left, distance)).toBe(expected);
  });
});
