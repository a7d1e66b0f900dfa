import { countDepartures } from '../../../common/person';
import type { FlightThunk } from '../../store';
import type { AirPayment } from '../../store/payment';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { bookingLife, sendOnce } from '../bookingLife';
import { presentContract } from '../contractNames';
import { takeTypedEmail } from './attempt';
import { type CheckoutFields, type MethodCode, readCheckout } from './bookRequest';
import { isWayClear } from './callBookingService';
import { isTotalAsShown } from './shownTotal';

/** What the traveller was shown when he opened a wallet or a lender's window: that is what he buys. */
export type NotedPurchase = {
  contract: string;
  /** Tells whether it is still the same person's. */
  departures: number;
  method: MethodCode;
  fields: CheckoutFields;
  /** The checkout as it stood, without cards. */
  checkout: AirPayment;
};

/** Notes what is bought from here on, before a wallet or a lender opens. */
export const notePurchase =
  (method: MethodCode): FlightThunk<Promise<NotedPurchase>> =>
  async (dispatch, getState) => {
    // The time at the lender's must not count as idle.
    dispatch(updateUserTouchTime());
    const state = getState();
    const { airPayment } = state;
    const noted = {
      contract: presentContract(state),
      departures: countDepartures(),
      method,
      fields: await readCheckout(state),
      checkout: { ...airPayment, paymentMethods: { ...airPayment.paymentMethods, cardInfo: null } },
    };
    bookingLife(getState).noted = noted;
    return noted;
  };

/** The wallet or the lender has not paid, and nobody waits for him any more. */
export const forgetPurchase = (): FlightThunk => (_dispatch, getState) => {
  const life = bookingLife(getState);
  life.noted = null;
  life.walletOpenedAt = 0;
};

/** As long as a phone needs at most until its wallet covers the button. */
const OPENING_MS = 1000;

/**
 * Call it on the press that opens a wallet or a lender. It gives what is to be paid there, or nothing when nothing may
 * open: the press was the second one of a double press, the total has changed, or the flight may be booked already.
 */
export const openPurchase =
  (method: MethodCode): FlightThunk<Promise<NotedPurchase | null | undefined>> =>
  async (dispatch, getState) => {
    const life = bookingLife(getState);
    if (Date.now() - life.walletOpenedAt < OPENING_MS) return null;
    return sendOnce(getState, async () => {
      if (!(await dispatch(isTotalAsShown())) || !(await dispatch(isWayClear()))) return null;
      dispatch(takeTypedEmail(selectPaymentMethods(getState()).billingInfo?.email));
      const noted = await dispatch(notePurchase(method));
      life.walletOpenedAt = Date.now();
      return noted;
    });
  };
