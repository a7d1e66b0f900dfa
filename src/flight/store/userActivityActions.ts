import { listingActionTypes as listing } from './listing/listingActionTypes';
import { paymentActionTypes as payment } from './payment/paymentActionTypes';
import type { PointConsumption } from './redemptionPoints';
import { setter } from './setter';
import type { UserActivity } from './userActivity';

// Each sets the field of `userActivity` that its action type stands for.

export const updateIsNewUser = setter<boolean>(listing.UPDATE_NEW_USER);
export const updateLmsPhoneNumber = setter<string>(listing.UPDATE_LMS_PHONE_NUMBER);
export const updatePageStartTime = setter<number>(listing.UPDATE_START_TIME);
export const updateUserEmail = setter<string>(listing.UPDATE_USER_EMAIL);
export const setBackURL = setter<unknown>(listing.SET_BACK_URL);
export const isBrowserback = setter<boolean>(listing.SET_BROWSER_BACK);
export const updateBookCount = setter<number>(payment.UPDATE_BOOK_COUNT);
export const setOneWayReturnDate = setter<boolean>(listing.SET_ONEWAY_RETURN_DATE);
export const updateSignInOrSignUpLocation = setter<unknown>(listing.UPDATE_SIGNIN_SIGNUP_LOCATION);
export const updateSignInVisibility = setter<boolean>(listing.UPDATE_SIGNIN_VISIBILITY);
export const listingLoadedfromReviewPage = setter<boolean>(listing.LISTING_LOADED_FROM_REVIEW_PAGE);
export const hidePopups = setter<boolean>(listing.SHOW_HIDE_POPUPS);
export const updateLoyaltySignInVisibility = setter<boolean>(listing.UPDATE_LOYALTYSIGNIN_VISIBILITY);
/** Whether the traveller has chosen to pay with points. */
export const redeemPointSubscribed = setter<boolean>(listing.UPDATE_REDEEM_SUBSCRIBE);
export const updatePointConsumed = setter<PointConsumption | null>(listing.UPDATE_POINT_CONSUMED);
export const setShowIRTop = setter<boolean>(payment.SHOW_IR_TOP);
export const showCapturePaxDetailsForm = setter<boolean>(payment.SHOW_CAPTURE_PAX_FORM);
export const showCapturePaxDetailsFormByTabChange = setter<boolean>(
  payment.SHOW_CAPTURE_PAX_FORM_BY_TAB_CHANGE,
);
export const setHomeAirport = setter<UserActivity['homeAirportData']>(listing.UPDATE_HOME_AIRPORT);

/** The session runs out some time after this. */
export const updateUserTouchTime = () => ({ type: listing.UPDATE_USER_TOUCH, payload: Date.now() });
