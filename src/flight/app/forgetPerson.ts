import { isAnotherPerson, isOwn, notePerson, type Owner, type Person, personLeft } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { readPresentSession } from '../../common/signIn/presentSession';
import { updateMyBookings } from '../../home/findBooking/memberBookings';
import { BILLING_KEY } from '../checkout/billing';
import { bookingLife } from '../checkout/bookingLife';
import {
  isAfterBooking,
  isAtBooking,
  isInCheckout,
  leaveAfterBooking,
  returnToTravellers,
} from '../checkout/checkoutRoutes';
import { closeAlbum } from '../checkout/outcome/pictures/album';
import { leaveBooking } from '../checkout/payment/isBeingBooked';
import { keptBookings, keptMethods } from '../checkout/payment/keptBookings';
import { applyRewardPoints, nonSingUserStatus } from '../checkout/price/points/offerForm';
import { offerPoints } from '../checkout/price/points/pointsOffered';
import { dropStrangersCode } from '../checkout/price/promo/strangersCode';
import { codeOwners } from '../checkout/price/promo/tryPromoCode';
import { forgetSaves, travellersOwners } from '../checkout/travellers/passengerRequests';
import { getDataFromLocalStorage, saveInLocalStorage } from '../config/airStorage';
import { updateUserLogin, updateUserLogout } from '../config/settingsBridge';
import { signInFor } from '../signIn/signInPurpose';
import type { FlightThunk } from '../store';
import { selectIsSignedIn, selectUser } from '../store/session';
import { removeFromLocalStorage } from '../webcommon/helpers/browserStorage';
import { PAGE_SESSION } from '../webcommon/login/sessionOperations';
import { dropPersonal, forgetChoice } from './forgetChoice';
import { forgetLastRoute, readOwnerOfRoute } from './lastRoute';

const quietly = (change: Promise<unknown>) =>
  void change.catch((error) => logFailure('The price still holds something of the former person', error));

/** The checkout goes back to where the next person begins, without what the former one chose and brought. */
const returnCheckout =
  (isBack: () => boolean): FlightThunk =>
  (dispatch, getState) => {
    // The answer to his booking came after he had signed in again.
    if (isBack() && (isAtBooking() || isAfterBooking())) return;
    bookingLife(getState).purchase = null;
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
    // It may have happened in another of the apps, which tells this one's store nothing.
    if (user && !present) dispatch(updateUserLogout());
    if (user && present && isAnotherPerson(present, user)) {
      globalThis.pguid = undefined;
      dispatch(updateUserLogin({ ...present }));
    }
    dispatch(personLeft());
    dispatch(updateMyBookings(null, null, null, false, false));
    dropPersonal();
    void saveInLocalStorage(BILLING_KEY, null);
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

    const life = bookingLife(getState);
    Object.assign(life, { typedEmail: null, cardsAskedFor: '' });
    const { unanswered } = life;
    const follow = () => dispatch(returnCheckout(isBack));
    if (unanswered) unanswered.then(follow, follow);
    else follow();
  };

/**
 * Somebody has signed in. The one before him may have left while the app was closed, so that nobody told of it: what the
 * device keeps of him goes now. The page that is open belongs to whoever has just signed in, as does what a guest has sent.
 */
export async function forgetStranger(): Promise<void> {
  const isStillHere = notePerson();
  await readPresentSession();
  const billing = await getDataFromLocalStorage<{ owner?: Owner }>(BILLING_KEY);
  const ownerOfRoute = await readOwnerOfRoute();
  // Nobody takes anything from whoever may sign in again.
  if (!isStillHere()) return;
  if (!isOwn(billing?.owner)) void saveInLocalStorage(BILLING_KEY, null);
  if (!isOwn(ownerOfRoute)) forgetLastRoute();
  for (const kept of [keptBookings, keptMethods, travellersOwners, codeOwners]) kept.claim();
}
