/**
 * Returns a service's response without its null fields, at any depth, so that defaults apply to them as they do to
 * missing fields. Numbers in the fields that `texts` names become strings. A value that needs no change is returned as
 * is.
 */
export function withoutNulls<Answer>(answer: Answer, texts?: readonly string[]): Answer;
export function withoutNulls(answer: unknown, texts: readonly string[] = []): unknown {
  if (typeof answer !== 'object' || answer === null) return answer;
  if (Array.isArray(answer)) {
    const items = answer.map((item: unknown) => withoutNulls(item, texts));
    return items.some((item, index) => item !== answer[index]) ? items : answer;
  }
  // Responses can have tens of thousands of fields, hence one plain loop that recurses only for objects.
  const record = answer as Record<string, unknown>;
  const kept: Record<string, unknown> = {};
  let isSame = true;
  for (const name in record) {
    const value = record[name];
    let read = value;
    if (typeof value === 'object') read = withoutNulls(value, texts);
    else if (typeof value === 'number' && texts.includes(name)) read = String(value);
    if (read !== null) kept[name] = read;
    if (read === null || read !== value) isSame = false;
  }
  return isSame ? answer : kept;
}
