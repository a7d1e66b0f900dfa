import { createReducer, setField, setTo, takeFields } from '../reducers';
import type { AirlineNames, Contract, Criteria, ExperimentVariations, FlexiFare } from '../types';
import { listingActionTypes as types } from './listingActionTypes';

/**
 * Stored response of the listing service. Each response replaces the whole record, so optional fields that it does not
 * set are lost.
 */
export type ListingRecord = {
  sid: number | null;
  search: string;
  searchKey: string;
  deeplink: string;
  isDestroyed?: boolean;
  isSearchCompleted: boolean;
  isMiniSearchCompleted: boolean;
  criteria: Criteria | null;
  flexiFares: FlexiFare[] | null;
  isNearByExist: boolean;
  isFlexiFaresExist: boolean;
  flagEachWayDepartSelect: boolean;
  flagEachWay: boolean;
  selectedTrip: Contract | null;
  IsSRI: boolean;
  showCallPulse: boolean;
  searchError: string;
  disableSearchErrorPopup?: boolean;
  isShowModifySearchBanner: boolean;
  isNewsletterSignUp: boolean;
  isFareAlertSignUp?: boolean;
  isRecommenderScoreExist: boolean;
  bestMinPrice?: number;
  showPartialListing: boolean;
  listingAvgPrice?: number;
  ExactAvgPrice: number;
  totalPriceWithDisount?: number;
  soldoutContract?: Contract | null;
  airlines: AirlineNames | null;
  LowestFareForAlternateDate: number;
  LowestExactFare: number;
  LowestFare: number;
  InvalidAirPortList: unknown[] | null;
  ShoWBellIcon: boolean;
  ShowAlternateMsg: boolean;
  NoResultMessageType: string;
  IsExpressCheckout: boolean;
  isRecommended: boolean | null;
  DefaultValueOpaqueType: number;
  showListing: boolean;
  IsEachWayTripSelection: boolean;
  IsShowAppDownLoadBanner: boolean;
  DisplayIndexOfAppBanner: number;
  OmbrixTestList: ExperimentVariations;
  ContractStatus: number;
  IsAlternateCabin: boolean;
  MaxAllowedRedeemAmount: number;
  MaxAllowedPriceLoyaltyRR: number;
  LmsPopUpDelayToShow: number;
  EnabledBaggageAllowanceV2: boolean;
  EnableGraphSliderFilters: boolean;
  LowestFareMaxAllowedRedeemAmount: number;
  LowestNonExactFare: number;
  isModalPopupVisible?: boolean;
  IsSimiliarFlightsGroupingEnabled: boolean;
  isLoaderBar?: boolean;
  groupContractList?: Contract[];
  uniqueSearchKey: string;
  flexiBannerIndex: number;
  IsNonExactSearchCompleted: boolean;
  showCheapestBanner: boolean;
  bannerIndexInfo: unknown[];
  additionalCarrierSearchCount?: string;
  showedInActvityPopup?: boolean;
  IsGetPromoCodeCopyChange?: boolean;
  enableFiltersOnEachway?: boolean;
  ShowAlternateMatrixBanner?: boolean;
  ChannelName?: string;
  IsExactSearchCompleted?: boolean;
};

export const initialState: ListingRecord = {
  sid: null,
  search: '',
  searchKey: '',
  deeplink: '',
  isDestroyed: false,
  isSearchCompleted: false,
  isMiniSearchCompleted: false,
  criteria: null,
  flexiFares: null,
  isNearByExist: false,
  isFlexiFaresExist: false,
  flagEachWayDepartSelect: false,
  flagEachWay: false,
  selectedTrip: null,
  IsSRI: false,
  showCallPulse: false,
  searchError: '',
  disableSearchErrorPopup: false,
  isShowModifySearchBanner: false,
  isNewsletterSignUp: false,
  isFareAlertSignUp: false,
  isRecommenderScoreExist: false,
  bestMinPrice: 0,
  showPartialListing: false,
  listingAvgPrice: 0,
  ExactAvgPrice: 0,
  totalPriceWithDisount: 0,
  soldoutContract: null,
  airlines: null,
  LowestFareForAlternateDate: 0,
  LowestExactFare: 0,
  LowestFare: 0,
  InvalidAirPortList: null,
  ShoWBellIcon: false,
  ShowAlternateMsg: false,
  NoResultMessageType: 'NONE',
  IsExpressCheckout: false,
  isRecommended: null,
  DefaultValueOpaqueType: -1,
  showListing: false,
  IsEachWayTripSelection: false,
  IsShowAppDownLoadBanner: false,
  DisplayIndexOfAppBanner: 3,
  OmbrixTestList: {},
  ContractStatus: 0,
  IsAlternateCabin: false,
  MaxAllowedRedeemAmount: 0,
  MaxAllowedPriceLoyaltyRR: 0,
  LmsPopUpDelayToShow: 15,
  EnabledBaggageAllowanceV2: false,
  EnableGraphSliderFilters: false,
  LowestFareMaxAllowedRedeemAmount: 0,
  LowestNonExactFare: 0,
  isModalPopupVisible: false,
  IsSimiliarFlightsGroupingEnabled: false,
  isLoaderBar: false,
  groupContractList: [],
  uniqueSearchKey: '',
  flexiBannerIndex: 0,
  IsNonExactSearchCompleted: false,
  showCheapestBanner: false,
  bannerIndexInfo: [],
};

type AlternateListing = {
  criteria: Criteria;
  selectedTrip: Contract | null;
  IsRecommenderScoreExist: boolean;
  flexiFares: FlexiFare[] | null;
};

export const listingRecordReducer = createReducer<ListingRecord>(initialState, {
  [types.DISTROY_LISTING]: setTo({ isDestroyed: true }),
  [types.CLEAR_SEARCH_ERROR]: setTo({ disableSearchErrorPopup: true }),
  [types.RESET_SOLDOUT_MSG]: setTo({ ContractStatus: 0 }),
  [types.UPDATE_ALTERNATE_LISTING]: (state, payload: AlternateListing) => ({
    ...state,
    criteria: payload.criteria,
    selectedTrip: payload.selectedTrip,
    isRecommenderScoreExist: payload.IsRecommenderScoreExist,
    flexiFares: payload.flexiFares,
  }),
  [types.UPDATE_LOADER_AIRLINES]: setField('airlines'),
  [types.UPDATE_AIRLINES]: setField('airlines'),
  [types.UPDATE_LISTING_VISIBILITY]: setField('showListing'),
  [types.MODAL_POPUP_VISIBILITY]: setField('isModalPopupVisible'),
  [types.UPDATE_FLEXI_FARES]: setField('flexiFares'),
  [types.UPDATE_LISTING_OMBRIX_TEST]: setField('OmbrixTestList'),
  [types.SHOW_LOADER_BAR]: setField('isLoaderBar'),
  [types.UPDATE_FLEXIBANNERINDEX]: setField('flexiBannerIndex'),
  [types.SHOW_CHEAPESTBANNER]: setField('showCheapestBanner'),
  [types.UPDATE_BANNERINDEX]: setField('bannerIndexInfo'),
});

/** Prices of a recommended listing, and the sold-out fare that it replaces. */
export type RecommendedListing = {
  listingAvgPrice: number;
  totalPriceWithDisount: number;
  soldoutContract: Contract | null;
  totalRedeemAmount?: number;
};

export const recommendedListingReducer = createReducer<RecommendedListing>(
  { listingAvgPrice: 0, totalPriceWithDisount: 0, soldoutContract: null },
  {
    [types.UPDATE_RECOMMENDEDLISTING]: takeFields(
      'listingAvgPrice',
      'totalPriceWithDisount',
      'soldoutContract',
    ),
  },
);
