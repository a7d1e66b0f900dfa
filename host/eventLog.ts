/** A logged call from the app to its host, or a complaint of the stand-in services, for which `to` is "services". */
export type HostEvent = { id: number; time: number; to: string; values: unknown[] };

declare global {
  /** Everything logged since the page was opened. Journeys read it too. */
  var HOST_EVENTS: HostEvent[];
}

/** Returns a host function that logs each call before it runs `act`. */
export function logged<Values extends unknown[], Result = void>(
  to: string,
  act?: (...values: Values) => Result,
): (...values: Values) => Result {
  return (...values) => {
    const events = globalThis.HOST_EVENTS;
    events.push({ id: events.length, time: Date.now(), to, values });
    return act?.(...values) as Result;
  };
}
