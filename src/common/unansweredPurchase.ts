import { REQUEST_TIMEOUT_MS } from './createHttpClient';

/** The clock of a phone may have been set back meanwhile. */
const timeSince = (sentAt: number): number => Math.abs(Date.now() - sentAt);

/** Whether the answer to a purchase may still come. When none has by then, there are doubts. */
export const mayBeAnswered = (sentAt: number): boolean => timeSince(sentAt) < 2 * REQUEST_TIMEOUT_MS;

const PAY_AGAIN_AFTER_MS = 10 * 60_000;

/**
 * How long from now until the same may be paid for again, if the customer wants to. Partners need that while to list what was
 * bought.
 */
export const waitToPayAgain = (sentAt: number): number => Math.max(0, PAY_AGAIN_AFTER_MS - timeSince(sentAt));

/** Later than this the confirmation of a purchase has come, or never will. */
const LONGEST_MS = 2 * 60 * 60_000;

/** Whether a purchase without an answer may still be made. */
export const mayStillRun = (sentAt: number): boolean => timeSince(sentAt) < LONGEST_MS;
