import { wholeNumber } from '../../common/wholeNumber';
import { airStorage } from '../config/airStorage';
import type { FlightState, FlightThunk } from '../store';
import { listingActionTypes } from '../store/listing/listingActionTypes';
import { selectListingPromoCode, selectSearchId } from '../store/listing/listingSelectors';

/** Where the session keeps the search that somebody has set a fare alert for. */
export const SIGNED_UP_FOR = '_isNewsletterSignUpFor';

export const presentSearch = (state: FlightState): number =>
  wholeNumber(selectSearchId(state)) || wholeNumber(state.airPayment.payment.sid);

/** Whether the visitor has a fare alert for this search, and the newsletter with it. */
export const applyNewsLetterSignUp = (isSignedUp: boolean) => ({
  type: listingActionTypes.UPDATE_NEWSLETTERSIGNUP,
  payload: { isNewsletterSignUp: isSignedUp, isFareAlertSignUp: isSignedUp },
});

/** Remembers a sign-up for as long as its search is on show. The answer may have come after that. */
export const markSignedUp =
  (sid: number, marks: { isDealsSignUp?: boolean; isFareAlertSignUp?: boolean } = {}): FlightThunk =>
  (dispatch, getState) => {
    // Who has an alert keeps it when the newsletter follows.
    if (presentSearch(getState()) !== sid || selectListingPromoCode(getState()).isFareAlertSignUp) return;
    if (marks.isFareAlertSignUp) void airStorage.saveInSessionStorage(SIGNED_UP_FOR, sid);
    const payload = { isNewsletterSignUp: true, ...marks };
    dispatch({ type: listingActionTypes.UPDATE_NEWSLETTERSIGNUP, payload });
  };

/** The results of a search are there: a fare alert counts on, if it was set for the same one. */
export const recallSignUp =
  (sid: unknown): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const signedUpFor = await airStorage.getDataFromSessionStorage(SIGNED_UP_FOR);
    dispatch(applyNewsLetterSignUp(signedUpFor != null && String(signedUpFor) === String(sid)));
  };
