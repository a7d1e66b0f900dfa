import { logFailure } from './safeLog';

/** How long a screen may wait for the experiment SDK. */
const PATIENCE_MS = 2000;

/** What the SDK is asked: the test, the variation to fall back on, and a mode that only few callers give. */
type Question = [test: string, fallback?: string, mode?: string];

/** The variation that the experiment SDK chose; nothing without an SDK, after a failure or when it keeps silent. */
export async function askVariation(...question: Question): Promise<string | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE_MS);
  });
  try {
    const answer = await Promise.race([globalThis.Ombrix?.assignToTest?.(...question), silence]);
    return answer?.variation;
  } catch (error) {
    logFailure(`Experiment ${question[0]} failed: `, error);
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

/** Always answers: where the SDK gives no variation, the default one ("control" unless told) counts. */
export const askExperiment = async (...question: Question): Promise<string> =>
  (await askVariation(...question)) ?? question[1] ?? 'control';
