/**
 * Amounts are kept unrounded, with floating-point remainders. The functions below round them to cents only at the end,
 * when an amount is shown or sent.
 */

const DECIMAL_DIGITS = 12;

/** Rounds to whole cents, halves up. 10.075 gives 1008, although its floating-point value is slightly lower. */
export const toCents = (amount: number): number =>
  Math.round(Number((amount * 100).toPrecision(DECIMAL_DIGITS))) + 0;

/** Returns an amount such as 120.5, for the booking request, PayPal and PayBright. */
export const toAmount = (amount: number): number => toCents(amount) / 100;

/** Returns a text such as "120.50", for cards and Apple Pay. */
export const toAmountText = (amount: number): string => toAmount(amount).toFixed(2);

/** Converts an amount to another currency, unrounded. Returns the amount unchanged if the ratio is unusable. */
export const convert = (amount: number, ratio: number | string | null | undefined): number => {
  const factor = Number(ratio);
  return factor > 0 ? amount * factor : amount;
};

/** Rounds an amount paid by points to three decimals. */
export const toPointsAmount = (amount: number): number =>
  Math.round(Number((amount * 1000).toPrecision(DECIMAL_DIGITS))) / 1000 + 0;

export { isPayable } from '../../../common/money/isPayable';

export function sumOf<Item>(
  items: Iterable<Item> | null | undefined,
  amountOf: (item: Item) => number,
): number {
  let total = 0;
  for (const item of items ?? []) total += amountOf(item);
  return total;
}
