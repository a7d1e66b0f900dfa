type Logged = { loggedEvents: string[] };

/** An event that is told once for each booking: its name is kept with those told before. */
export const withEvent = ({ logEvent }: { logEvent: string }, { loggedEvents }: Logged): Partial<Logged> =>
  loggedEvents.includes(logEvent) ? {} : { loggedEvents: [...loggedEvents, logEvent] };
