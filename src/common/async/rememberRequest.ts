/**
 * Remembers what a request is about, such as the search or the contract that the store contains now. The returned
 * function returns false once that has changed, so that a late response can be ignored.
 *
 * ```ts
 * const isStillAsked = rememberRequest(() => [selectSearchId(getState())]);
 * const answer = await fetchBags();
 * if (!isStillAsked()) return;
 * ```
 */
export function rememberRequest(keyNow: () => readonly unknown[]): () => boolean {
  const oldKey = [...keyNow()];
  return () => {
    const current = keyNow();
    return current.length === oldKey.length && oldKey.every((part, index) => Object.is(part, current[index]));
  };
}
