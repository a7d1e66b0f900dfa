/**
 * Remembers the answers of a request by key. Calls made while one runs share it; a failure is forgotten, so the next
 * call asks again.
 */
export function memoizeRequest<Arguments extends unknown[], Answer>(
  request: (...values: Arguments) => Promise<Answer>,
  keyOf: (...values: Arguments) => string = (...values) => JSON.stringify(values),
) {
  const answers = new Map<string, Promise<Answer>>();

  function ask(...values: Arguments): Promise<Answer> {
    const key = keyOf(...values);
    const known = answers.get(key);
    if (known) return known;
    const answer = request(...values);
    answers.set(key, answer);
    answer.catch(() => {
      if (answers.get(key) === answer) answers.delete(key);
    });
    return answer;
  }

  return Object.assign(ask, { clear: () => answers.clear() });
}
