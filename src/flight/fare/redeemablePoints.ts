import type { RedemptionPoints } from '../store/redemptionPoints';

/** A member's points. Each product family ("Air", "AirAncillary") has its own rate, in points per unit of money. */
export type Wallet = Partial<RedemptionPoints> | null | undefined;

export const wholePoints = (points: unknown) => Math.trunc(Number(points) || 0);
export const ruleOf = (wallet: Wallet, product: string) =>
  wallet?.redemptionRules?.find(({ redemptionType }) => redemptionType === product.split('_')[0]);

/**
 * Returns how much of a fare amount the member's points can pay, and how many points that takes, at most all of them.
 */
export function getRedeemablePoints(
  wallet: Wallet,
  amount: number | null | undefined,
): { savingAmount: number; pointConsumed: number } {
  const points = wholePoints(wallet?.availablePoints);
  const rate = ruleOf(wallet, 'Air')?.pointsValue ?? 0;
  const isPayable = amount === undefined || (amount ?? 0) > 0;
  if (!wallet?.isEligibleForRedeem || points <= 0 || !(rate > 0) || !isPayable) {
    return { savingAmount: 0, pointConsumed: 0 };
  }
  const savingAmount = Math.min(points / rate, amount ?? Number.POSITIVE_INFINITY);
  // The rounding error of a binary fraction must not cost another point.
  const pointConsumed = Math.min(Math.ceil(Number((savingAmount * rate).toPrecision(12))), points);
  return { savingAmount, pointConsumed };
}
