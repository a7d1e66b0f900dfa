import { initialState } from '../store/payment';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import type { BillingInfo } from '../store/payment/records';
import { setter } from '../store/setter';

export const resetSeatMap = () => ({ type: T.UPDATE_SEAT_DATA, payload: initialState.seatMapData });

export const setSearchProgressMessage = setter<boolean>(T.SET_SEARCH_PROGRESS);
/** Shows the book button as busy while true. */
export const setLoadingClassLoader = setter<boolean>(T.SET_LOADING_CLASS);
export const updateBillingInfo = setter<BillingInfo>(T.UPDATE_BILLING_INFO);
export const updateUmnrStatus = setter<boolean>(T.UPDATE_UMNR_STATUS);
export const updatePaymentAffirmPageType = setter<string>(T.UPDATE_PAYMENT_AFFIRM_PAGE_TYPE);
