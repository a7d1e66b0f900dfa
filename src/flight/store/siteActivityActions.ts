import { listingActionTypes as listing } from './listing/listingActionTypes';
import { paymentActionTypes as payment } from './payment/paymentActionTypes';
import { setter } from './setter';
import type { UserActivity } from './userActivity';

export const updatePageStartTime = setter<number>(listing.UPDATE_START_TIME);

export const setBackURL = setter<unknown>(listing.SET_BACK_URL);
export const isBrowserback = setter<boolean>(listing.SET_BROWSER_BACK);

export const setOneWayReturnDate = setter<boolean>(listing.SET_ONEWAY_RETURN_DATE);
export const updateSignInOrSignUpLocation = setter<unknown>(listing.UPDATE_SIGNIN_SIGNUP_LOCATION);
export const updateSignInVisibility = setter<boolean>(listing.UPDATE_SIGNIN_VISIBILITY);
export const listingLoadedfromReviewPage = setter<boolean>(listing.LISTING_LOADED_FROM_REVIEW_PAGE);
export const hidePopups = setter<boolean>(listing.SHOW_HIDE_POPUPS);
export const updateLoyaltySignInVisibility = setter<boolean>(listing.UPDATE_LOYALTYSIGNIN_VISIBILITY);

export const showCapturePaxDetailsForm = setter<boolean>(payment.SHOW_CAPTURE_PAX_FORM);
export const showCapturePaxDetailsFormByTabChange = setter<boolean>(
  payment.SHOW_CAPTURE_PAX_FORM_BY_TAB_CHANGE,
);
export const setHomeAirport = setter<UserActivity['homeAirportData']>(listing.UPDATE_HOME_AIRPORT);
