import type { UnknownAction } from 'redux';
import { keepSameData } from '../../../common/records/sameData';
import { createReducer, keepSame, setField, takeFields } from '../reducers';
import type { AirlineNames } from '../types';
import { type FilterRecord, filterReducer, initialState as initialFilter, takeFilterAnswer } from './filter';
import { listingActionTypes as types } from './listingActionTypes';
import * as choices from './listingChoices';
import {
  type ListingRecord,
  listingRecordReducer,
  type RecommendedListing,
  recommendedListingReducer,
} from './record';
import * as results from './results';

export type AirListing = {
  listing: ListingRecord;
  recommendedlisting: RecommendedListing;
  matrix: results.Matrix;
  matrixv2: unknown;
  filter: FilterRecord;
  contractList: results.ContractList;
  tabs: results.Tabs;
  baggageFee: unknown;
  alternateMatrix: results.AlternateMatrix;
  eachWay: choices.EachWay;
  farefamilyModel: choices.FareFamilyModel;
  /**
   * Scroll offsets of the results at the moment when the traveller chose one direction separately, and when they chose
   * a fare.
   */
  eachWaySelectScrollPosition: number;
  selectContractScrollPosition: number;
  showedInActvityPopup: boolean;
  rewardPoints: choices.RewardPoints;
  promoCode: choices.ListingPromoCode;
  showListingCoachmarkNative: boolean;
  /** Airlines that fly the searched route. */
  airlineAnimationListing: AirlineNames;
  /** "departure" if the traveller chooses the outbound flight first. */
  compactListingToggle: string;
};

/** Data that one response of the listing service puts into the store. */
export type ListingUpdate = {
  listingData: ListingRecord;
  recommendedlistingData: RecommendedListing;
  eachWayData: choices.EachWay;
  matrixData: results.Matrix | null;
  matrixv2: unknown;
  contractData: results.ContractList;
  AlternateFareData: results.AlternateMatrix;
  tabsData: results.Tabs;
  filterData: Partial<FilterRecord>;
};

type Records = Omit<
  AirListing,
  | 'matrixv2'
  | 'eachWaySelectScrollPosition'
  | 'selectContractScrollPosition'
  | 'showedInActvityPopup'
  | 'showListingCoachmarkNative'
  | 'airlineAnimationListing'
  | 'compactListingToggle'
>;

const reduceRecords = (state: Partial<Records>, action: UnknownAction): Records => ({
  listing: listingRecordReducer(state.listing, action),
  recommendedlisting: recommendedListingReducer(state.recommendedlisting, action),
  matrix: results.matrixReducer(state.matrix, action),
  filter: filterReducer(state.filter, action),
  contractList: results.contractListReducer(state.contractList, action),
  baggageFee: choices.baggageFeeReducer(state.baggageFee, action),
  alternateMatrix: results.alternateMatrixReducer(state.alternateMatrix, action),
  eachWay: choices.eachWayReducer(state.eachWay, action),
  promoCode: choices.promoCodeReducer(state.promoCode, action),
  farefamilyModel: choices.fareFamilyReducer(state.farefamilyModel, action),
  tabs: results.tabsReducer(state.tabs, action),
  rewardPoints: choices.rewardPointsReducer(state.rewardPoints, action),
});

const initialRecords = reduceRecords({}, { type: '' });

const initialState: AirListing = {
  listing: initialRecords.listing,
  recommendedlisting: initialRecords.recommendedlisting,
  matrix: initialRecords.matrix,
  matrixv2: null,
  filter: initialRecords.filter,
  contractList: initialRecords.contractList,
  tabs: initialRecords.tabs,
  baggageFee: initialRecords.baggageFee,
  alternateMatrix: initialRecords.alternateMatrix,
  eachWay: initialRecords.eachWay,
  farefamilyModel: initialRecords.farefamilyModel,
  eachWaySelectScrollPosition: 0,
  selectContractScrollPosition: 0,
  showedInActvityPopup: false,
  rewardPoints: initialRecords.rewardPoints,
  promoCode: initialRecords.promoCode,
  showListingCoachmarkNative: false,
  airlineAnimationListing: {},
  compactListingToggle: 'roundtrip',
};

export const airListingReducer = createReducer<AirListing>(
  initialState,
  {
    [types.RESET_LISTING]: () => initialState,
    [types.UPDATE_LISTING]: (state, payload: ListingUpdate) => ({
      ...state,
      // Repeated requests often return the same data in new objects. Keeping the old objects avoids needless rendering.
      listing: keepSameData(state.listing, payload.listingData),
      recommendedlisting: keepSame(state.recommendedlisting, payload.recommendedlistingData),
      eachWay: keepSame(state.eachWay, payload.eachWayData),
      matrix: keepSame(state.matrix, payload.matrixData || results.initialMatrix),
      matrixv2: payload.matrixv2,
      contractList: keepSame(state.contractList, payload.contractData),
      alternateMatrix: keepSame(state.alternateMatrix, payload.AlternateFareData),
      tabs: keepSameData(state.tabs, payload.tabsData),
      filter: keepSame(state.filter, takeFilterAnswer(initialFilter, payload.filterData ?? initialFilter)),
    }),
    [types.UPDATE_POSITION]: takeFields('eachWaySelectScrollPosition', 'selectContractScrollPosition'),
    [types.UPDATE_INACTIVITY_VISIBILITY]: setField('showedInActvityPopup'),
    [types.SHOW_LISTING_COACHMARK_NATIVE]: setField('showListingCoachmarkNative'),
    [types.UPDATE_LISTING_ANIMATION]: setField('airlineAnimationListing'),
    [types.UPDATE_TOGGLE]: setField('compactListingToggle'),
  },
  { otherwise: (state, action) => ({ ...state, ...reduceRecords(state, action) }) },
);
