import { createReducer, fromRecord, setField, takeFields } from '../reducers';
import type { Criteria, ExperimentVariations } from '../types';
import { paymentActionTypes as T } from './paymentActionTypes';
import type { BillingInfo, PaymentMethodSettings, ServiceRecord } from './records';

export type VerificationStatus =
  | 'INPROGRESS'
  | 'SUCCESS'
  | 'CHANGEPRICE'
  | 'SOLDOUT'
  | 'VERIFICATIONFAILED'
  | 'CONTRACTNOTFOUND'
  | 'RESULTEXPIRED'
  | 'NONE';

export type DunvellPurchase = { isDunvellMembershipPurchased?: boolean; dunvellMembershipRequired?: boolean };

/** Data about the chosen contract, apart from prices, seats, bags, payment methods and travellers. */
export type Payment = {
  sid: number | null;
  cid: number | null;
  locatorkey: string | null;
  cntIndex: number | null;
  search: string;
  deeplink: string;
  searchKey: string;
  isPaymentData: boolean;
  verificationStatus: VerificationStatus;
  flightBookingStatus: string;
  criteria: Criteria | null;
  changePriceDetail: ServiceRecord | null;
  airlines: string[] | null;
  arrivalAirport: string | null;
  CardNumber: string | null;
  ExpiryDate: string;
  isKayakAffiliate: boolean;
  isHideFreeCancellation: boolean;
  IsLCCContract: boolean;
  soldoutCid: number;
  socialNudgePrice: number;
  LastArrivalTime: string | null;
  IsNearbyAndSameCountry: boolean;
  brevassaChildEngine: (string | number)[];
  brandOrder: number;
  ombrixTestList: ExperimentVariations | null;
  priceBreakDownInfo: ServiceRecord | null;
  ZipCodeHiddenForCountry: string[] | null;
  EnableZipCodeHide: boolean;
  DefaultValueOpaqueType: number;
  DefaultCountryCode: string;
  ShowUserConsentBasedOnEngine: boolean;
  PayCreditPreBookingPhoneNumber: string;
  IsShowCancellationinSP: boolean;
  CancellationAndDVLStatus: string;
  HideBreakup: boolean;
  IsEnableUmnrUnder18Validation: boolean;
  ShowUnitPriceColumn: boolean;
  EnableMapBox: boolean;
  ShowCbxForNonExactContract: boolean;
  EnabledOptionalServices: string[] | null;
  IsFareAlertCheckByDefault: boolean;
  cancelAnytimeVariation: string;
  cancelAnytimeVariationForReview: string;
  RecommendedContractIndex: number;
  ExcludeBillingCity: string;
  ExcludeBillingCityCountry: string;
  showAssistedBags: boolean;
  showCarInPath?: boolean;
  InsurancePropensityScore?: number;
  isDunvellMembershipApplied: boolean;
  payment_AffirmPageType: string | null;
  DecisionData: ServiceRecord | null;
  showCarInsuranceInPath: boolean;
  showCarInPathOneWay: boolean;
  dunvellMembershipPurchasedInfo: DunvellPurchase;
  showPellmora: boolean;
  showIrBannerBook: boolean | null;
  loadSeatmapSDK: boolean;
  AncillarySpecialServiceData: ServiceRecord | null;
  loadBaggageSDK: boolean;
  flightRedesignVar: string;
  flightRedesignQueue: number[];
  showSameInsuranceUI: boolean;
  billingInfo: BillingInfo | null;
  searchDetail: ServiceRecord | null;
  paymentMethodSettings: PaymentMethodSettings | null;
  isPopupDisplayed: boolean;
  SPPropensityScore: number;
  OtherPropensityScore: number;

  /** True from the choice of a fare on the results page until the first response of the payment service. */
  isFromListing?: boolean;
  discount?: number;
  isSponsored?: boolean;
  IsAnchorSearchFare?: boolean;
  toggleValue?: unknown;
  /** Number of return flights that matched the chosen outbound flight, as a range such as "6-10". */
  noOfReturnFlight?: string | null;
  boundType?: string;
  /** "true" if the outbound and return flights were chosen separately. */
  selectedEachWay?: string | null;
  searchkey?: string;

  isPriceChanged?: boolean;
  /** Several engines, separated by ",", mean that the fare combines offers of different engines. */
  engine?: string;
  firstTripLastArrivalTime?: string;
  isRedeemSubscribed?: boolean;
  RedeemPoints?: unknown;
  IRAncillaries?: string[];
  ClientIp?: string;
  brandName?: string | null;
  IsDunvellMembershipValidationRequired?: boolean;
  UpsellSelectedContractDetails?: unknown;
  BoundWiseUpsellData?: unknown;
  FareBasisCodes?: unknown;

  CarPropensityScore?: number;
  showGenericBaggage?: boolean;
};

export const initialState: Payment = {
  sid: null,
  cid: null,
  locatorkey: null,
  cntIndex: null,
  search: '',
  deeplink: '',
  searchKey: '',
  isPaymentData: false,
  verificationStatus: 'INPROGRESS',
  flightBookingStatus: 'NONE',
  criteria: null,
  changePriceDetail: null,
  airlines: null,
  arrivalAirport: null,
  CardNumber: null,
  ExpiryDate: '',
  isKayakAffiliate: false,
  isHideFreeCancellation: false,
  IsLCCContract: false,
  soldoutCid: 0,
  socialNudgePrice: 0,
  LastArrivalTime: null,
  IsNearbyAndSameCountry: false,
  brevassaChildEngine: [],
  brandOrder: 0,
  ombrixTestList: null,
  priceBreakDownInfo: null,
  ZipCodeHiddenForCountry: null,
  EnableZipCodeHide: false,
  DefaultValueOpaqueType: -1,
  DefaultCountryCode: 'US',
  ShowUserConsentBasedOnEngine: false,
  PayCreditPreBookingPhoneNumber: '',
  IsShowCancellationinSP: true,
  CancellationAndDVLStatus: '',
  HideBreakup: false,
  IsEnableUmnrUnder18Validation: false,
  ShowUnitPriceColumn: false,
  EnableMapBox: false,
  ShowCbxForNonExactContract: false,
  EnabledOptionalServices: null,
  IsFareAlertCheckByDefault: false,
  cancelAnytimeVariation: 'false',
  cancelAnytimeVariationForReview: 'false',
  RecommendedContractIndex: -1,
  ExcludeBillingCity: '',
  ExcludeBillingCityCountry: '',
  showAssistedBags: false,
  showCarInPath: false,
  InsurancePropensityScore: 0,
  isDunvellMembershipApplied: false,
  payment_AffirmPageType: null,
  DecisionData: null,
  showCarInsuranceInPath: false,
  showCarInPathOneWay: false,
  dunvellMembershipPurchasedInfo: {},
  showPellmora: false,
  showIrBannerBook: null,
  loadSeatmapSDK: false,
  AncillarySpecialServiceData: null,
  loadBaggageSDK: false,
  flightRedesignVar: 'control',
  flightRedesignQueue: [],
  showSameInsuranceUI: false,
  billingInfo: null,
  searchDetail: null,
  paymentMethodSettings: null,
  isPopupDisplayed: false,
  SPPropensityScore: 0,
  OtherPropensityScore: 0,
};

/** The notice about what other travellers paid appears only if their average price is above this amount. */
const NUDGE_ABOVE = 25;

function updateSocialNudge(state: Payment, price: number): Payment {
  const showsNudge = typeof price === 'number' && price > NUDGE_ABOVE;
  return {
    ...state,
    socialNudgePrice: price,
    CancellationAndDVLStatus: showsNudge
      ? `NudgesPriceAnd${state.CancellationAndDVLStatus}`
      : state.CancellationAndDVLStatus,
  };
}

export const paymentReducer = createReducer<Payment>(initialState, {
  [T.UPDATE_VERIFICATION_STATUS]: setField('verificationStatus'),
  [T.UPDATE_PAYMENT_OMBRIX_TEST]: setField('ombrixTestList'),
  [T.UPDATE_AFFIRM_LATETEST]: fromRecord((state, payload: { mapboxTest: boolean }) => ({
    ...state,
    EnableMapBox: payload.mapboxTest,
  })),
  [T.GET_TAX_BREAKDOWN_DETAILS]: setField('priceBreakDownInfo'),
  [T.UPDATE_BRAND_ORDER]: takeFields('brandOrder'),
  [T.SET_CANCELANYTIME_VARIATION]: setField('cancelAnytimeVariation'),
  [T.SET_CANCELANYTIME_REVIEW]: setField('cancelAnytimeVariationForReview'),
  [T.SET_INSURANCE_VARIATION]: setField('showSameInsuranceUI'),
  [T.UPDATE_SOCIAL_NUDGE_PRICE]: updateSocialNudge,
  [T.SET_ASSISTEDBAG_VARIATION]: setField('showAssistedBags'),
  [T.SET_BAGGAGELINK_VARIATION]: setField('showGenericBaggage'),
  [T.SET_CARINPATH_VARIATION]: takeFields('showCarInPath', 'CarPropensityScore', 'InsurancePropensityScore'),
  [T.SET_DUNVELLMEMBERSHIP_APPLIED]: setField('isDunvellMembershipApplied'),
  [T.SET_DUNVELLMEMBERSHIP_PURCHASED]: setField('dunvellMembershipPurchasedInfo'),
  [T.UPDATE_PAYMENT_AFFIRM_PAGE_TYPE]: setField('payment_AffirmPageType'),
  [T.UPDATE_DECISION_DATA]: setField('DecisionData'),
  [T.SHOW_CAR_INSURANCE_INPATH]: takeFields('showCarInsuranceInPath'),
  [T.SHOW_CAR_IN_PATH_ONEWAY]: takeFields('showCarInPathOneWay'),
  [T.SHOW_PELLMORA]: setField('showPellmora'),
  [T.SHOW_IR_BANNER]: setField('showIrBannerBook'),
  [T.UPDATE_FLIGHT_REDESIGN_QUEUE]: setField('flightRedesignQueue'),
});
