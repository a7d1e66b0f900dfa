type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/**
 * Compares JSON data deeply. An undefined field equals a missing one. Faster than a general deep comparison, which
 * matters for long lists of fares.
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
 * Returns the new JSON data, but reuses the previous objects wherever they are equal, so that components showing them
 * do not re-render.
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
