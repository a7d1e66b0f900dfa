import { wholeNumber } from '../../common/text/wholeNumber';
import { airStorage } from '../config/airStorage';
import type { FlightState, FlightThunk } from '../store';
import { listingActionTypes } from '../store/listing/listingActionTypes';
import { selectListingPromoCode, selectSearchId } from '../store/listing/listingSelectors';

/** Session key of the search that a fare alert was set for. */
export const SIGNED_UP_FOR = '_isNewsletterSignUpFor';

export const currentSearchId = (state: FlightState): number =>
  wholeNumber(selectSearchId(state)) || wholeNumber(state.airPayment.payment.sid);

/** Stores whether the visitor has a fare alert for this search, which includes the newsletter. */
export const applyNewsLetterSignUp = (isSignedUp: boolean) => ({
  type: listingActionTypes.UPDATE_NEWSLETTERSIGNUP,
  payload: { isNewsletterSignUp: isSignedUp, isFareAlertSignUp: isSignedUp },
});

/** Stores a sign-up, unless another search is shown by the time the response arrives. */
export const markSignedUp =
  (sid: number, marks: { isDealsSignUp?: boolean; isFareAlertSignUp?: boolean } = {}): FlightThunk =>
  (dispatch, getState) => {
    // An existing fare alert stays when a newsletter sign-up follows.
    if (currentSearchId(getState()) !== sid || selectListingPromoCode(getState()).isFareAlertSignUp) return;
    if (marks.isFareAlertSignUp) void airStorage.saveInSessionStorage(SIGNED_UP_FOR, sid);
    const payload = { isNewsletterSignUp: true, ...marks };
    dispatch({ type: listingActionTypes.UPDATE_NEWSLETTERSIGNUP, payload });
  };

/** Called when the results of a search are loaded. The fare alert stays only if it was set for the same search. */
export const restoreSignUp =
  (sid: unknown): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const signedUpFor = await airStorage.getDataFromSessionStorage(SIGNED_UP_FOR);
    dispatch(applyNewsLetterSignUp(signedUpFor != null && String(signedUpFor) === String(sid)));
  };
