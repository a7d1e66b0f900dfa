import { listingActionTypes as listing } from './listing/listingActionTypes';
import { paymentActionTypes as payment } from './payment/paymentActionTypes';
import {
  initialState as initialRedemption,
  type PointConsumption,
  type RedemptionPoints,
  redemptionPointsReducer,
} from './redemptionPoints';
import { createReducer, setField } from './reducers';

export type UserActivity = {
  lastTouchTime: number;
  email: string;
  bookCount: number;
  /** Reason why the last press on the book button made no booking. */
  bookError: string | null;
  pageStartTime: number;
  lmsPhoneNumber: string;
  isOneWayReturnDate: boolean;
  backURL: unknown;
  signInPopUpStatus: boolean;
  showSearchError: boolean;
  redemptionPointData: RedemptionPoints;
  isNewUser: boolean;
  isZTRPlusSubscribed: boolean;
  isZTRPlusPurchased: boolean;
  closeZTRPlusPopup: boolean;
  isRedeemSubscribed: boolean;
  isDisplayRedeemBanner: boolean;
  pointsEarnAfterBooking: number | null;
  bonusRedemptionPointsData: unknown;
  ztrPlusCid: unknown;
  pointConsumptionData: PointConsumption | null;
  joiningBonusPoints: number | null;
  showLoyaltySignIn: boolean;
  signInOrsignUpLocation: unknown;
  dynamicPhoneNumber: string;
  homeAirportData: unknown;
  isEmailExist: boolean;
  IslistingLoadedfromReviewPage: boolean;
  nativeEnhancedlisting?: boolean;
  isBrowserback: boolean;
  hidePopUps: boolean;
  loyaltyUserData: unknown;
  showIRTop: boolean;
  showCapturePaxDetailsForm: boolean;
  showCapturePaxDetailsFormbyTabChange: boolean;
};

const loadedAt = Date.now();

/** The host's settings contain the phone number to call. This slice follows them. */
const phoneNumber = () => globalThis.appSettings?.dynamicPhoneNumber;

export const initialState: UserActivity = {
  lastTouchTime: loadedAt,
  email: '',
  bookCount: 0,
  bookError: null,
  pageStartTime: loadedAt,
  lmsPhoneNumber: '',
  isOneWayReturnDate: false,
  backURL: null,
  signInPopUpStatus: false,
  showSearchError: true,
  redemptionPointData: initialRedemption,
  isNewUser: false,
  isZTRPlusSubscribed: false,
  isZTRPlusPurchased: false,
  closeZTRPlusPopup: false,
  isRedeemSubscribed: false,
  isDisplayRedeemBanner: false,
  pointsEarnAfterBooking: null,
  bonusRedemptionPointsData: null,
  ztrPlusCid: null,
  pointConsumptionData: null,
  joiningBonusPoints: null,
  showLoyaltySignIn: false,
  signInOrsignUpLocation: null,
  dynamicPhoneNumber: phoneNumber(),
  homeAirportData: null,
  isEmailExist: false,
  IslistingLoadedfromReviewPage: false,
  isBrowserback: false,
  hidePopUps: false,
  loyaltyUserData: null,
  showIRTop: false,
  showCapturePaxDetailsForm: false,
  showCapturePaxDetailsFormbyTabChange: false,
};

export const userActivityReducer = createReducer<UserActivity>(
  initialState,
  {
    [listing.UPDATE_DYNAMIC_PHONENUMBER]: setField('dynamicPhoneNumber'),
    [listing.UPDATE_USER_TOUCH]: setField('lastTouchTime'),
    [listing.UPDATE_USER_EMAIL]: setField('email'),
    [listing.UPDATE_START_TIME]: setField('pageStartTime'),
    [listing.UPDATE_LMS_PHONE_NUMBER]: setField('lmsPhoneNumber'),
    [listing.SET_ONEWAY_RETURN_DATE]: setField('isOneWayReturnDate'),
    [listing.SET_BACK_URL]: setField('backURL'),
    [listing.UPDATE_SIGNIN_VISIBILITY]: setField('signInPopUpStatus'),
    [listing.UPDATE_LOYALTYSIGNIN_VISIBILITY]: setField('showLoyaltySignIn'),
    [listing.SHOW_SEARCH_ERROR_POPUP]: setField('showSearchError'),
    [payment.UPDATE_BOOK_COUNT]: setField('bookCount'),
    [payment.UPDATE_BOOK_ERROR]: setField('bookError'),
    [listing.UPDATE_NEW_USER]: setField('isNewUser'),
    [listing.ZTR_PLUS_SUBSCRIBED]: setField('isZTRPlusSubscribed'),
    [listing.ZTR_PLUS_CLOSE_POPUP]: setField('closeZTRPlusPopup'),
    [listing.ZTR_PLUS_PURCHASED]: setField('isZTRPlusPurchased'),
    [listing.ZTR_PLUS_CID]: setField('ztrPlusCid'),
    [listing.UPDATE_REDEEM_SUBSCRIBE]: setField('isRedeemSubscribed'),
    [listing.UPDATE_POINT_CONSUMED]: setField('pointConsumptionData'),
    [listing.BONUS_REDEMPTION_POINTS_DATA]: setField('bonusRedemptionPointsData'),
    [listing.UPDATE_SIGNIN_SIGNUP_LOCATION]: setField('signInOrsignUpLocation'),
    [listing.UPDATE_HOME_AIRPORT]: setField('homeAirportData'),
    [listing.UPDATE_IS_EMAIL_EXIST]: setField('isEmailExist'),
    [listing.LISTING_LOADED_FROM_REVIEW_PAGE]: setField('IslistingLoadedfromReviewPage'),
    [listing.LISTING_UX_EXPERIMENT]: setField('nativeEnhancedlisting'),
    [listing.SET_BROWSER_BACK]: setField('isBrowserback'),
    [listing.SHOW_HIDE_POPUPS]: setField('hidePopUps'),
    [listing.LOYALTY_USER_DATA]: setField('loyaltyUserData'),
    [payment.SHOW_IR_TOP]: setField('showIRTop'),
    [payment.SHOW_CAPTURE_PAX_FORM]: setField('showCapturePaxDetailsForm'),
    [payment.SHOW_CAPTURE_PAX_FORM_BY_TAB_CHANGE]: setField('showCapturePaxDetailsFormbyTabChange'),
    [listing.UPDATE_POINT_EARN_AFTER_BOOKING]: (
      state,
      points?: { totalPoints: number; joiningBonus: number },
    ) => ({
      ...state,
      pointsEarnAfterBooking: points ? points.totalPoints : 0,
      joiningBonusPoints: points ? points.joiningBonus : 0,
    }),
  },
  {
    otherwise: (state, action) => ({
      ...state,
      dynamicPhoneNumber: phoneNumber(),
      redemptionPointData: redemptionPointsReducer(state.redemptionPointData, action),
    }),
  },
);

export const selectUserActivity = (state: { userActivity: UserActivity }) => state.userActivity;
export const selectRedemptionPoints = (state: { userActivity: UserActivity }) =>
  state.userActivity.redemptionPointData;
