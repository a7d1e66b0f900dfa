type Logged = { loggedEvents: string[] };

/** Adds an event to those already logged for a booking, so that each event is logged only once. */
export const withEvent = ({ logEvent }: { logEvent: string }, { loggedEvents }: Logged): Partial<Logged> =>
  loggedEvents.includes(logEvent) ? {} : { loggedEvents: [...loggedEvents, logEvent] };
