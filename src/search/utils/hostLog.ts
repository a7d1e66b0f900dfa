import { describeFailure } from '../../common/safeLog';

/** Notes a step in the host's service log. Never throws. */
export function logToHost(Category: string, Action: string, Values?: unknown): void {
  try {
    globalThis.AnalyticsServiceLogEvent?.({ Category, Action, Values });
  } catch {
    // What was noted goes on without its note.
  }
}

/** Notes a failure that the traveller does not notice. */
export const reportFailure = (Category: string, Action: string, error: unknown): void =>
  logToHost(Category, Action, describeFailure(error));
