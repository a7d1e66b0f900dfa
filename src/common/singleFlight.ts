/** While one call runs, further calls do nothing and answer undefined. */
export function singleFlight<Arguments extends unknown[], Result>(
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
