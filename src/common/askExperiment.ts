import { logFailure } from './safeLog';

/** Maximum time that a screen waits for the experiment SDK, in ms. */
const PATIENCE_MS = 2000;

/** Arguments for the SDK: the test, its default variation, and a mode that only few callers set. */
type Question = [test: string, fallback?: string, mode?: string];

/** Returns the response of an experiment SDK, or undefined if it fails or does not respond in time. */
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

/** Returns the variation that the experiment SDK has assigned, or undefined without an SDK or a response. */
export const askVariation = async (...question: Question): Promise<string | undefined> =>
  (await answerInTime(question[0], () => globalThis.Ombrix?.assignToTest?.(...question)))?.variation;

/** Like `askVariation`, but falls back to the default variation, or to "control" if none is given. */
export const askExperiment = async (...question: Question): Promise<string> =>
  (await askVariation(...question)) ?? question[1] ?? 'control';
