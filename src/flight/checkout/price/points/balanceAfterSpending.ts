import { ruleOf, type Wallet, wholePoints } from '../../../fare/redeemablePoints';
import type { PriceDetails } from '../../../store/payment/priceDetails';
import type { PointConsumption, RedeemedPoints } from '../../../store/redemptionPoints';
import { supportPackages } from './payableWithPoints';

// A "consumption" records what points pay for: one entry per product, and the balance that is left.

type Consumption = PointConsumption | null | undefined;
export type PointsAction = 'ADD' | 'REMOVE';

const entriesOf = (consumed: Consumption) => consumed?.ClientRedeemPoints ?? [];
const sumOfPoints = (entries: RedeemedPoints[]) => entries.reduce((total, { Points }) => total + Points, 0);

const freshConsumption = (wallet: Wallet): PointConsumption => ({
  BalancePoints: wallet?.availablePoints ?? 0,
  ClientRedeemPoints: [],
});

/** Returns what the balance can pay of an amount, or null without points or a rate. */
function spend(wallet: Wallet, balance: number, ProductType: string, amount: number): RedeemedPoints | null {
  const rule = ruleOf(wallet, ProductType);
  if (balance <= 0 || !rule || !(rule.pointsValue > 0)) return null;
  const Amount = Math.min(balance / rule.pointsValue, amount);
  return { ProductType, Amount, Points: Amount * rule.pointsValue, PartnerGuid: rule.partnerGuid };
}

export function UpdateListItem(list: RedeemedPoints[] | null, entry: RedeemedPoints): RedeemedPoints[] {
  const { ProductType, Amount, Points, PartnerGuid } = entry;
  if (!list?.some((one) => one.ProductType === ProductType)) return [...(list ?? []), entry];
  return list.map((one) => (one.ProductType === ProductType ? { ...one, Amount, Points, PartnerGuid } : one));
}

/**
 * Returns the consumption after paying for a product, or null if nothing can be paid. Points already spent on the
 * product are returned first.
 */
function pay(
  wallet: Wallet,
  consumed: PointConsumption,
  product: string,
  amount: number,
): PointConsumption | null {
  const balance = wholePoints(returnPoints(consumed, [product]).BalancePoints);
  const entry = spend(wallet, balance, product, amount);
  return (
    entry && {
      ...consumed,
      BalancePoints: balance - entry.Points,
      ClientRedeemPoints: UpdateListItem(entriesOf(consumed), entry),
    }
  );
}

type Redeem = [productType: string, wallet: Wallet, consumed: Consumption, amount: number];

/**
 * "POINTS" returns what would be spent. "ADD" and "REMOVE" return the consumption afterwards. Returns null if nothing
 * can be paid. If the member cannot redeem points, or without a product or an amount, every action returns the
 * consumption unchanged.
 */
export function redeemPointDataV2(
  action: 'POINTS',
  ...rest: Redeem
): RedeemedPoints | PointConsumption | null;
export function redeemPointDataV2(action: PointsAction, ...rest: Redeem): PointConsumption | null;
export function redeemPointDataV2(
  action: PointsAction | 'POINTS',
  ...[productType, wallet, consumed, amount]: Redeem
): RedeemedPoints | PointConsumption | null {
  const isUsed = consumed && (consumed.BalancePoints !== 0 || entriesOf(consumed).length > 0);
  const base = isUsed ? consumed : freshConsumption(wallet);
  if (!wallet?.isEligibleForRedeem || !(amount > 0) || !productType) return base;

  const balance = wholePoints(base.BalancePoints);
  const list = entriesOf(base);
  if (action === 'POINTS') return spend(wallet, balance, productType, amount);
  if (action === 'ADD') return pay(wallet, base, productType, amount);
  if (productType === 'ALL')
    return { BalancePoints: wholePoints(wallet.availablePoints), ClientRedeemPoints: [] };
  const removed = list.find(({ ProductType }) => ProductType === productType);
  if (!removed) return base;
  return {
    BalancePoints: balance + removed.Points,
    ClientRedeemPoints: list.filter(({ ProductType }) => ProductType !== productType),
  };
}

/**
 * Returns the consumption with an entry for each product that the price shows as redeemed, as long as points are left.
 */
export function multiProductRedeemPointData(
  wallet: Wallet,
  consumed: Consumption,
  prices: Pick<PriceDetails, 'irPrice'> | null | undefined,
): PointConsumption {
  const base = consumed ?? freshConsumption(wallet);
  if (!wallet?.isEligibleForRedeem) return base;
  const redeemed = Object.entries(prices?.irPrice.redeemAmount ?? {}).filter(([, amount]) => amount > 0);
  return redeemed.reduce((before, [product, amount]) => pay(wallet, before, product, amount) ?? before, base);
}

/** Removes products from the consumption, and returns their points to the balance. */
export function returnPoints(consumed: PointConsumption, products: readonly string[]): PointConsumption {
  const isReturned = ({ ProductType }: RedeemedPoints) => products.includes(ProductType);
  const list = entriesOf(consumed);
  return {
    BalancePoints: consumed.BalancePoints + sumOfPoints(list.filter(isReturned)),
    ClientRedeemPoints: list.filter((entry) => !isReturned(entry)),
  };
}

/** Limits the amount that points pay for each of the given products. Points above the limit return to the balance. */
export function lowerPoints(consumed: PointConsumption, limits: Record<string, number>): PointConsumption {
  const list = entriesOf(consumed).flatMap((entry) => {
    const Amount = Math.min(entry.Amount, limits[entry.ProductType] ?? entry.Amount);
    return Amount > 0 ? { ...entry, Amount, Points: (entry.Points * Amount) / entry.Amount } : [];
  });
  const returned = sumOfPoints(entriesOf(consumed)) - sumOfPoints(list);
  return { BalancePoints: consumed.BalancePoints + returned, ClientRedeemPoints: list };
}

/**
 * If `productType` is a support package, puts the points of both packages back into the balance, because only one of
 * them can be bought.
 */
export function removeSupportPackagePoints<Value extends Consumption>(
  consumed: Value,
  productType: string,
): Value | PointConsumption {
  if (!consumed || !supportPackages.includes(productType)) return consumed;
  return returnPoints({ ...consumed, BalancePoints: wholePoints(consumed.BalancePoints) }, supportPackages);
}

/**
 * Returns the points available for add-ons: the balance plus the points that already pay for add-ons, but not those
 * that pay for the flight.
 */
export function getTotalAvilablePointWithAncillary(
  wallet: Wallet,
  consumed: Consumption,
): { totalPoints: number; totalAmount: number } {
  const rate = ruleOf(wallet, 'AirAncillary')?.pointsValue;
  if (!rate) return { totalPoints: 0, totalAmount: 0 };
  const list = entriesOf(consumed);
  const start = list.length ? consumed?.BalancePoints : wallet?.availablePoints;
  const totalPoints =
    (start ?? 0) + sumOfPoints(list.filter(({ ProductType }) => ProductType.includes('AirAncillary_')));
  return { totalPoints, totalAmount: totalPoints / rate };
}
