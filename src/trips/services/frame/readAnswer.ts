/** Exceptions from the cleaning of a response. */
export type Reading = {
  /** Fields that stay exactly as received, because they are sent back to the service. */
  untouched?: readonly string[];
  /**
   * Keeps null in records, because their fields are sent back to the service one by one. Null entries are still removed
   * from lists.
   */
  keepsNull?: boolean;
  /** Lists that are read by index. A null entry becomes an empty record, so that all other entries keep their index. */
  indexedLists?: readonly string[];
  /** Lists for which a service sends null when they are empty. */
  lists?: readonly string[];
  /** Text fields in which a service may send a number. Numbers are converted to strings. */
  texts?: readonly string[];
};

/**
 * Cleans a response for the screens: null fields are removed, as the types expect, and so are null entries in lists.
 * Objects that need no change are returned as they are, not copied.
 */
export function readAnswer<Answer>(answer: Answer, reading: Reading = {}): Answer {
  const { untouched = [], indexedLists = [], lists = [], texts = [], keepsNull } = reading;

  function readList(list: unknown[], name: string): unknown[] {
    const isByPlace = indexedLists.includes(name);
    let isSame = true;
    const read: unknown[] = [];
    for (const entry of list) {
      const one = entry === null && isByPlace ? {} : readValue(entry, '');
      if (one !== entry || one === null) isSame = false;
      if (one !== null) read.push(one);
    }
    return isSame ? list : read;
  }

  function readNull(name: string): [] | null | undefined {
    if (lists.includes(name)) return [];
    return keepsNull ? null : undefined;
  }

  function readRecord(record: Record<string, unknown>): object {
    let changed: Record<string, unknown> | undefined;
    for (const name in record) {
      const value = record[name];
      if (typeof value === 'string' || typeof value === 'boolean') continue;
      const read = value === null ? readNull(name) : readValue(value, name);
      if (read === value || untouched.includes(name)) continue;
      changed ??= { ...record };
      if (read === undefined) delete changed[name];
      else changed[name] = read;
    }
    return changed ?? record;
  }

  function readValue(value: unknown, name: string): unknown {
    if (typeof value === 'number' && texts.includes(name)) return String(value);
    if (typeof value !== 'object' || value === null) return value;
    return Array.isArray(value) ? readList(value, name) : readRecord(value as Record<string, unknown>);
  }

  return readValue(answer, '') as Answer;
}
