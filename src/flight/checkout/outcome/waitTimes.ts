/** Between two questions for the status of a booking. */
export const ASK_AGAIN_MS = 2000;

/** After this time without an outcome the traveller may go, and learns where he will hear of it. */
export const LONG_WAIT_MS = 3 * 60_000;

/** Leaves him the time to read what the wait says, before he is asked for another card or offered something. */
export const READING_MS = 5000;
