/** Calls `ask` again if the first call fails, unless the caller has aborted the request. */
export async function tryTwice<Answer>(ask: () => Promise<Answer>, signal?: AbortSignal): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if (signal?.aborted) throw error;
    return ask();
  }
}
