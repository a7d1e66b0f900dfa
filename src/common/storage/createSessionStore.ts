/**
 * Creates a store for values that last as long as the process. They are stored as JSON, so that readers never share an
 * object.
 */
export function createSessionStore() {
  const texts = new Map<string, string>();

  return {
    has: (key: string): boolean => texts.has(key),
    read<Value = unknown>(key?: string | null): Value | null {
      const text = key ? texts.get(key) : undefined;
      return text === undefined ? null : JSON.parse(text);
    },
    save(key: string | null | undefined, value: unknown): void {
      if (!key) return;
      let text: string | undefined;
      try {
        text = JSON.stringify(value);
      } catch {
        return; // A value that cannot be converted to JSON does not replace the previous one.
      }
      if (text === undefined) texts.delete(key);
      else texts.set(key, text);
    },
    remove(key: string): void {
      texts.delete(key);
    },
    /** Returns the matching keys with their values, so that `save` can restore them later. */
    readAll: (matches: (key: string) => boolean): [key: string, value: unknown][] =>
      [...texts].filter(([key]) => matches(key)).map(([key, text]) => [key, JSON.parse(text)]),
    removeAll(matches: (key: string) => boolean): void {
      for (const key of [...texts.keys()].filter(matches)) texts.delete(key);
    },
  };
}
