type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/**
 * For what came as JSON: a field that is undefined is absent. A list of fares is long, and a comparison that knows every
 * kind of object takes its time.
 */
export function isSameData(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (!isRecord(one) || !isRecord(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  let more = 0;
  for (const name in one) {
    const value = one[name];
    if (value !== other[name] && !isSameData(value, other[name])) return false;
    if (value !== undefined) more++;
  }
  for (const name in other) if (other[name] !== undefined) more--;
  return more === 0;
}

/**
 * What came as JSON, with the earlier record in each place where it says the same: what shows only that is not drawn
 * again.
 */
export function keepSameData<Data>(before: unknown, after: Data): Data;
export function keepSameData(before: unknown, after: unknown): unknown {
  if (isSameData(before, after)) return before;
  if (!isRecord(before) || !isRecord(after)) return after;
  if (Array.isArray(after)) return after.map((entry, place) => keepSameData(before[place], entry));
  const kept: Fields = {};
  for (const name in after) kept[name] = keepSameData(before[name], after[name]);
  return kept;
}
