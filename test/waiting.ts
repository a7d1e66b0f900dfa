import { act } from 'react';

/**
 * From here on the clock stands, and moves only while a test waits (`pause`, `until`, `waitFor`, `findBy…`): what the app
 * does a second later comes at once, on any machine. For `beforeAll`, where pages have animations and timers: what one
 * test leaves running ends in the next.
 */
export const stopClock = () =>
  void jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] });

const goOn = async (time: number) => {
  if ('clock' in setTimeout) await jest.advanceTimersByTimeAsync(time);
  else await new Promise((done) => setTimeout(done, time));
};

/** Long enough for what waits for cookies, headers, an answer that is there and the frame that draws it. */
export async function settled(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await new Promise(setImmediate);
  await goOn(1000 / 60);
}

/**
 * Lets what was begun go on for so many milliseconds, and until it has settled: a slow machine gets as far as a fast one.
 * Where a test can see what it waits for, it waits `until` that.
 */
export const pause = (time = 0): Promise<void> =>
  act(async () => {
    await goOn(time);
    await settled();
  });

/** Until it is so, however slow the machine. What comes meanwhile is drawn. */
export async function until(isTrue: () => boolean): Promise<void> {
  for (let round = 0; !isTrue(); round++) {
    if (round > 1000) throw new Error(`It never came to that: ${isTrue}`);
    await act(() => goOn(10));
  }
}
