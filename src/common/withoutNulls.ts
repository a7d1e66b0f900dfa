/**
 * A service writes null for what it leaves out. Read through this, an answer has no such field, so that a default stands
 * in for it as for any absent one. A number in one of the fields named as texts becomes its text. What needs no change
 * stays the same object.
 */
export function withoutNulls<Answer>(answer: Answer, texts?: readonly string[]): Answer;
export function withoutNulls(answer: unknown, texts: readonly string[] = []): unknown {
  if (typeof answer !== 'object' || answer === null) return answer;
  if (Array.isArray(answer)) {
    const items = answer.map((item: unknown) => withoutNulls(item, texts));
    return items.some((item, index) => item !== answer[index]) ? items : answer;
  }
  // Answers have tens of thousands of fields: one plain loop over them, and no call for a text or a truth value.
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
