/** Caches the result of a function per record, for as long as the record exists. */
export function oncePerRecord<Source extends object, Made>(make: (source: Source) => Made) {
  const made = new WeakMap<Source, Made>();
  return (source: Source): Made => {
    if (!made.has(source)) made.set(source, make(source));
    return made.get(source)!;
  };
}
