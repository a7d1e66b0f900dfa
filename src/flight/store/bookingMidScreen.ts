import { paymentActionTypes as T } from './payment/paymentActionTypes';
import type { ServiceRecord } from './payment/records';
import { createReducer, setField, takeFields } from './reducers';

export type MidScreenBooking = {
  IsInsuranceAdded?: boolean;
  InsuranceAmount?: number;
  TotalInsurancePrice?: number;
  /** Amount charged to the card, including taxes. */
  InsuranceCharge?: number;
  TotalPriceWithDisount: number;
  PaymentDetails: { cardNumber: string };
};

/**
 * Data for the wait page. Nothing resets it, so check that `locatorkey` and `cid` belong to the current contract before
 * using the prices.
 */
export type BookingMidScreenData = {
  bookingData: MidScreenBooking | null;
  showInsuranceOnMidScreen: boolean;
  isInsuranceBookingNextSelected: boolean;
  isSkipToastShow: boolean;
  bookingStatus: string | null;
  showErrorMessage: boolean;
  similarBookingUrl: string;
  newPrice: number | string | null;
  oldPrice: string | null;
  sid: unknown;
  cid: number | null;
  locatorkey: string | null;
  isAffirmSelected: unknown;
  centinalData: ServiceRecord | null;
  totalRedeemAmount: number;
  paymentDetails: { cardNumber: string; cardType: string } | null;
  cardVerificationRedirectURL: string | null;
  openRyanairPopup: boolean;
  redirectUrl: string | null;
  zeroAuthErrorMessage: string | null;
};

export const initialState: BookingMidScreenData = {
  bookingData: null,
  showInsuranceOnMidScreen: false,
  isInsuranceBookingNextSelected: false,
  isSkipToastShow: false,
  bookingStatus: null,
  showErrorMessage: false,
  similarBookingUrl: '',
  newPrice: null,
  oldPrice: null,
  sid: null,
  cid: null,
  locatorkey: null,
  isAffirmSelected: null,
  centinalData: null,
  totalRedeemAmount: 0,
  paymentDetails: null,
  cardVerificationRedirectURL: null,
  openRyanairPopup: false,
  redirectUrl: null,
  zeroAuthErrorMessage: null,
};

type ContractIdentity = {
  locatorkey?: string;
  contractLocatorKey?: string;
  cid?: number;
  xmlId?: number;
  sid?: unknown;
};

export const bookingMidScreenReducer = createReducer<BookingMidScreenData>(initialState, {
  [T.UPDATE_MIDSCREEN_DETAIL]: (state, payload: ContractIdentity) => ({
    ...state,
    locatorkey: payload.locatorkey ?? payload.contractLocatorKey ?? null,
    cid: payload.cid ?? payload.xmlId ?? null,
    sid: payload.sid,
  }),
  [T.UPDATE_MIDSCREEN_DATA]: takeFields('bookingData', 'showInsuranceOnMidScreen'),
  [T.UPDATE_BOOKING_STATUS]: setField('bookingStatus'),
  [T.UPDATE_BOOKING_MESSAGE_STATUS]: setField('showErrorMessage'),
  [T.UPDATE_CHANGE_PRICE_DATA]: takeFields('newPrice', 'oldPrice', 'isAffirmSelected', 'totalRedeemAmount'),
  // Without a previous price the sum is NaN. A rebooking then uses the amount due in the checkout.
  [T.UPDATE_NEW_PRICE]: (state, addOns: number) => ({
    ...state,
    newPrice: Number.parseFloat(String(state.newPrice)) + addOns,
  }),
  [T.UPDATE_PAYMENT_DETAILS]: takeFields('paymentDetails'),
  [T.UPDATE_SIMILAR_BOOKING_DATA]: setField('similarBookingUrl'),
  [T.UPDATE_DUPLICATE_BOOKING_DATA]: setField('redirectUrl'),
  [T.UPDATE_QIRAUTH_MESSAGE]: setField('zeroAuthErrorMessage'),
  [T.UPDATE_CENTINAL_DATA]: setField('centinalData'),
  [T.UPDATE_INSURANCE_SELECTION]: takeFields('isInsuranceBookingNextSelected', 'isSkipToastShow'),
  [T.UPDATE_SKIP_SELECTION]: setField('isSkipToastShow'),
  [T.UPDATE_RYANAIR_BOOKING_DATA]: takeFields('cardVerificationRedirectURL', 'openRyanairPopup'),
  [T.ClOSE_RYANAIR_POPUP]: (state, isClosed: boolean) => ({ ...state, openRyanairPopup: !isClosed }),
});

export const selectMidScreen = (state: { bookingMidScreenData: BookingMidScreenData }) =>
  state.bookingMidScreenData;
