/** Later than this the confirmation of a purchase has come, or never will. */
const LONGEST_MS = 2 * 60 * 60_000;

/** Whether a purchase without an answer may still be made. The clock may have been set back meanwhile. */
export const mayStillRun = (sentAt: number): boolean => Math.abs(Date.now() - sentAt) < LONGEST_MS;
