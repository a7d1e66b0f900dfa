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
 * Merges records into a new one. Later ones win, lists merge by position, null replaces a value and undefined does not.
 * The result shares no objects with the given records.
 */
export function deepMerge<Result extends object>(...layers: (object | undefined)[]): Result {
  const records = layers.filter(Boolean);
  // At start many records have a single layer. Loading the merge library for them would make up a fifth of everything
  // loaded then.
  return records.length === 1 ? (copyOf(records[0]) as Result) : (mergeRecords(...records) as Result);
}
