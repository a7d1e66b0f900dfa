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

/** A failed purchase may answer with something else than a list, or with nothing in the place of an add-on. */
export const soldOf = (sold: unknown): readonly SoldAddOn[] =>
  Array.isArray(sold) ? sold.filter(Boolean) : [];

export const codeOf = ({ Type }: SoldAddOn): number =>
  Number(AdditionalServiceType[Type as keyof typeof AdditionalServiceType]);

/** The codes of the add-ons that the answer names as bought. */
export const boughtCodes = (sold: unknown): number[] =>
  soldOf(sold)
    .filter(({ Purchased }) => Purchased)
    .map(codeOf);

/** Takes the add-ons that were bought out of the cart and tells how many they were. */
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

/** Bags and seats leave the cart with any answer, a refusal too. */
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

/** Seats that were chosen since it was paid stay. */
export function removePaidSeatsFromCart(paid: TripsState): void {
  for (const [select, set] of seatLists)
    dispatchTrips(set({ selectedSeats: seatsWithout(select(tripsState()), select(paid)) }));
}

/**
 * The extras leave it whatever came of them, unless nobody has looked at their purchase. One that was chosen since it was
 * paid stays.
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
