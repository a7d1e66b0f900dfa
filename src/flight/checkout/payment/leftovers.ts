import { saveInLocalStorage, saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightThunk } from '../../store';
import { initialState as noWait } from '../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { tellBookError } from '../bookError';
import { bookingLife } from '../bookingLife';
import { presentContract } from '../contractNames';
import { PROTECTION } from '../extras/missedConnections';
import { SERVICES } from '../extras/optionalServices';
import type { CheckoutPage } from '../pageType';
import { keepBought } from '../travellers/FormerExtras';
import { updateCardInfo } from './methodActions';

// What an attempt to book, a fare or a booking leaves behind, and what of it the next one finds.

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
 * What of a refused card the form still holds when it opens again. Its number may be mended; its code is typed anew for each
 * attempt, as by whoever holds the card.
 */
export const emptyRefusedCard = (): FlightThunk => (dispatch, getState) => {
  const cards = selectPaymentMethods(getState()).cardInfo;
  if (cards) dispatch(updateCardInfo(cards.map((card) => ({ ...card, cvvNumber: '' }))));
};

/** Another fare was chosen: nothing of an earlier booking may decide on this one, nor the card that it was declined. */
export const startAfresh =
  (page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    const declined = { BookingNumber: 0, BookingGUID: null, IsCcd: false };
    dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload: declined });
    dispatch(forgetAttempt());
    // The fare that takes the place of a lost one tells what went with that.
    if (page !== 'recommendedpayment') bookingLife(getState).extrasBefore = { names: [], code: null };
  };

/** With the points that pay for them. */
export const addOns: readonly string[] = [SERVICES, PROTECTION, 'UPDATE_POINT_CONSUMED', 'IR'];

const keyOf = (addOn: string, contract: string) => `selected_${addOn}_${contract}`;

/** Notes what is chosen beside the open fare: it waits for whoever comes back to that by its address. */
export const keepChoice = (): FlightThunk => (dispatch, getState) => {
  const { locatorkey, isFromListing } = selectPayment(getState());
  // What the session holds may still be that of the fare before.
  if (!locatorkey || isFromListing) return;
  const contract = presentContract(getState());
  for (const addOn of addOns) void saveInSessionStorage(keyOf(addOn, contract), sessionValues.read(addOn));
  dispatch(keepBought());
};

/** What was added to a fare is not bought with another one. */
export function findAddOns(contract: string): void {
  for (const addOn of addOns) {
    void saveInSessionStorage(addOn, sessionValues.read(keyOf(addOn, contract)));
    sessionValues.remove(keyOf(addOn, contract));
  }
}

/** What was bought beside a fare goes with it. Seats and bags lie under its name, for whoever comes back to it. */
export const forgetAddOns = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_OPTIONALSERVICES, payload: null });
  for (const key of addOns) void saveInSessionStorage(key, null);
};

/**
 * What the next checkout must not find of this one. A booking whose card is still to be replaced needs it all: its page
 * shows what is charged.
 */
export async function putAwayCheckout(): Promise<void> {
  await Promise.all([
    saveInSessionStorage(SERVICES, null),
    saveInSessionStorage(PROTECTION, null),
    saveInLocalStorage('payment_deeplink', null),
  ]);
}
