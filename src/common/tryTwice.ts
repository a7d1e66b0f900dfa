import { isAxiosError } from 'axios';

/** Asks once more when the first call fails. A call that its caller has ended stays ended. */
export async function tryTwice<Answer>(ask: () => Promise<Answer>, signal?: AbortSignal): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if (signal?.aborted) throw error;
    return ask();
  }
}

/** For what changes a price: only a connection that broke off is reason to ask again. A refusal is an answer. */
export async function tryAgainIfCut<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if (isAxiosError(error) && error.code === 'ERR_NETWORK') return ask();
    throw error;
  }
}
