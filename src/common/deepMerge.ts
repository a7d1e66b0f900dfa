import { mergeRecords } from './mergeRecords';

const isPlain = (value: object) => Object.getPrototypeOf(value) === Object.prototype;

function copyOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(copyOf);
  if (typeof value !== 'object' || value === null || !isPlain(value)) return value;
  const copy: Record<string, unknown> = {};
  for (const [key, entry] of Object.entries(value)) if (entry !== undefined) copy[key] = copyOf(entry);
  return copy;
}

/**
 * A new record made of several, later over earlier. Lists merge by position, null replaces, an absent value does
 * not. Nothing in the result is shared with the given records.
 */
export function deepMerge<Result extends object>(...layers: (object | undefined)[]): Result {
  const given = layers.filter(Boolean);
  // The start makes many records of one layer, and the library for more would be a fifth of all that it loads.
  return given.length === 1 ? (copyOf(given[0]) as Result) : (mergeRecords(...given) as Result);
}
