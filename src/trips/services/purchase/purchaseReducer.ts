import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { isSameGuid } from '../frame/bookingInFront';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { updateLossesBefore } from './boughtInRecord';
import type { Awaited, PaidGood } from './paidGoods';
import { hasAsMany, isAmong, type PaymentDoubt } from './paymentDoubts';
import { type PurchaseRefusal, PurchaseActionTypes as types } from './purchaseActions';

export type PurchaseState = {
  /** Responses to all purchases of the last press on "pay". */
  purchaseResult?: Partial<
    Record<'baggageResponse' | 'ancillaryResponse' | 'seatBookResponse' | 'tripAddResponse', unknown>
  >;
  purchaseLoader: boolean;
  purchaseError?: string;
  /** Payments whose result is not known. Kept when another traveller signs in, because they belong to the bookings. */
  doubts: readonly PaymentDoubt[];
  /** What was paid for, and which of the booking's lists already show it. */
  paid: readonly PaidGood[];
  /**
   * Messages about refused items, as shown to the buyer. Kept until the buyer closes them, signs out, or makes another
   * purchase for the same booking.
   */
  refusals: readonly PurchaseRefusal[];
};

type Outcome = Omit<PurchaseState, 'doubts' | 'paid' | 'refusals'>;

const outcome = (changes: Partial<Outcome>): Outcome => ({
  purchaseResult: undefined,
  purchaseLoader: false,
  purchaseError: undefined,
  ...changes,
});

const withoutGoods = (
  doubts: readonly PaymentDoubt[],
  { guid, goods }: Pick<PaymentDoubt, 'guid' | 'goods'>,
  isSettled = isAmong,
) =>
  doubts.flatMap((doubt) => {
    if (!isSameGuid(doubt.guid, guid)) return [doubt];
    const left = doubt.goods.filter((name) => !isSettled(goods, name));
    return left.length ? [{ ...doubt, goods: left }] : [];
  });

export const PurchaseReducer = createTripsReducer<PurchaseState>(
  { ...commonInitialState, ...outcome({}), doubts: [], paid: [], refusals: [] },
  {
    [types.PURCHASE_FROM_CART_REQUEST]: () => outcome({ purchaseLoader: true }),
    [types.PURCHASE_FROM_CART_SUCCESS]: (purchaseResult) => outcome({ purchaseResult }),
    [types.PURCHASE_FROM_CART_FAILED]: ({ error }) => outcome({ purchaseError: error }),
    [types.PURCHASE_REFUSED]: (refusal: PurchaseRefusal, { refusals }) => ({
      refusals: [
        ...refusals.filter(({ guid }) => !isSameGuid(guid, refusal.guid)),
        ...(refusal.text ? [refusal] : []),
      ],
    }),
    [types.PAYMENT_IN_DOUBT]: (doubt: PaymentDoubt, { doubts }) => ({
      doubts: [...withoutGoods(doubts, doubt), doubt],
    }),
    [types.PAYMENT_DOUBT_DROPPED]: (certain: PaymentDoubt, { doubts }) => ({
      doubts: withoutGoods(doubts, certain),
    }),
    [types.GOODS_PAID]: (goods: readonly PaidGood[], { paid, doubts }) => ({
      // The purchase of these goods is no longer in doubt. A traveller who has one bag may still have paid for a second
      // one.
      doubts: goods.reduce(
        (left, { guid, name }) => withoutGoods(left, { guid, goods: [name] }, hasAsMany),
        doubts,
      ),
      paid: [
        ...paid.filter(
          ({ guid, name }) =>
            !goods.some((good) => isAmong([good.name], name) && isSameGuid(good.guid, guid)),
        ),
        ...goods,
      ],
    }),
    [ConfirmationActionTypes.UPDATE_CONFIRMATION_TRIP]: ({ confirmationTrip }, { paid }) => ({
      paid: paid.map((good) => updateLossesBefore(good, confirmationTrip)),
    }),
    [types.PAID_GOODS_SHOWN]: (
      { goods, list }: { goods: readonly PaidGood[]; list: keyof Awaited },
      { paid },
    ) => ({
      paid: paid.map((good) =>
        goods.includes(good) ? { ...good, shownIn: [...(good.shownIn ?? []), list] } : good,
      ),
    }),
  },
);
