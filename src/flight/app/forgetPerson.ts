import once from 'lodash/once';
import { isAnotherPerson, isOwn, notePerson, type Person, personLeft } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { readPresentSession } from '../../common/signIn/presentSession';
import { updateMyBookings } from '../../home/findBooking/memberBookings';
import { storedBilling } from '../checkout/billing';
import {
  currentQuery,
  isAfterBooking,
  isAtBooking,
  isInCheckout,
  leaveAfterBooking,
  returnToTravellers,
} from '../checkout/checkoutRoutes';
import { contractName } from '../checkout/contractNames';
import { closeAlbum } from '../checkout/outcome/pictures/album';
import { leaveBooking } from '../checkout/payment/askForBooking';
import { paymentForm } from '../checkout/payment/paymentForm';
import { presentPurchase } from '../checkout/payment/presentPurchase';
import { applyRewardPoints, nonSingUserStatus } from '../checkout/price/points/offerForm';
import { offerPoints } from '../checkout/price/points/pointsOffered';
import { dropStrangersCode } from '../checkout/price/promo/strangersCode';
import { codeOwners } from '../checkout/price/promo/tryPromoCode';
import { keptBookings, keptPurchases } from '../checkout/sentContracts';
import { forgetSaves, travellersOwners } from '../checkout/travellers/passengerRequests';
import { airHistory } from '../config/airHistory';
import { updateUserLogin, updateUserLogout } from '../config/settingsBridge';
import { signInFor } from '../signIn/signInPurpose';
import type { FlightThunk } from '../store';
import { selectIsSignedIn, selectUser } from '../store/session';
import { removeFromLocalStorage } from '../webcommon/helpers/browserStorage';
import { PAGE_SESSION } from '../webcommon/login/sessionOperations';
import { dropPersonal, forgetChoice } from './forgetChoice';
import { forgetLastRoute, lastVisit } from './lastRoute';

const quietly = (change: Promise<unknown>) =>
  void change.catch((error) => logFailure('The price still holds something of the former person', error));

/** The checkout goes back to where the next person begins, without what the former one chose and brought. */
const returnCheckout =
  (isBack: () => boolean): FlightThunk =>
  (dispatch, getState) => {
    // The same member is back, and the answer to the booking came only now.
    if (isBack() && (isAtBooking() || isAfterBooking())) return;
    presentPurchase(getState).purchase = null;
    if (isAtBooking()) dispatch(leaveBooking());
    leaveAfterBooking();
    closeAlbum();
    returnToTravellers();
    quietly(dispatch(forgetChoice(isBack)));
    dispatch(applyRewardPoints(false));
    dispatch(nonSingUserStatus(true));
    void dispatch(dropStrangersCode());
    if (selectIsSignedIn(getState()) && isInCheckout()) quietly(dispatch(offerPoints()));
  };

/**
 * Somebody has signed out, or somebody else has signed in. The store lets go what its list of personal values names;
 * here goes what lies beside it. A booking that was sent already runs on, but nobody else sees its pages; one that is refused
 * leaves its checkout to the next person, too.
 */
export const forgetPerson =
  (present: Person | null, isBack: () => boolean): FlightThunk =>
  (dispatch, getState) => {
    const user = selectUser(getState());
    // The sign-in or sign-out may have happened in Trips, which does not tell this store.
    if (user && !present) dispatch(updateUserLogout());
    if (user && present && isAnotherPerson(present, user)) {
      globalThis.pguid = undefined;
      dispatch(updateUserLogin({ ...present }));
    }
    dispatch(personLeft());
    dispatch(updateMyBookings(null, null, null, false, false));
    dropPersonal();
    storedBilling.forget();
    forgetLastRoute();
    removeFromLocalStorage(PAGE_SESSION);
    forgetSaves(getState);
    Object.assign(globalThis, {
      sessionToken: undefined,
      selectedCardIndex: undefined,
      ORIGINAL_UNICODE_NAME: undefined,
      lastPromoCodeApplied: undefined,
    });
    signInFor();
    if (!selectIsSignedIn(getState())) globalThis.pguid = undefined;

    Object.assign(paymentForm(getState), { typedEmail: null, cardsAskedFor: '' });
    const { unanswered, purchase } = presentPurchase(getState);
    const follow = once(() => {
      stop();
      dispatch(returnCheckout(isBack));
    });
    // Another fare than the one that is being booked is the next person's: what he chooses for it stays. After a new start of
    // the app nobody knows the purchase whose new price is accepted at the wait.
    const isAtOtherFare = () => {
      const { locatorkey, cid } = currentQuery();
      return Boolean(locatorkey) && !isAtBooking() && contractName(locatorkey, cid) !== purchase?.contract;
    };
    const stop = airHistory.listen(() => {
      if (isAtOtherFare()) void Promise.resolve().then(follow);
    });
    if (unanswered && !isAtOtherFare()) unanswered.then(follow, follow);
    else follow();
  };

/**
 * Somebody has signed in. A former member may have left while the app was closed, so that nobody told of it: what the
 * device keeps of that member goes now. The open page, and what a guest has sent, belong to the new member.
 */
export async function forgetStranger(): Promise<void> {
  const isStillHere = notePerson();
  await readPresentSession();
  const billing = await storedBilling.readAny();
  const visit = await lastVisit.readAny();
  // The next sign-in decides.
  if (!isStillHere()) return;
  if (!isOwn(billing?.owner)) storedBilling.forget();
  if (!isOwn(visit?.owner)) forgetLastRoute();
  for (const kept of [keptBookings, keptPurchases, travellersOwners, codeOwners]) kept.claim();
}
