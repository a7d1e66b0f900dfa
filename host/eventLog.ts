/** One thing that the app told its host. */
export type HostEvent = { id: number; time: number; to: string; values: unknown[] };

declare global {
  /** All that the app told its host since the page opened; browser journeys read it too. */
  var HOST_EVENTS: HostEvent[];
}

/** A function of the host that notes its calls, then does what it is for. */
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
