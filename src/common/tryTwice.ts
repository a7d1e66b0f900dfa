/** Asks once more when the first call fails. A call that its caller has ended stays ended. */
export async function tryTwice<Answer>(ask: () => Promise<Answer>, signal?: AbortSignal): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if (signal?.aborted) throw error;
    return ask();
  }
}
