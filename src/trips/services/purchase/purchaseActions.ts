import { named } from '../../../common/records/named';
import type { TripsUser } from '../../shell/user/userActions';
import type { Awaited, PaidGood } from './paidGoods';
import type { PaymentDoubt } from './paymentDoubts';
import type { CartPurchaseRequest, CartPurchaseResults } from './purchaseRecords';

export const PurchaseActionTypes = named(
  'PURCHASE_FROM_CART',
  'PURCHASE_FROM_CART_REQUEST',
  'PURCHASE_FROM_CART_SUCCESS',
  'PURCHASE_FROM_CART_FAILED',
  'PAYMENT_IN_DOUBT',
  'PAYMENT_DOUBT_DROPPED',
  'GOODS_PAID',
  'PAID_GOODS_SHOWN',
  'BUYER_LEFT',
  'PURCHASE_REFUSED',
);

export type PurchaseCallback = (results: CartPurchaseResults) => void;
/** Called right before each purchase is sent, and again with the response to that purchase only. */
export type PurchaseStep = (kind: keyof CartPurchaseResults, answer?: CartPurchaseResults) => void;

export const purchaseFromCart = (
  payload: CartPurchaseRequest,
  callback?: PurchaseCallback,
  onStep?: PurchaseStep,
) => ({
  type: PurchaseActionTypes.PURCHASE_FROM_CART,
  payload: { payload, callback, onStep },
});

export type PurchaseRefusal = { guid?: string; text: string };
/** Stores the message about what was refused in a booking's last purchase. An empty text removes the message. */
export const purchaseRefused = (payload: PurchaseRefusal) => ({
  type: PurchaseActionTypes.PURCHASE_REFUSED,
  payload,
});

/** Records that a purchase was sent, or that its response was lost. */
export const paymentInDoubt = (payload: PaymentDoubt) => ({
  type: PurchaseActionTypes.PAYMENT_IN_DOUBT,
  payload,
});
/**
 * Removes the doubt about goods, because the traveller wants to pay for them again or their purchase has been settled.
 */
export const dropPaymentDoubt = (payload: Pick<PaymentDoubt, 'guid' | 'goods'>) => ({
  type: PurchaseActionTypes.PAYMENT_DOUBT_DROPPED,
  payload,
});
export const goodsPaid = (payload: readonly PaidGood[]) => ({
  type: PurchaseActionTypes.GOODS_PAID,
  payload,
});
/** Records that one of the booking's lists now shows the goods. */
export const paidGoodsShown = (payload: { goods: readonly PaidGood[]; list: keyof Awaited }) => ({
  type: PurchaseActionTypes.PAID_GOODS_SHOWN,
  payload,
});
/** Reports that the session ended before the buyer could read the result of a purchase for this booking. */
export const buyerLeft = (payload: { guid?: string; buyer?: TripsUser }) => ({
  type: PurchaseActionTypes.BUYER_LEFT,
  payload,
});
