import { removeItemFromCart } from '../../domain/cart/cart';
import type { CartItem } from '../../domain/cart/cartItems';
import type { MaybeTransactionId } from '../../domain/records/confirmationTrip';
import { seatsWithout } from '../../domain/seats/selectedSeats';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { AdditionalServiceType, CartItemType } from '../../domain/vocabulary/additionalServices';
import { isNotTried } from '../frame/notSent';
import { seatLists } from './cartParts';
import type { SoldAddOn } from './purchaseRecords';

export type SoldAddOns = readonly SoldAddOn[] | null;

/** After a failed purchase, the response may not be a list, or may contain null entries. */
export const readSoldAddOns = (sold: unknown): readonly SoldAddOn[] =>
  Array.isArray(sold) ? sold.filter(Boolean) : [];

export const codeOf = ({ Type }: SoldAddOn): number =>
  Number(AdditionalServiceType[Type as keyof typeof AdditionalServiceType]);

export const boughtCodes = (sold: unknown): number[] =>
  readSoldAddOns(sold)
    .filter(({ Purchased }) => Purchased)
    .map(codeOf);

/** Returns the number of removed add-ons. */
export function removePurchasedAncillariesFromCart(
  transactionId: MaybeTransactionId,
  sold?: SoldAddOns,
  items: readonly CartItem[] = [],
  buyer?: string,
): number {
  const codes = boughtCodes(sold);
  const bought = items.filter(({ id }) => codes.includes(Number(id)));
  for (const item of bought) removeItemFromCart(transactionId, CartItemType.ANCILLARY_ADD_ONS, item, buyer);
  return bought.length;
}

/** Returns whether bags and seats leave the cart. Any response is enough, even a refusal. */
export const leavesCart = (answer: unknown): boolean => Boolean(answer);

export function removePurchasedBaggagesFromCart(
  transactionId: MaybeTransactionId,
  answer: unknown,
  items: readonly CartItem[] = [],
  buyer?: string,
): void {
  if (!leavesCart(answer)) return;
  for (const item of items) removeItemFromCart(transactionId, CartItemType.EXTRA_BAGGAGE, item, buyer);
}

/** Keeps seats that were chosen after the payment. */
export function removePaidSeatsFromCart(paid: TripsState): void {
  for (const [select, set] of seatLists)
    dispatchTrips(set({ selectedSeats: seatsWithout(select(tripsState()), select(paid)) }));
}

/**
 * Removes the paid extras from the cart, even if they were refused, unless no service processed the purchase. Extras
 * added after the payment stay.
 */
export function removePaidExtrasFromCart(
  transactionId: MaybeTransactionId,
  answer: Parameters<typeof isNotTried>[0],
  items: readonly CartItem[],
  buyer?: string,
): void {
  if (isNotTried(answer)) return;
  for (const item of itemsOf(items).extras)
    removeItemFromCart(transactionId, CartItemType.TRIP_ADD_EXTRAS, item, buyer);
}

export const itemsOf = (items: readonly CartItem[]) => ({
  addOns: items.filter(({ type }) => type === CartItemType.ANCILLARY_ADD_ONS),
  bags: items.filter(({ type }) => type === CartItemType.EXTRA_BAGGAGE),
  extras: items.filter(({ type }) => type === CartItemType.TRIP_ADD_EXTRAS),
});
