/** Between two questions for the status of a booking. */
export const ASK_AGAIN_MS = 2000;

/** After this time without an outcome the traveller may go, and learns where the outcome will be told. */
export const LONG_WAIT_MS = 3 * 60_000;

/** The time to read what the wait says, before another card is asked for or something is offered. */
export const READING_MS = 5000;
