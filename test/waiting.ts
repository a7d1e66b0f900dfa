import { act } from 'react';

/**
 * Stops the clock. From then on, time only passes while a test waits (`pause`, `until`, `waitFor`, `findBy…`), so that
 * whatever the app does a second later happens immediately on any machine. Call this function in `beforeAll` for pages
 * with animations and timers, because timers that one test leaves running end in the next test.
 */
export const stopClock = () =>
  void jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] });

const advanceTime = async (time: number) => {
  if ('clock' in setTimeout) await jest.advanceTimersByTimeAsync(time);
  else await new Promise((done) => setTimeout(done, time));
};

/** Waits long enough for cookies, headers, a response that is already available, and the frame that renders it. */
export async function settled(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await new Promise(setImmediate);
  await advanceTime(1000 / 60);
}

/**
 * Lets running work continue for the given number of milliseconds and then settle, so that a slow machine gets as far
 * as a fast one. If a test can see what it waits for, use `until` instead.
 */
export const pause = (time = 0): Promise<void> =>
  act(async () => {
    await advanceTime(time);
    await settled();
  });

/** Waits until the condition is true, however slow the machine is. Updates are rendered in the meantime. */
export async function until(isTrue: () => boolean): Promise<void> {
  for (let round = 0; !isTrue(); round++) {
    if (round > 1000) throw new Error(`The condition was never met: ${isTrue}`);
    await act(() => advanceTime(10));
  }
}
