type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

// `earlier` is always a copy made here, so it can be written to.
function mergeInto(earlier: unknown, later: unknown): unknown {
  if (later === undefined) return earlier;
  if (Array.isArray(later)) {
    const merged: unknown[] = Array.isArray(earlier) ? earlier : [];
    for (let at = 0; at < later.length; at++) merged[at] = mergeInto(merged[at], later[at]);
    return merged;
  }
  if (isRecord(later)) {
    const merged: Fields = isRecord(earlier) ? earlier : {};
    for (const key of Object.keys(later)) merged[key] = mergeInto(merged[key], later[key]);
    return merged;
  }
  return later;
}

/**
 * A new record made of several, later over earlier. Lists merge by position, null replaces, an absent value does
 * not. Nothing in the result is shared with the given records.
 */
export function deepMerge<Result extends object>(...layers: (object | undefined)[]): Result {
  return layers.reduce<unknown>(mergeInto, {}) as Result;
}
