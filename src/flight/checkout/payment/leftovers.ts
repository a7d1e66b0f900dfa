import { saveInLocalStorage, saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightThunk } from '../../store';
import { initialState as noWait } from '../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { tellBookError } from '../bookError';
import { presentContract } from '../contractNames';
import { goneExtras } from '../extras/goneExtras';
import type { CheckoutPage } from '../pageType';
import { addOnKeys, openFareKeys } from '../price/choiceKeys';
import { keepBought } from '../travellers/FormerExtras';
import { updateCardInfo } from './methodActions';
import { presentPurchase } from './presentPurchase';

// What is left in store and session after an attempt to book, or with another fare, and what of it has to go.

/** What an earlier attempt to book was asked, offered and told. */
const leftovers = [
  T.UPDATE_MIDSCREEN_DATA,
  T.UPDATE_CHANGE_PRICE_DATA,
  T.UPDATE_PAYMENT_DETAILS,
  // Protection that was added while an attempt ran was added to that one.
  T.UPDATE_INSURANCE_SELECTION,
];

/** Closes what the wait has asked last. Where a new price or a similar booking was accepted, the same attempt goes on. */
export const closeQuestion = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
  dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: 'NONE' });
};

/** A new attempt must find nothing of the one before it. */
export const forgetAttempt = (): FlightThunk => (dispatch) => {
  dispatch(tellBookError(null));
  dispatch(closeQuestion());
  for (const type of leftovers) dispatch({ type, payload: noWait });
};

/** An approval is good for one attempt. That of PayPal, which comes before the press, stands in the store. */
export const dropSpentApproval = (): FlightThunk => (dispatch, getState) => {
  const { purchase } = presentPurchase(getState);
  if (purchase) purchase.bookWithApproval = undefined;
  if (selectPaymentMethods(getState()).paypalInfo) dispatch({ type: T.UPDATE_PAYPALINFO, payload: null });
};

/** The form keeps a refused card, whose number can be corrected. Its security code is typed again for each attempt. */
export const emptyRefusedCard = (): FlightThunk => (dispatch, getState) => {
  const cards = selectPaymentMethods(getState()).cardInfo;
  if (cards) dispatch(updateCardInfo(cards.map((card) => ({ ...card, cvvNumber: '' }))));
};

/** After this, a card pays for the open fare, not for an earlier booking whose card was declined. */
export const forgetDeclinedCard = () => ({
  type: T.UPDATE_BOOKING_CCD_STATUS,
  payload: { BookingNumber: 0, BookingGUID: null, IsCcd: false },
});

/** Another fare was chosen: nothing of an earlier booking counts for it. */
export const forgetEarlierBooking =
  (page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    dispatch(forgetAttempt());
    // The fare that takes the place of a lost one tells what went with that.
    if (page !== 'recommendedpayment') goneExtras(getState).extrasBefore = { names: [], code: null };
  };

const keyOf = (addOn: string, contract: string) => `selected_${addOn}_${contract}`;

/** Keeps what was chosen beside the open fare, for a return to it by its address. */
export const keepChoice = (): FlightThunk => (dispatch, getState) => {
  const { locatorkey, isFromListing } = selectPayment(getState());
  // What the session holds may still be that of the fare before.
  if (!locatorkey || isFromListing) return;
  const contract = presentContract(getState());
  for (const addOn of openFareKeys)
    void saveInSessionStorage(keyOf(addOn, contract), sessionValues.read(addOn));
  dispatch(keepBought());
};

/**
 * What was added to the open fare is not bought with the next one: it is kept for a return, and what was kept for the next
 * one comes back.
 */
export const changeAddOns =
  (contract: string): FlightThunk =>
  (dispatch, getState) => {
    dispatch(keepChoice());
    // After a new start of the app no fare is open, and the session holds what belongs to this one.
    if (!selectPayment(getState()).locatorkey) return;
    for (const addOn of openFareKeys) {
      void saveInSessionStorage(addOn, sessionValues.read(keyOf(addOn, contract)));
      sessionValues.remove(keyOf(addOn, contract));
    }
  };

/**
 * Extras end with their fare. Seats and bags are stored by fare, and are there again when the traveller comes back to
 * it.
 */
export const forgetAddOns = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_OPTIONALSERVICES, payload: null });
  for (const key of openFareKeys) void saveInSessionStorage(key, null);
};

/**
 * What the next checkout must not find of this one. A booking whose card is still to be replaced needs it all: its page
 * shows what is charged.
 */
export async function putAwayCheckout(): Promise<void> {
  await Promise.all([
    ...Object.values(addOnKeys).map((key) => saveInSessionStorage(key, null)),
    saveInLocalStorage('payment_deeplink', null),
  ]);
}
