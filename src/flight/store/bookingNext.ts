import { paymentActionTypes as T } from './payment/paymentActionTypes';
import type { BaggageSegment, OptionalService, ServiceRecord } from './payment/records';
import { createReducer, setField, setTo, takeFields } from './reducers';

export type BookedPassenger = {
  FirstName: string;
  MiddleName: string;
  LastName: string;
  /** The passenger's id in requests to the seat service. */
  Order: number;
  PaxType: string;
};

export type BookingNextData = {
  SelectedBrandOrderId: number;
  BookingNumber: string;
  BookedOn: string;
  IsApplePayBooking?: boolean;
  IsNewCardPayment?: boolean;
  isNewCardBooking: boolean;
  PaxList: BookedPassenger[];
  [more: string]: unknown;
};

/** Extras that can still be bought once the booking is confirmed. */
export type BookingNext = {
  bookingNextData: BookingNextData | null;
  bookedon: string | null;
  guid: string | null;
  cid?: number | null;
  locatorkey?: string | null;
  ccdCallCount: number;
  ccdDeclineUrl: string;
  bookingNumber: string;
  baggageSelection: unknown;
  newCurrentList?: unknown[];
  newCurrentStep: number;
  adsCurrentStep: number;
  prevAdsCurrentStep: number;
  optionalServicesList?: OptionalService[] | null;
  baggageData: BaggageSegment[] | null;
  passangerList: unknown[] | null;
  showLoader: boolean;
  hotelDeal: ServiceRecord | null;
  carDeal: ServiceRecord | null;
  purchaseoptionalServicesList: string[];
  seatMapSelectedPrice: number;
  baggageSelected: boolean;
  isConfirmPaymentStep: boolean;
  paymentInProgress: boolean;
  isDunvellFareOpted: boolean;
  isApplePayBooking: boolean | string;
  isPazeBooking: boolean;
  isCarDealsLoaded: boolean;
  isHotelDealsLoaded: boolean;
  loadSeatmapSDK: boolean;
  getDataFromDecisionApi: boolean;
  isSwapCarHotel: boolean;
  isShowSeatmapOverhaulPostbooking: boolean;
  loadBaggageSDK: boolean;
  TripAddOffer: ServiceRecord | null;
  TripAddOfferSelection: unknown;
  TripAddOfferPurchased?: unknown[];
  showNewHotelTemplate?: boolean;
  EnableDecisionAPIV2?: boolean;
};

export const initialState: BookingNext = {
  bookingNextData: null,
  bookedon: null,
  guid: null,
  cid: null,
  locatorkey: null,
  ccdCallCount: 0,
  ccdDeclineUrl: '',
  bookingNumber: '',
  baggageSelection: null,
  newCurrentList: [],
  newCurrentStep: 1,
  adsCurrentStep: 1,
  prevAdsCurrentStep: 1,
  optionalServicesList: null,
  baggageData: null,
  passangerList: null,
  showLoader: false,
  hotelDeal: null,
  carDeal: null,
  purchaseoptionalServicesList: [],
  seatMapSelectedPrice: 0,
  baggageSelected: false,
  isConfirmPaymentStep: false,
  paymentInProgress: false,
  isDunvellFareOpted: false,
  isApplePayBooking: false,
  isPazeBooking: false,
  isCarDealsLoaded: false,
  isHotelDealsLoaded: false,
  loadSeatmapSDK: false,
  getDataFromDecisionApi: false,
  isSwapCarHotel: false,
  isShowSeatmapOverhaulPostbooking: false,
  loadBaggageSDK: false,
  TripAddOffer: null,
  TripAddOfferSelection: null,
  TripAddOfferPurchased: [],
};

type HotelDealChange = { deal: ServiceRecord | null; showNewHotelTemplate: boolean };
type CarDealChange = {
  deal: ServiceRecord | null;
  getDataFromDecisionApi: boolean;
  EnableDecisionAPIV2: boolean;
};
type BaggageChange = { baggageSegments: BaggageSegment[] | null; isDunvellFareOpted: boolean };

export const bookingNextReducer = createReducer<BookingNext>(initialState, {
  [T.UPDATE_BOOKINGNEXT_DATA]: takeFields(
    'bookingNextData',
    'optionalServicesList',
    'newCurrentList',
    'cid',
    'locatorkey',
    'guid',
    'bookingNumber',
    'bookedon',
    'loadSeatmapSDK',
    'loadBaggageSDK',
  ),
  [T.UPDATE_CURRENT_LIST]: takeFields('newCurrentList', 'isSwapCarHotel'),
  [T.UPDATE_CCD_URL]: setField('ccdDeclineUrl'),
  [T.UPDATE_CCD_COUNT]: setField('ccdCallCount'),
  [T.UPDATE_NEW_CURRENT_STEP]: setField('newCurrentStep'),
  [T.UPDATE_ADS_CURRENT_STEP]: takeFields('adsCurrentStep', 'prevAdsCurrentStep'),
  [T.UPDATE_BAGGAGEBOOKINGNEXT]: (state, payload: BaggageChange) => ({
    ...state,
    baggageData: payload.baggageSegments,
    isDunvellFareOpted: payload.isDunvellFareOpted,
  }),
  [T.SHOW_BOOKINGNEXT_LOADER]: setField('showLoader'),
  [T.UPDATE_HOTEL_DEAL]: (state, payload: HotelDealChange) => ({
    ...state,
    hotelDeal: payload.deal,
    showNewHotelTemplate: payload.showNewHotelTemplate,
  }),
  [T.UPDATE_CAR_DEAL]: (state, payload: CarDealChange) => ({
    ...state,
    carDeal: payload.deal,
    getDataFromDecisionApi: payload.getDataFromDecisionApi,
    EnableDecisionAPIV2: payload.EnableDecisionAPIV2,
  }),
  [T.UPDATE_CAR_DEAL_STATUS]: setField('isCarDealsLoaded'),
  [T.UPDATE_HOTEL_DEAL_STATUS]: setField('isHotelDealsLoaded'),
  [T.UPDATE_PAX_LIST]: setField('passangerList'),
  [T.UPDATE_BOOKINGNEXT_ADS_PURCHASED_LIST]: (state, purchase: string) => ({
    ...state,
    purchaseoptionalServicesList: [...state.purchaseoptionalServicesList, purchase],
  }),
  [T.UPDATE_OPTIONALSERVICES_BN]: setField('optionalServicesList'),
  [T.UPDATE_SEATMAP_SELECTION_BN]: takeFields('seatMapSelectedPrice'),
  [T.UPDATE_BAGGAGE_SELECTION_BN]: setField('baggageSelected'),
  [T.UPDATE_CONFIRM_PAYMENT_STEP_BN]: setField('isConfirmPaymentStep'),
  [T.UPDATE_PAYMENT_PROGRESS_BN]: setField('paymentInProgress'),
  [T.UPDATE_APPLEPAY_DATA]: setField('isApplePayBooking'),
  [T.UPDATE_PAZEPAY_DATA]: setField('isPazeBooking'),
  [T.SHOW_SEATMAP_OVERHAUL_POSTBOOKING]: setField('isShowSeatmapOverhaulPostbooking'),
  [T.UPDATE_ANCILLARY_TRIP_ADD_OFFER]: setField('TripAddOffer'),
  [T.UPDATE_ANCILLARY_TRIP_ADD_OFFER_SELECTION]: setField('TripAddOfferSelection'),
  [T.UPDATE_ANCILLARY_TRIP_ADD_OFFER_PURCHASED]: (state, purchases: unknown[]) => ({
    ...state,
    TripAddOfferPurchased: [...(state.TripAddOfferPurchased ?? []), ...purchases],
  }),
  [T.CLEAR_ANCILLARY_TRIP_ADD_OFFER]: setTo({ TripAddOffer: null }),
});

export const selectBookingNext = (state: { bookingNext: BookingNext }) => state.bookingNext;
