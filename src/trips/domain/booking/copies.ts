/** Returns a shallow copy, for callers that sort or extend data from a store. Nested values are still shared. */
export const getCopyObject = <Value extends object>(record?: Value | null): Value => ({ ...record }) as Value;

export const getCopyList = <Item>(list?: readonly Item[] | null): Item[] => [...(list ?? [])];

export const getCopyString = (text?: unknown): string | undefined =>
  typeof text === 'string' ? text : undefined;
