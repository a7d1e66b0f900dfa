import { isInCart } from '../../domain/cart/cart';
import type { CartItem } from '../../domain/cart/cartItems';
import { getCartUpdatedSelector } from '../../domain/state/tripsSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

/** Whether the item lies in the booking's cart. Every card that asks draws anew when the cart changes. */
export function useInCart(tid: string | number | null | undefined, kind: string, item: CartItem): boolean {
  useTripsSelector(getCartUpdatedSelector);
  return isInCart(tid, kind, item);
}
