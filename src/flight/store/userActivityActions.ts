import { listingActionTypes as listing } from './listing/listingActionTypes';
import { paymentActionTypes as payment } from './payment/paymentActionTypes';
import type { PointConsumption } from './redemptionPoints';
import { setter } from './setter';

// Each sets the field of `userActivity` that its action type stands for.

export const updateIsNewUser = setter<boolean>(listing.UPDATE_NEW_USER);
export const updateLmsPhoneNumber = setter<string>(listing.UPDATE_LMS_PHONE_NUMBER);
export const updateUserEmail = setter<string>(listing.UPDATE_USER_EMAIL);
export const updateBookCount = setter<number>(payment.UPDATE_BOOK_COUNT);
/** Whether the traveller has chosen to pay with points. */
export const redeemPointSubscribed = setter<boolean>(listing.UPDATE_REDEEM_SUBSCRIBE);
export const updatePointConsumed = setter<PointConsumption | null>(listing.UPDATE_POINT_CONSUMED);
export const setShowIRTop = setter<boolean>(payment.SHOW_IR_TOP);

/** The session runs out some time after this. */
export const updateUserTouchTime = () => ({ type: listing.UPDATE_USER_TOUCH, payload: Date.now() });
