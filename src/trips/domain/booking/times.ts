const timeOf = (text?: string | null): number => (text ? Date.parse(text) : Number.NaN);

/** As sorting wants it. A text that cannot be read is neither earlier nor later than any other. */
export const compareTimes = (one?: string | null, other?: string | null): number =>
  timeOf(one) - timeOf(other) || 0;

/** A new list, the earliest first. */
export const sortByTime = <Item>(items: readonly Item[], time: (item: Item) => string | undefined): Item[] =>
  [...items].sort((one, other) => compareTimes(time(one), time(other)));
