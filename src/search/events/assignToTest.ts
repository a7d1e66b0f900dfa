import { askVariation } from '../../common/askExperiment';
import { pause } from '../../common/async/pause';

const START_UP_MS = 2000;

/**
 * Asks the experiment SDK once for a test's variation and logs the assignment. Resolves to undefined without a
 * response.
 */
export async function qxAssignToTest(test: string, fallback?: string): Promise<string | undefined> {
  const sdk = globalThis.Ombrix;
  if (!sdk?.assignToTest || !sdk.logEvent) return undefined;
  const variation = await askVariation(test, fallback, '0');
  if (variation !== undefined) sdk.logEvent(`assigned_${test}_${variation}`);
  return variation;
}

/** Like `qxAssignToTest`, but first waits a moment if the SDK is not ready yet. */
export async function assignToTest(test: string, fallback?: string): Promise<string | undefined> {
  if (!globalThis.Ombrix?.isInitialized?.()) await pause(START_UP_MS);
  return qxAssignToTest(test, fallback);
}
