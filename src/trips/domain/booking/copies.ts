/** One level deep: what lies inside stays shared. For callers who sort or extend what a store holds. */
export const getCopyObject = <Value extends object>(record?: Value | null): Value => ({ ...record }) as Value;

export const getCopyList = <Item>(list?: readonly Item[] | null): Item[] => [...(list ?? [])];

export const getCopyString = (text?: unknown): string | undefined =>
  typeof text === 'string' ? text : undefined;
