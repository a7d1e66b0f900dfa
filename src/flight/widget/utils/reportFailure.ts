import { describeFailure } from '../../../common/safeLog';

/** Tells the host's service log of a failure that the traveller does not notice. */
export function reportFailure(Category: string, Action: string, error: unknown): void {
  globalThis.AnalyticsServiceLogEvent?.({ Category, Action, Values: describeFailure(error) });
}
