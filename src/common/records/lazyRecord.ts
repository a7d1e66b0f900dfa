type Makers<Entries> = { readonly [Name in keyof Entries]: () => Entries[Name] };

/** Creates a record whose entries are created on first read. They can be replaced at any time. */
export function lazyRecord<Entries extends object>(make: Makers<Entries>): Entries {
  const record = {} as Entries;
  for (const name of Object.keys(make) as (keyof Entries)[]) {
    const defineValue = (value: unknown) =>
      Object.defineProperty(record, name, { value, configurable: true, enumerable: true, writable: true });
    Object.defineProperty(record, name, {
      configurable: true,
      enumerable: true,
      get: () => defineValue(make[name]())[name],
      set: defineValue,
    });
  }
  return record;
}
