/** Pause between two status requests for a booking, in ms. */
export const ASK_AGAIN_MS = 2000;

/**
 * Time without an outcome after which the traveller may leave, in ms. The wait page then says where the outcome will be
 * sent.
 */
export const LONG_WAIT_MS = 3 * 60_000;

/** Time to read the wait page's message before another card is requested or an offer is made, in ms. */
export const READING_MS = 5000;
