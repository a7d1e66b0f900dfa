/** What is to be left alone in an answer. */
export type Reading = {
  /** Fields whose content goes back to the service: it stays as it came. */
  untouched?: readonly string[];
  /** Records of this answer go back field by field, so that null stays null. Their lists lose their empty entries. */
  keepsNull?: boolean;
  /** Lists that are read by position. An empty entry becomes an empty record, and the others keep their places. */
  byPlace?: readonly string[];
  /** Lists that a service writes as null when they are empty. */
  lists?: readonly string[];
  /** Fields that are texts. A service may write a number there. */
  texts?: readonly string[];
};

/**
 * An answer as the screens read it: a field that is null is absent, as the types say, and a list has no null in it. What
 * holds no null stays the same object.
 */
export function readAnswer<Answer>(answer: Answer, reading: Reading = {}): Answer {
  const { untouched = [], byPlace = [], lists = [], texts = [], keepsNull } = reading;

  function readList(list: unknown[], name: string): unknown[] {
    const isByPlace = byPlace.includes(name);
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
