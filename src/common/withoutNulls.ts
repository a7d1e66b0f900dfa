const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A service writes null for what it leaves out. Read through this, an answer has no such field, so that a default stands
 * in for it as for any absent one. What holds no null stays the same object.
 */
export function withoutNulls<Answer>(answer: Answer): Answer;
export function withoutNulls(answer: unknown): unknown {
  if (Array.isArray(answer)) {
    const items = answer.map((item: unknown) => withoutNulls(item));
    return items.some((item, index) => item !== answer[index]) ? items : answer;
  }
  if (!isRecord(answer)) return answer;
  const fields = Object.entries(answer);
  const kept = fields
    .filter(([, value]) => value !== null)
    .map(([name, value]) => [name, withoutNulls(value)]);
  const isSame =
    kept.length === fields.length && kept.every(([name, value]) => value === answer[name as string]);
  return isSame ? answer : Object.fromEntries(kept);
}
