/**
 * Amounts are kept unrounded, with the remainders of binary fractions. They are brought to cents here, once and last:
 * when they are shown or sent.
 */

const DECIMAL_DIGITS = 12;

/** Whole cents: the nearest, halves up. 10.075 gives 1008, though the computer holds a little less. */
export const toCents = (amount: number): number =>
  Math.round(Number((amount * 100).toPrecision(DECIMAL_DIGITS))) + 0;

/** 120.5, for the booking, PayPal and PayBright. */
export const toAmount = (amount: number): number => toCents(amount) / 100;

/** "120.50", for cards and Apple Pay. */
export const toAmountText = (amount: number): string => toAmount(amount).toFixed(2);

/** In another currency, not rounded yet. Without a usable ratio the amount stays as it is. */
export const convert = (amount: number, ratio: number | string | null | undefined): number => {
  const factor = Number(ratio);
  return factor > 0 ? amount * factor : amount;
};

/** What points paid has three decimals. */
export const toPointsAmount = (amount: number): number =>
  Math.round(Number((amount * 1000).toPrecision(DECIMAL_DIGITS))) / 1000 + 0;

export { isPayable } from '../../../common/isPayable';

export function sumOf<Item>(
  items: Iterable<Item> | null | undefined,
  amountOf: (item: Item) => number,
): number {
  let total = 0;
  for (const item of items ?? []) total += amountOf(item);
  return total;
}
