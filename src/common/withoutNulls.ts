/**
 * A service writes null for what it leaves out. Read through this, an answer has no such field, so that a default stands
 * in for it as for any absent one. What holds no null stays the same object.
 */
export function withoutNulls<Answer>(answer: Answer): Answer;
export function withoutNulls(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return answer;
  if (Array.isArray(answer)) {
    const items = answer.map((item: unknown) => withoutNulls(item));
    return items.some((item, index) => item !== answer[index]) ? items : answer;
  }
  // Answers have tens of thousands of fields: one plain loop over them, and no call for a text or a number.
  const record = answer as Record<string, unknown>;
  const kept: Record<string, unknown> = {};
  let isSame = true;
  for (const name in record) {
    const value = record[name];
    const read = typeof value === 'object' ? withoutNulls(value) : value;
    if (read !== null) kept[name] = read;
    if (read === null || read !== value) isSame = false;
  }
  return isSame ? answer : kept;
}
