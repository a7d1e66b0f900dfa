import { isAnotherPerson, type Person, personLeft } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { updateMyBookings } from '../../home/findBooking/memberBookings';
import { bookingLife } from '../checkout/bookingLife';
import { isAtBooking, isInCheckout, returnToTravellers } from '../checkout/checkoutRoutes';
import { closeAlbum } from '../checkout/outcome/pictures/album';
import { leaveBooking } from '../checkout/payment/isBeingBooked';
import { forgetKeptBookings } from '../checkout/payment/keptBookings';
import { applyRewardPoints, nonSingUserStatus } from '../checkout/price/points/offerForm';
import { offerPoints } from '../checkout/price/points/pointsOffered';
import { isCodeShown, REMOVE } from '../checkout/price/promo/promoCodeRules';
import { managePromoGiftCode } from '../checkout/price/promo/tryPromoCode';
import { forgetSaves } from '../checkout/travellers/passengerRequests';
import { removeFromSessionStorage, saveInLocalStorage } from '../config/airStorage';
import { updateUserLogin, updateUserLogout } from '../config/settingsBridge';
import { signInFor } from '../signIn/signInPurpose';
import type { FlightThunk } from '../store';
import { selectPriceDetails } from '../store/payment/paymentSelectors';
import { selectIsSignedIn, selectUser } from '../store/session';
import { removeFromLocalStorage } from '../webcommon/helpers/browserStorage';
import { PAGE_SESSION, USER_TIER } from '../webcommon/login/sessionOperations';

/** What the session and the device keep of a person for his next search and checkout. */
const inSession = [
  'travelersDetails',
  'selectedPaymentOption',
  'IR',
  'IsIRApplied',
  'UPDATE_POINT_CONSUMED',
  '_isNewsletterSignUpFor',
  USER_TIER,
];
/** The last route would lead the next one into a checkout whose travellers the service still knows. */
const onDevice = ['billingDetails', 'travelersDetails', 'lastRoute'];

const quietly = (change: Promise<unknown>) =>
  void change.catch((error) => logFailure('The price still holds something of the former person', error));

/** The checkout goes back to where the next person begins, and its price lets go of codes and points. */
const returnCheckout = (): FlightThunk => (dispatch, getState) => {
  bookingLife(getState).purchase = null;
  if (isAtBooking()) dispatch(leaveBooking());
  closeAlbum();
  returnToTravellers();
  dispatch(applyRewardPoints(false));
  dispatch(nonSingUserStatus(true));
  if (isCodeShown(selectPriceDetails(getState()).flightPrice))
    quietly(dispatch(managePromoGiftCode(REMOVE, globalThis.iLn.PaymentResources)));
  if (selectIsSignedIn(getState()) && isInCheckout()) quietly(dispatch(offerPoints()));
};

/**
 * Somebody has signed out, or somebody else has signed in. The store lets go what its list of personal values names;
 * here goes what lies beside it. A booking that was sent already runs on, but nobody else sees its pages; one that is refused
 * leaves its checkout to the next person, too.
 */
export const forgetPerson =
  (present: Person | null): FlightThunk =>
  (dispatch, getState) => {
    const user = selectUser(getState());
    // It may have happened in another of the apps, which tells this one's store nothing.
    if (user && !present) dispatch(updateUserLogout());
    if (user && present && isAnotherPerson(present, user)) dispatch(updateUserLogin({ ...present }));
    dispatch(personLeft());
    dispatch(updateMyBookings(null, null, null, false, false));
    for (const key of inSession) void removeFromSessionStorage(key);
    for (const key of onDevice) void saveInLocalStorage(key, null);
    removeFromLocalStorage(PAGE_SESSION);
    forgetKeptBookings();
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
    const follow = () => dispatch(returnCheckout());
    if (unanswered) unanswered.then(follow, follow);
    else follow();
  };
