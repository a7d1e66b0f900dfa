import type { FlightThunk } from '../../store';
import { initialState as noWait } from '../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPaymentMethods, selectTravelers } from '../../store/payment/paymentSelectors';
import { tellBookError } from '../bookError';
import { bookingLife } from '../bookingLife';

/** What an earlier attempt to book was asked, offered and told. */
const leftovers = [
  T.UPDATE_MIDSCREEN_DATA,
  T.UPDATE_CHANGE_PRICE_DATA,
  T.UPDATE_PAYMENT_DETAILS,
  // Protection that was added while an attempt ran was added to that one.
  T.UPDATE_INSURANCE_SELECTION,
];

/** A new attempt must find nothing of the one before it. */
export const forgetAttempt = (): FlightThunk => (dispatch) => {
  dispatch(tellBookError(null));
  dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
  for (const type of leftovers) dispatch({ type, payload: noWait });
};

/** Whoever accepts what he was asked goes on with the same attempt: only the question ends. */
export const answerQuestion = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
  dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: 'NONE' });
};

/** An approval is good for one attempt. That of PayPal, which comes before the press, stands in the store. */
export const dropSpentApproval = (): FlightThunk => (dispatch, getState) => {
  const { purchase } = bookingLife(getState);
  if (purchase) purchase.yes = undefined;
  if (selectPaymentMethods(getState()).paypalInfo) dispatch({ type: T.UPDATE_PAYPALINFO, payload: null });
};

/**
 * An address that was typed on the payment page stands in place of the first traveller's, and goes out alone. Call it
 * with the address that is about to be sent.
 */
export const takeTypedEmail =
  (sent: string | undefined): FlightThunk =>
  (dispatch, getState) => {
    const { typedEmail } = bookingLife(getState);
    const contact = selectTravelers(getState())?.[0];
    if (!sent || !contact || typedEmail?.email !== sent || typedEmail.insteadOf !== contact.Email) return;
    const travelerEmail = { Email: sent, IsDealAlert: contact.IsDealAlert };
    dispatch({ type: T.UPDATE_TRAVELER_EMAIL_ISDEALALERT, payload: { travelerEmail } });
  };
