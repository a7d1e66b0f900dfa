/** @jest-environment jsdom */
import { elasticScroll } from './elasticScroll';
import { pushAccertifyJsData, pushSiftScienceData } from './fraudValidation';

beforeEach(() => {
  document.head.innerHTML = '<script></script>';
});

test('fraud scripts get the latest ids, and a loader is added once', () => {
  pushAccertifyJsData('s1', 't1', 'https://fraud.example');
  pushAccertifyJsData('s2', 't2', 'https://fraud.example');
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

  /** A row of four cards, each 100 wide, that stands at `left` and is dragged by `distance`. */
  function drag(left: number, distance: number): number {
    const row = document.createElement('div');
    row.style.left = `${left}px`;
    Object.defineProperty(row, 'offsetLeft', { get: () => MARGIN + Number.parseFloat(row.style.left) });
    const { remove } = elasticScroll(row, 100, 4);
    const touch = (target: EventTarget, type: string, clientX = 0) =>
      target.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX }] }));
    touch(row, 'touchstart');
    touch(document, 'touchmove', 500);
    touch(document, 'touchmove', 500 + distance);
    touch(row, 'touchend');
    jest.advanceTimersByTime(1000);
    remove();
    return Math.round(Number.parseFloat(row.style.left));
  }

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['a touch without a drag', 0, -3, -3],
    ['to the next card', 0, -30, -100],
    ['to the card before', -100, 30, 0],
    ['exactly one card', 0, -100, -100],
    ['before the first card', 0, 40, 0],
    ['past the last card', -300, -40, -300],
  ])('%s', (_, left, distance, expected) => {
    expect(drag(left, distance)).toBe(expected);
  });
});
