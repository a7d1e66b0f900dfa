import { describeFailure } from '../../common/safeLog';

/** Reports an event to the host's page analytics. Never throws. */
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
