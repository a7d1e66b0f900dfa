/*
 * Tells a component whether an item is in the cart and keeps that answer up to date.
 */
import { isInCart } from '../../domain/cart/cart';
import type { CartItem } from '../../domain/cart/cartItems';
import { getCartUpdatedSelector } from '../../domain/state/tripsSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

/** Also renders the component again whenever the cart changes. */
export function useInCart(tid: string | number | null | undefined, kind: string, item: CartItem): boolean {
  // Called just for its subscription, as `isInCart` is a plain read.
  useTripsSelector(getCartUpdatedSelector);
  return isInCart(tid, kind, item);
}
