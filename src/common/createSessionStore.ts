/** Values that live as long as the process, kept as JSON text so that readers never share a record. */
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
        return; // A value without a JSON form leaves the earlier one in place.
      }
      if (text === undefined) texts.delete(key);
      else texts.set(key, text);
    },
    remove(key: string): void {
      texts.delete(key);
    },
    /** All values under such keys, to be saved again one by one. */
    readAll: (isMeant: (key: string) => boolean): [key: string, value: unknown][] =>
      [...texts].filter(([key]) => isMeant(key)).map(([key, text]) => [key, JSON.parse(text)]),
    removeAll(isMeant: (key: string) => boolean): void {
      for (const key of [...texts.keys()].filter(isMeant)) texts.delete(key);
    },
  };
}
