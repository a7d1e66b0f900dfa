import { named } from '../../../common/named';
import type { CartPurchaseRequest, CartPurchaseResults } from './purchaseRecords';

export const PurchaseActionTypes = named(
  'PURCHASE_FROM_CART',
  'PURCHASE_FROM_CART_REQUEST',
  'PURCHASE_FROM_CART_SUCCESS',
  'PURCHASE_FROM_CART_FAILED',
);

export type PurchaseCallback = (results: CartPurchaseResults) => void;

export const purchaseFromCart = (payload: CartPurchaseRequest, callback?: PurchaseCallback) => ({
  type: PurchaseActionTypes.PURCHASE_FROM_CART,
  payload: { payload, callback },
});
