import { getCartItems } from '../cart/cart';
import type { CartItem } from '../cart/cartItems';
import type { MaybeTransactionId } from '../records/confirmationTrip';
import type { TripAddBundle } from '../records/tripAddProducts';
import { CartItemType } from '../vocabulary/additionalServices';
import { getTripAddCategoryDetails, getTripAddLineItem } from './tripAddOffer';

export const getTripAddItemsFromCartList = (id?: MaybeTransactionId): CartItem[] =>
  getCartItems(id, CartItemType.TRIP_ADD_EXTRAS);

/** True if all products of the offer are in the cart, which makes them cheaper. A single product is not a bundle. */
export function checkIfTripAddBundleSelected(id?: MaybeTransactionId, offer?: TripAddBundle | null): boolean {
  const products = offer?.Products?.length ?? 0;
  return products > 1 && getTripAddItemsFromCartList(id).length === products;
}

type TripAddCartLine = CartItem & { isTripAddBundle?: true; displayTitle?: string; Price?: number };

/** Returns the cart's lines for the extras: one line per extra, or a single line for the whole bundle. */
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
