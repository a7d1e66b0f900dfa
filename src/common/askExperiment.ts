import { logFailure } from './safeLog';

/** How long a screen may wait for the experiment SDK. */
const PATIENCE_MS = 2000;

/** What the SDK is asked: the test, the variation to fall back on, and a mode that only few callers give. */
type Question = [test: string, fallback?: string, mode?: string];

/** What an experiment SDK answers when asked; nothing after a failure or when it keeps silent. */
export async function answerInTime<Answer>(
  test: string,
  ask: () => Answer | PromiseLike<Answer>,
): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE_MS);
  });
  try {
    return await Promise.race([ask(), silence]);
  } catch (error) {
    logFailure(`Experiment ${test} failed: `, error);
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

/** The variation that the experiment SDK chose; nothing without an SDK or an answer. */
export const askVariation = async (...question: Question): Promise<string | undefined> =>
  (await answerInTime(question[0], () => globalThis.Ombrix?.assignToTest?.(...question)))?.variation;

/** Always answers: where the SDK gives no variation, the default one ("control" unless told) counts. */
export const askExperiment = async (...question: Question): Promise<string> =>
  (await askVariation(...question)) ?? question[1] ?? 'control';
