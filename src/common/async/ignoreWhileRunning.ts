/** Wraps an async function. Calls made while another one is running do nothing and resolve to undefined. */
export function ignoreWhileRunning<Arguments extends unknown[], Result>(
  run: (...values: Arguments) => Promise<Result>,
): (...values: Arguments) => Promise<Result | undefined> {
  let running = false;
  return async (...values) => {
    if (running) return undefined;
    running = true;
    try {
      return await run(...values);
    } finally {
      running = false;
    }
  };
}
