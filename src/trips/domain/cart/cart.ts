import { currentPersonKey } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import type { MaybeTransactionId } from '../records/confirmationTrip';
import { getDataFromSessionStorage, saveInSessionStorage } from '../state/tripsStorage';
import { CartItemType } from '../vocabulary/additionalServices';
import { type CartItem, isSameItem, isValidItem, withItem } from './cartItems';

/** Items that the traveller has chosen to buy after the booking, by transaction id. Kept until the app is closed. */
export type Cart = Record<string, CartItem[]>;

type Kind = string | null | undefined;
type CartResult = 'Added' | 'Invalid cart item';

/** Each person has a separate cart, so that travellers who share a booking see only their own items. */
const keyOf = (person = currentPersonKey()) => `Cart ${person}`;

/** A failed cart operation is logged, and must not break the screen. */
function attempt<Result>(name: string, run: () => Result): Result | undefined {
  try {
    return run();
  } catch (error) {
    logFailure(`Error in ${name}`, error);
    return undefined;
  }
}

const read = (person?: string): Cart => JSON.parse(getDataFromSessionStorage<string>(keyOf(person)) || '{}');
const save = (cart: Cart, person?: string) => saveInSessionStorage(keyOf(person), JSON.stringify(cart));

export const getCart = (): Cart | undefined => attempt('getCart', () => read());

function change(id: string | number, next: (items: CartItem[]) => CartItem[], person?: string): void {
  const cart = read(person);
  save({ ...cart, [id]: next(cart[id] ?? []) }, person);
}

/** Adds the kind to an item, because screens pass items without one. */
const ofKind = (kind: string, item: CartItem): CartItem => ({ ...item, type: item.type ?? kind });

export const getCartItems = (id?: MaybeTransactionId, kind: Kind = CartItemType.DEFAULT): CartItem[] =>
  (id &&
    attempt('getCartItems', () =>
      (read()[id] ?? []).filter(({ type }) => kind === CartItemType.DEFAULT || type === kind),
    )) ||
  [];

export const isInCart = (id?: MaybeTransactionId, kind?: Kind, item?: CartItem | null): boolean =>
  Boolean(id && kind && isValidItem(kind, item)) &&
  getCartItems(id).some((other) => isSameItem(kind!, ofKind(kind!, item!), other));

export function addItemToCart(
  id?: MaybeTransactionId,
  kind?: Kind,
  item?: CartItem | null,
): CartResult | undefined {
  if (!id || !kind) return undefined;
  if (!isValidItem(kind, item)) return 'Invalid cart item';
  return attempt('addItemToCart', () => {
    change(id, (items) => withItem(items, kind, ofKind(kind, item)));
    return 'Added';
  });
}

/**
 * Adds items that each name their kind. The first batch is not checked. Later, one invalid item rejects the whole
 * batch.
 */
export function addMultipleItemsToCart(
  id?: MaybeTransactionId,
  batch: CartItem[] = [],
): CartResult | undefined {
  if (!id) return undefined;
  return attempt('addMultipleItemsToCart', () => {
    const hasList = Boolean(read()[id]);
    if (hasList && !batch.every((item) => isValidItem(item?.type, item))) return 'Invalid cart item';
    change(id, (items) =>
      hasList ? batch.reduce((list, item) => withItem(list, item.type, item), items) : batch,
    );
    return 'Added';
  });
}

/** After a purchase, `person` is the buyer, because another person may have signed in by then. */
export function removeItemFromCart(
  id?: MaybeTransactionId,
  kind?: Kind,
  item?: CartItem | null,
  person?: string,
): CartResult | undefined {
  if (!id || !kind) return undefined;
  if (!isValidItem(kind, item)) return 'Invalid cart item';
  return attempt('removeItemFromCart', () =>
    change(id, (items) => items.filter((other) => !isSameItem(kind, ofKind(kind, item), other)), person),
  ) as undefined;
}

export function removeAllItemsOfTypeFromCart(id?: MaybeTransactionId, kind?: Kind, person?: string): void {
  if (id && kind)
    attempt('removeAllItemsOfTypeFromCart', () =>
      change(id, (items) => items.filter(({ type }) => type !== kind), person),
    );
}

export function removeItemsForSegmentFromCart(id?: MaybeTransactionId, kind?: Kind, segment?: number): void {
  if (id && kind)
    attempt('removeItemsForSegmentFromCart', () =>
      change(id, (items) => items.filter((item) => item.type !== kind || item.segment !== segment)),
    );
}

/** Empties the cart of a booking. Only tests call this function. */
export function clearCartForATransaction(id?: MaybeTransactionId): void {
  if (!id) return;
  attempt('clearCartForATransaction', () => {
    const { [id]: bought, ...rest } = read();
    if (bought) save(rest);
  });
}
