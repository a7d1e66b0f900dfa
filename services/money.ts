/** Rounds an amount to whole cents. */
export const cents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/**
 * Adds whole cents, so that rounding errors of fractions do not pile up: 0.1 and 0.2 become 30,
 * then 0.3.
 */
export const sum = (amounts: Iterable<number>) => {
  let total = 0;
  for (const amount of amounts) total += Math.round(amount * 100);
  return total / 100;
};

export const sumOf = <Item>(items: readonly Item[], amount: (item: Item) => number) => sum(items.map(amount));
