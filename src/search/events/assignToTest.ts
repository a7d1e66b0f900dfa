import { askVariation } from '../../common/askExperiment';
import { pause } from '../../common/pause';

const START_UP_MS = 2000;

/** Asks the experiment SDK once and tells it what was assigned. No answer gives nothing. */
export async function qxAssignToTest(test: string, fallback?: string): Promise<string | undefined> {
  const sdk = globalThis.Ombrix;
  if (!sdk?.assignToTest || !sdk.logEvent) return undefined;
  const variation = await askVariation(test, fallback, '0');
  if (variation !== undefined) sdk.logEvent(`assigned_${test}_${variation}`);
  return variation;
}

/** As `qxAssignToTest`, but gives an SDK that is not ready yet a moment first. */
export async function assignToTest(test: string, fallback?: string): Promise<string | undefined> {
  if (!globalThis.Ombrix?.isInitialized?.()) await pause(START_UP_MS);
  return qxAssignToTest(test, fallback);
}
