import once from 'lodash/once';
import { isAnotherPerson, isOwn, type Person, personLeft, rememberPerson } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { readPresentSession } from '../../common/signIn/presentSession';
import { updateMyBookings } from '../../home/findBooking/memberBookings';
import { storedBilling } from '../checkout/billing';
import {
  closeAfterBookingPages,
  currentQuery,
  isAfterBooking,
  isAtBooking,
  isInCheckout,
  returnToTravellers,
} from '../checkout/checkoutRoutes';
import { contractName } from '../checkout/contractNames';
import { clearAlbum } from '../checkout/outcome/pictures/album';
import { leaveBooking } from '../checkout/payment/findRunningBooking';
import { paymentForm } from '../checkout/payment/paymentForm';
import { purchaseState } from '../checkout/payment/purchaseState';
import { applyRewardPoints, nonSingUserStatus } from '../checkout/price/points/offerKinds';
import { offerPoints } from '../checkout/price/points/pointsOffered';
import { removeFormerMembersCode } from '../checkout/price/promo/formerMembersCode';
import { codeOwners } from '../checkout/price/promo/tryPromoCode';
import { keptBookings, keptPurchases } from '../checkout/sentContracts';
import { cancelTravelerSaves, travellersOwners } from '../checkout/travellers/passengerRequests';
import { airHistory } from '../config/airHistory';
import { updateUserLogin, updateUserLogout } from '../config/settingsBridge';
import { setSignInPurpose } from '../signIn/signInPurpose';
import type { FlightThunk } from '../store';
import { selectIsSignedIn, selectUser } from '../store/session';
import { removeFromLocalStorage } from '../webcommon/helpers/browserStorage';
import { PAGE_SESSION } from '../webcommon/login/sessionOperations';
import { clearPersonalValues, forgetChoice } from './forgetChoice';
import { forgetLastRoute, lastVisit } from './lastRoute';

const quietly = (change: Promise<unknown>) =>
  void change.catch((error) => logFailure('Failed to update the checkout after a change of user', error));

/**
 * Takes the checkout back to the passenger step for the next traveller, without the choices and data of the previous
 * one.
 */
const resetCheckout =
  (isBack: () => boolean): FlightThunk =>
  (dispatch, getState) => {
    // The same member signed in again before the response to the booking arrived.
    if (isBack() && (isAtBooking() || isAfterBooking())) return;
    purchaseState(getState).purchase = null;
    if (isAtBooking()) dispatch(leaveBooking());
    closeAfterBookingPages();
    clearAlbum();
    returnToTravellers();
    quietly(dispatch(forgetChoice(isBack)));
    dispatch(applyRewardPoints(false));
    dispatch(nonSingUserStatus(true));
    void dispatch(removeFormerMembersCode());
    if (selectIsSignedIn(getState()) && isInCheckout()) quietly(dispatch(offerPoints()));
  };

/**
 * Removes a traveller's data after a sign-out, or when someone else signs in. The store resets its own personal values,
 * and this function removes everything outside of them. A booking that was already sent continues, but the next
 * traveller cannot see its pages. If it is refused, its checkout passes to the next traveller, too.
 */
export const forgetPerson =
  (currentPerson: Person | null, isBack: () => boolean): FlightThunk =>
  (dispatch, getState) => {
    const user = selectUser(getState());
    // A sign-in or sign-out in Trips is not reported to this store.
    if (user && !currentPerson) dispatch(updateUserLogout());
    if (user && currentPerson && isAnotherPerson(currentPerson, user)) {
      globalThis.pguid = undefined;
      dispatch(updateUserLogin({ ...currentPerson }));
    }
    dispatch(personLeft());
    dispatch(updateMyBookings(null, null, null, false, false));
    clearPersonalValues();
    storedBilling.forget();
    forgetLastRoute();
    removeFromLocalStorage(PAGE_SESSION);
    cancelTravelerSaves(getState);
    Object.assign(globalThis, {
      sessionToken: undefined,
      selectedCardIndex: undefined,
      ORIGINAL_UNICODE_NAME: undefined,
      lastPromoCodeApplied: undefined,
    });
    setSignInPurpose();
    if (!selectIsSignedIn(getState())) globalThis.pguid = undefined;

    const form = paymentForm(getState);
    form.typedEmail = null;
    form.cardsRequestKey = '';
    const { runningAttempt, purchase } = purchaseState(getState);
    const follow = once(() => {
      stop();
      dispatch(resetCheckout(isBack));
    });
    // A fare other than the one being booked belongs to the next traveller, whose choices for it must stay.
    // `isAtBooking` is checked as well, because after an app restart the purchase is unknown while a new price is
    // accepted on the wait page.
    const isAtOtherFare = () => {
      const { locatorkey, cid } = currentQuery();
      return Boolean(locatorkey) && !isAtBooking() && contractName(locatorkey, cid) !== purchase?.contract;
    };
    const stop = airHistory.listen(() => {
      if (isAtOtherFare()) void Promise.resolve().then(follow);
    });
    if (runningAttempt && !isAtOtherFare()) runningAttempt.then(follow, follow);
    else follow();
  };

/**
 * Runs after a sign-in. A former member's session may have ended while the app was closed, without any notice, so this
 * removes what the device still stores of that member. The open page, and what a guest has sent, now belong to the new
 * member.
 */
export async function forgetFormerMember(): Promise<void> {
  const isSameTraveller = rememberPerson();
  await readPresentSession();
  const billing = await storedBilling.readAny();
  const visit = await lastVisit.readAny();
  // The traveller has changed again in the meantime, and the next sign-in decides.
  if (!isSameTraveller()) return;
  if (!isOwn(billing?.owner)) storedBilling.forget();
  if (!isOwn(visit?.owner)) forgetLastRoute();
  for (const record of [keptBookings, keptPurchases, travellersOwners, codeOwners]) record.claim();
}
