/**
 * Caches the responses of a request by key. Concurrent calls share one request. Failures, and responses that `isKept`
 * rejects, are not cached, so the next call sends a new request.
 */
export function memoizeRequest<Arguments extends unknown[], Answer>(
  request: (...values: Arguments) => Promise<Answer>,
  keyOf: (...values: Arguments) => string = (...values) => JSON.stringify(values),
  isKept: (answer: Answer) => boolean = () => true,
) {
  const answers = new Map<string, Promise<Answer>>();

  function ask(...values: Arguments): Promise<Answer> {
    const key = keyOf(...values);
    const known = answers.get(key);
    if (known) return known;
    const answer = request(...values);
    answers.set(key, answer);
    const forget = () => {
      if (answers.get(key) === answer) answers.delete(key);
    };
    answer.then((known) => isKept(known) || forget(), forget);
    return answer;
  }

  return Object.assign(ask, { clear: () => answers.clear() });
}
