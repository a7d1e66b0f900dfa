/** One call from the app to its host. */
export type HostEvent = { id: number; time: number; to: string; values: unknown[] };

declare global {
  /** All calls from the app to its host since the page was opened. Journeys read them too. */
  var HOST_EVENTS: HostEvent[];
}

/** Returns a host function that logs each call before it runs `act`. */
export function noted<Values extends unknown[], Result = void>(
  to: string,
  act?: (...values: Values) => Result,
): (...values: Values) => Result {
  return (...values) => {
    const events = globalThis.HOST_EVENTS;
    events.push({ id: events.length, time: Date.now(), to, values });
    return act?.(...values) as Result;
  };
}
