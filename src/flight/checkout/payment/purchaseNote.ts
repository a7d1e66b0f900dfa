import type { FlightThunk } from '../../store';
import type { AirPayment } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { bookingLife, presentContract } from '../bookingLife';
import { type CheckoutFields, type MethodCode, readCheckout } from './bookRequest';

/** What the traveller was shown when he opened a wallet or a lender's window: that is what he buys. */
export type NotedPurchase = {
  contract: string;
  method: MethodCode;
  fields: CheckoutFields;
  /** The checkout as it stood, without cards. */
  checkout: AirPayment;
};

/** Call it on the press that opens a wallet or a lender, before anything opens. */
export const notePurchase =
  (method: MethodCode): FlightThunk<Promise<NotedPurchase>> =>
  async (dispatch, getState) => {
    // The time at the lender's must not count as idle.
    dispatch(updateUserTouchTime());
    const state = getState();
    const { airPayment } = state;
    const noted = {
      contract: presentContract(state),
      method,
      fields: await readCheckout(state),
      checkout: {
        ...airPayment,
        addLoadingClass: false,
        paymentMethods: { ...airPayment.paymentMethods, cardInfo: null },
      },
    };
    bookingLife(getState).noted = noted;
    return noted;
  };

/** What the last opened wallet or lender will charge, while its page is still open or has just answered. */
export const forgetPurchase = (): FlightThunk => (_dispatch, getState) => {
  const life = bookingLife(getState);
  life.noted = null;
  life.walletOpenedAt = 0;
};

/** As long as a phone needs at most until its wallet covers the button. */
const OPENING_MS = 1000;

/** Whether the press may open a wallet: the second one of a double press finds it on its way. */
export const mayOpenWallet = (): FlightThunk<boolean> => (_dispatch, getState) => {
  const life = bookingLife(getState);
  if (Date.now() - life.walletOpenedAt < OPENING_MS) return false;
  life.walletOpenedAt = Date.now();
  return true;
};

/** A lender's return loads a bare fare; after a refusal the traveller finds his checkout as he left it. */
export const restorePurchase = (): FlightThunk => (dispatch, getState) => {
  const life = bookingLife(getState);
  const { noted } = life;
  life.noted = null;
  if (noted?.method !== 'paybright' || noted.contract !== presentContract(getState())) return;
  dispatch({ type: T.UPDATE_PAYMENT, payload: noted.checkout });
};
