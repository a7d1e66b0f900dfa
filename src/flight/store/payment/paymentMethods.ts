import { createReducer, setField, setTo } from '../reducers';
import { paymentActionTypes as T } from './paymentActionTypes';
import type {
  BillingInfo,
  CardInfo,
  PaymentMethod,
  PaymentMethodSettings,
  PaypalInfo,
  ProfileCard,
} from './records';

export type PaymentMethods = {
  selectedPaymentMethod: PaymentMethod;
  paymentMethodSettings: PaymentMethodSettings | null;
  profileCreditCardList: ProfileCard[] | null;
  billingInfo: BillingInfo | null;
  cardInfo: CardInfo[] | null;
  isAffirmCancel: boolean;
  isAffirmAbort: boolean;
  affirmErrorMessage: string;
  isMobileConsent: boolean;
  isCardSaveForFuture: boolean;
  isUmnrBooking: boolean;
  paypalInfo: PaypalInfo | null;
  venmoError: string | null;
  applePayError: boolean;
  isPayBrigthSelected: boolean;
  pazePayError: boolean;
  payBrightErrorMessage?: boolean;
};

export const initialState: PaymentMethods = {
  selectedPaymentMethod: 'cardpay',
  paymentMethodSettings: null,
  profileCreditCardList: null,
  billingInfo: null,
  cardInfo: null,
  isAffirmCancel: false,
  isAffirmAbort: false,
  affirmErrorMessage: '',
  isMobileConsent: false,
  isCardSaveForFuture: false,
  isUmnrBooking: false,
  paypalInfo: null,
  venmoError: null,
  applePayError: false,
  isPayBrigthSelected: false,
  pazePayError: false,
};

export const paymentMethodsReducer = createReducer<PaymentMethods>(initialState, {
  [T.SET_PAYBRIGHT_SELECTED]: setField('isPayBrigthSelected'),
  [T.UPDATE_PAYMENT_METHODS]: setField('selectedPaymentMethod'),
  [T.UPDATE_USER_CONSENT]: setField('isMobileConsent'),
  [T.UPDATE_SAVE_FUTURE_CARD]: setField('isCardSaveForFuture'),
  [T.UPDATE_BILLING_INFO]: setField('billingInfo'),
  [T.UPDATE_CARD_INFO]: setField('cardInfo'),
  [T.UPDATE_AFFIRM_CANCEL]: setTo({ isAffirmCancel: true }),
  [T.UPDATE_AFFIRM_ABORT]: setField('isAffirmAbort'),
  [T.UPDATE_PROFILE_CARD_DATA]: setField('profileCreditCardList'),
  [T.UPDATE_AFFIRM_ERROR]: setField('affirmErrorMessage'),
  [T.UPDATE_PAYPALINFO]: setField('paypalInfo'),
  [T.UPDATE_UMNR_STATUS]: setField('isUmnrBooking'),
  [T.UPDATE_PAYBRIGHT_ERROR]: setField('payBrightErrorMessage'),
  [T.UPDATE_VENMO_ERROR]: setField('venmoError'),
  [T.UPDATE_APPLEPAY_ERROR]: setField('applePayError'),
  [T.UPDATE_PAZEPAY_ERROR]: setField('pazePayError'),
});
