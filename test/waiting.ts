import { act } from 'react';

/** Long enough for what waits for cookies, headers, an answer that is there and the frame that draws it. */
export async function settled(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await new Promise(setImmediate);
  await new Promise(requestAnimationFrame);
}

/**
 * Lets what was begun go on for so many milliseconds, and until it has settled: a slow machine gets as far as a fast one.
 * Where a test can see what it waits for, it waits `until` that.
 */
export const pause = (time = 0): Promise<void> =>
  act(async () => {
    await new Promise((done) => setTimeout(done, time));
    await settled();
  });

export async function until(isTrue: () => boolean): Promise<void> {
  for (let round = 0; !isTrue(); round++) {
    if (round > 1000) throw new Error('It never came to that');
    await new Promise((done) => setTimeout(done, 5));
  }
}
