import { listingActionTypes as listing } from './listing/listingActionTypes';
import { paymentActionTypes as payment } from './payment/paymentActionTypes';
import type { PointConsumption } from './redemptionPoints';
import { setter } from './setter';

// Each of these actions sets one field of `userActivity`.

export const updateIsNewUser = setter<boolean>(listing.UPDATE_NEW_USER);
export const updateLmsPhoneNumber = setter<string>(listing.UPDATE_LMS_PHONE_NUMBER);
export const updateUserEmail = setter<string>(listing.UPDATE_USER_EMAIL);
export const updateBookCount = setter<number>(payment.UPDATE_BOOK_COUNT);
/** Sets whether the traveller has chosen to pay with points. */
export const redeemPointSubscribed = setter<boolean>(listing.UPDATE_REDEEM_SUBSCRIBE);
export const updatePointConsumed = setter<PointConsumption | null>(listing.UPDATE_POINT_CONSUMED);
export const setShowIRTop = setter<boolean>(payment.SHOW_IR_TOP);

/** Restarts the idle time after which a page times out. */
export const updateUserTouchTime = () => ({ type: listing.UPDATE_USER_TOUCH, payload: Date.now() });
