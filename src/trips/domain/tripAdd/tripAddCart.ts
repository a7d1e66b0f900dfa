import { getCartItems } from '../cart/cart';
import type { CartItem } from '../cart/cartItems';
import type { MaybeTransactionId } from '../records/confirmationTrip';
import type { TripAddBundle } from '../records/tripAddProducts';
import { CartItemType } from '../vocabulary/additionalServices';
import { getTripAddCategoryDetails, getTripAddLineItem } from './tripAddOffer';

export const getTripAddItemsFromCartList = (id?: MaybeTransactionId): CartItem[] =>
  getCartItems(id, CartItemType.TRIP_ADD_EXTRAS);

/** Whether all products lie in the cart, which makes them cheaper. One product alone is no bundle. */
export function checkIfTripAddBundleSelected(id?: MaybeTransactionId, offer?: TripAddBundle | null): boolean {
  const products = offer?.Products?.length ?? 0;
  return products > 1 && getTripAddItemsFromCartList(id).length === products;
}

type TripAddCartLine = CartItem & { isTripAddBundle?: true; displayTitle?: string; Price?: number };

/** The extras as the cart shows them: a line for each, or one for the bundle. */
export function getTripAddExtrasCartList(
  id?: MaybeTransactionId,
  offer?: TripAddBundle | null,
): TripAddCartLine[] {
  if (checkIfTripAddBundleSelected(id, offer))
    return [
      {
        type: CartItemType.TRIP_ADD_EXTRAS,
        cartItemType: CartItemType.TRIP_ADD_EXTRAS,
        isTripAddBundle: true,
        displayTitle: getTripAddLineItem(offer?.Products),
        Price: offer?.TotalBundlePrice,
      },
    ];
  return getTripAddItemsFromCartList(id).map((item) => {
    const product = getTripAddCategoryDetails(offer, item.tripAddCategory);
    return {
      ...item,
      displayTitle: product.ProductName,
      Price: product.Pricing?.Total || product.TotalPrice,
    };
  });
}
