import { describeFailure } from '../../common/safeLog';

/** Adds an entry to the host's service log. Never throws. */
export function logToHost(Category: string, Action: string, Values?: unknown): void {
  try {
    globalThis.AnalyticsServiceLogEvent?.({ Category, Action, Values });
  } catch {
    // A failed log entry must not stop the caller.
  }
}

/** Logs a failure that the traveller does not notice. */
export const reportFailure = (Category: string, Action: string, error: unknown): void =>
  logToHost(Category, Action, describeFailure(error));
