import { named } from '../../../common/named';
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
/** Hears of each purchase right before it is sent, and once more with its answer alone. */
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
/** What the last purchase for a booking didn't bring; without a text nothing is left to tell. */
export const purchaseRefused = (payload: PurchaseRefusal) => ({
  type: PurchaseActionTypes.PURCHASE_REFUSED,
  payload,
});

/** A purchase was sent, or its answer got lost. */
export const paymentInDoubt = (payload: PaymentDoubt) => ({
  type: PurchaseActionTypes.PAYMENT_IN_DOUBT,
  payload,
});
/** The traveller wants to pay again for these, or nothing is uncertain about them any more. */
export const dropPaymentDoubt = (payload: Pick<PaymentDoubt, 'guid' | 'goods'>) => ({
  type: PurchaseActionTypes.PAYMENT_DOUBT_DROPPED,
  payload,
});
export const goodsPaid = (payload: readonly PaidGood[]) => ({
  type: PurchaseActionTypes.GOODS_PAID,
  payload,
});
/** One of the booking's lists tells of them by itself. */
export const paidGoodsShown = (payload: { goods: readonly PaidGood[]; list: keyof Awaited }) => ({
  type: PurchaseActionTypes.PAID_GOODS_SHOWN,
  payload,
});
/** The session ended before the buyer of something for this booking could read what came of it. */
export const buyerLeft = (payload: { guid?: string; buyer?: TripsUser }) => ({
  type: PurchaseActionTypes.BUYER_LEFT,
  payload,
});
