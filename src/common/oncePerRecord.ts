/** Makes something of a record when it is first asked for, and then gives the same one back for that record. */
export function oncePerRecord<Source extends object, Made>(make: (source: Source) => Made) {
  const made = new WeakMap<Source, Made>();
  return (source: Source): Made => {
    if (!made.has(source)) made.set(source, make(source));
    return made.get(source)!;
  };
}
