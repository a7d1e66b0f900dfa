/** Adds amounts of money without the tiny remainders that binary fractions leave, as in 0.1 + 0.2. */
export function sumAmounts(...amounts: number[]): number {
  const sum = amounts.reduce((total, amount) => total + amount, 0);
  // The 0 turns a rounded -0 into 0, which would else be shown with a minus.
  return Number(sum.toFixed(8)) + 0;
}
