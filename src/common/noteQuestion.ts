/**
 * Notes what a request is about: the search, the contract or the run that the store holds now. The function that it
 * gives says whether the store still holds the same, so that an answer to an earlier question can be dropped.
 *
 *     const isStillAsked = noteQuestion(() => [selectSearchId(getState())]);
 *     const answer = await fetchBags();
 *     if (!isStillAsked()) return;
 */
export function noteQuestion(keyNow: () => readonly unknown[]): () => boolean {
  const asked = [...keyNow()];
  return () => {
    const current = keyNow();
    return current.length === asked.length && asked.every((part, index) => Object.is(part, current[index]));
  };
}
