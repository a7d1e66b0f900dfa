import { REQUEST_TIMEOUT_MS } from './http/createHttpClient';

/** Absolute, since the phone's clock may have been set back in the meantime. */
const timeSince = (sentAt: number): number => Math.abs(Date.now() - sentAt);

/** True while the response to a purchase may still arrive. After that, the outcome of the purchase is in doubt. */
export const mayBeAnswered = (sentAt: number): boolean => timeSince(sentAt) < 2 * REQUEST_TIMEOUT_MS;

const PAY_AGAIN_AFTER_MS = 10 * 60_000;

/**
 * Returns the time in ms until the traveller may pay for the same item again. Partners need that long to list a
 * purchase.
 */
export const payAgainDelay = (sentAt: number): number => Math.max(0, PAY_AGAIN_AFTER_MS - timeSince(sentAt));

/** Time after which the confirmation of a purchase has arrived or never will. */
const LONGEST_MS = 2 * 60 * 60_000;

/** True if a purchase without a response may still be completed. */
export const mayStillRun = (sentAt: number): boolean => timeSince(sentAt) < LONGEST_MS;
