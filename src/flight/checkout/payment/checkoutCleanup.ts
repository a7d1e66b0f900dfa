import { saveInLocalStorage, saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightThunk } from '../../store';
import { initialState as noWait } from '../../store/bookingMidScreen';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { setBookError } from '../bookError';
import { currentContractName } from '../contractNames';
import { lostExtrasState } from '../extras/lostExtrasState';
import type { CheckoutPage } from '../pageType';
import { addOnKeys, openFareKeys } from '../price/choiceKeys';
import { saveBoughtExtras } from '../travellers/FormerExtras';
import { updateCardInfo } from './methodActions';
import { purchaseState } from './purchaseState';

/** Actions that reset the questions, offers and messages of an earlier booking attempt. */
const resetActions = [
  T.UPDATE_MIDSCREEN_DATA,
  T.UPDATE_CHANGE_PRICE_DATA,
  T.UPDATE_PAYMENT_DETAILS,
  // Protection that was added while an attempt was running belongs to that attempt only.
  T.UPDATE_INSURANCE_SELECTION,
];

/**
 * Closes the last question of the wait page. If the traveller accepted a new price or a similar booking, the same
 * attempt continues.
 */
export const closeQuestion = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
  dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: 'NONE' });
};

export const forgetAttempt = (): FlightThunk => (dispatch) => {
  dispatch(setBookError(null));
  dispatch(closeQuestion());
  for (const type of resetActions) dispatch({ type, payload: noWait });
};

/**
 * Removes an approval that was used, since each is valid for one attempt. PayPal approves before the book button is
 * pressed, so its approval is kept in the store.
 */
export const dropSpentApproval = (): FlightThunk => (dispatch, getState) => {
  const { purchase } = purchaseState(getState);
  if (purchase) purchase.bookWithApproval = undefined;
  if (selectPaymentMethods(getState()).paypalInfo) dispatch({ type: T.UPDATE_PAYPALINFO, payload: null });
};

/**
 * Clears the security code of a refused card, which must be typed again for each attempt. The rest stays in the form,
 * so that the number can be corrected.
 */
export const clearSecurityCode = (): FlightThunk => (dispatch, getState) => {
  const cards = selectPaymentMethods(getState()).cardInfo;
  if (cards) dispatch(updateCardInfo(cards.map((card) => ({ ...card, cvvNumber: '' }))));
};

/** Clears the declined card, so that the next card pays for the open fare and not for an earlier booking. */
export const forgetDeclinedCard = () => ({
  type: T.UPDATE_BOOKING_CCD_STATUS,
  payload: { BookingNumber: 0, BookingGUID: null, IsCcd: false },
});

/** Clears the questions, messages and lost extras of an earlier booking once another fare is chosen. */
export const forgetEarlierBooking =
  (page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    dispatch(forgetAttempt());
    // A fare that replaces a sold-out one lists the extras that were lost with it.
    if (page !== 'recommendedpayment') lostExtrasState(getState).soldOutExtras = { names: [], code: null };
  };

const keyOf = (addOn: string, contract: string) => `selected_${addOn}_${contract}`;

/** Saves what was chosen for the open fare, for a traveller who returns to it by its address. */
export const saveFareChoices = (): FlightThunk => (dispatch, getState) => {
  const { locatorkey, isFromListing } = selectPayment(getState());
  // The session may still hold the choices of the previous fare.
  if (!locatorkey || isFromListing) return;
  const contract = currentContractName(getState());
  for (const addOn of openFareKeys)
    void saveInSessionStorage(keyOf(addOn, contract), sessionValues.read(addOn));
  dispatch(saveBoughtExtras());
};

/**
 * Saves the add-ons of the open fare for a later return, and loads those saved for the next one. No fare is booked with
 * another fare's add-ons.
 */
export const swapAddOns =
  (contract: string): FlightThunk =>
  (dispatch, getState) => {
    dispatch(saveFareChoices());
    // After an app restart no fare is open, and the session already holds the add-ons of this one.
    if (!selectPayment(getState()).locatorkey) return;
    for (const addOn of openFareKeys) {
      void saveInSessionStorage(addOn, sessionValues.read(keyOf(addOn, contract)));
      sessionValues.remove(keyOf(addOn, contract));
    }
  };

/**
 * Clears the extras of the open fare. Seats and bags are stored by fare, so they reappear when the traveller returns to
 * it.
 */
export const forgetAddOns = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_OPTIONALSERVICES, payload: null });
  for (const key of openFareKeys) void saveInSessionStorage(key, null);
};

/**
 * Clears what the next checkout must not take over. Keep this data while a declined card still has to be replaced,
 * because its page shows what is charged.
 */
export async function clearCheckoutStorage(): Promise<void> {
  await Promise.all([
    ...Object.values(addOnKeys).map((key) => saveInSessionStorage(key, null)),
    saveInLocalStorage('payment_deeplink', null),
  ]);
}
