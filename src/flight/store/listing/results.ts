import { createReducer, replaceState, setField, takeFields } from '../reducers';
import type { Contract, FlexiFare } from '../types';
import { listingActionTypes as types } from './listingActionTypes';

/** Matrix of airlines and stops above the results. "all" means that nothing is selected. */
export type Matrix = {
  data: unknown[];
  isFirstRowFlights: boolean;
  isSecondRowFlights: boolean;
  isThirdRowFlights: boolean;
  stops: unknown[];
  selectedAirlines: string;
  selectedStops: string;
  selectedMatrixSlide?: number;
};

export const initialMatrix: Matrix = {
  data: [],
  isFirstRowFlights: false,
  isSecondRowFlights: false,
  isThirdRowFlights: false,
  stops: [],
  selectedAirlines: 'all',
  selectedStops: 'all',
  selectedMatrixSlide: 0,
};

export const matrixReducer = createReducer<Matrix>(initialMatrix, {
  [types.UPDATE_MATRIX]: takeFields(
    'data',
    'isFirstRowFlights',
    'isSecondRowFlights',
    'isThirdRowFlights',
    'stops',
    'selectedAirlines',
    'selectedStops',
  ),
  [types.UPDATE_MATRIX_SELECTION]: takeFields('selectedAirlines', 'selectedStops'),
  [types.UPDATE_MATRIX_SLIDE]: takeFields('selectedMatrixSlide'),
});

/** Fare for one pair of dates. `LowestFare` is the lowest fare for the searched dates. */
export type AlternateFare = {
  dep: Date;
  ret: Date | null;
  isSelected: boolean;
  LowestFare: number;
  isCheaper: boolean;
  /** `price` is the whole part of `displayPrice`, and `priceFloat` has its two decimals. */
  price: number;
  priceFloat: string;
  displayPrice: number;
};

export type AlternateMatrix = {
  alternateRawFares: FlexiFare[] | null;
  /**
   * Fares by departure date as "mm/dd/yyyy". For a round trip, "-" and the return date follow. The cheapest fare comes
   * first.
   */
  alternateFares: Record<string, AlternateFare[]> | null;
  arrivals: Date[] | null;
  departs: Date[] | null;
  /** Missing after each new matrix until the search for other dates reports its status again. */
  alternateNewSearchStatus?: string;
  selectedAlternateDepartDate?: string | null;
  selectedAlternateReturnDate?: string | null;
};

export const initialAlternateMatrix: AlternateMatrix = {
  alternateRawFares: null,
  alternateFares: null,
  arrivals: null,
  departs: null,
  alternateNewSearchStatus: 'true',
  selectedAlternateDepartDate: null,
  selectedAlternateReturnDate: null,
};

type AlternateSearchStatus = { alternateStatus: string; DepartDate: string; ReturnDate: string };

export const alternateMatrixReducer = createReducer<AlternateMatrix>(initialAlternateMatrix, {
  [types.UPDATE_ALTERNATE_MATRIX]: replaceState(),
  [types.RESET_ALTERNATE_MATRIX]: () => initialAlternateMatrix,
  [types.UPDATE_ALTERNATE_SEARCH_STATUS]: (state, payload: AlternateSearchStatus) => ({
    ...state,
    alternateNewSearchStatus: payload.alternateStatus,
    selectedAlternateDepartDate: payload.DepartDate,
    selectedAlternateReturnDate: payload.ReturnDate,
  }),
});

/** Fares loaded so far, and the number of the last loaded page. */
export type ContractList = { contracts: Contract[]; page: number };

export const contractListReducer = createReducer<ContractList>(
  { contracts: [], page: 1 },
  {
    [types.UPDATE_CONTRACTS]: (state, { contracts, page }: { contracts: Contract[]; page?: number }) => ({
      ...state,
      contracts,
      page: page || 1,
    }),
    [types.APPEND_CONTRACTS]: (state, { contracts, page }: ContractList) => ({
      ...state,
      contracts: [...state.contracts, ...contracts],
      page,
    }),
    [types.UPDATE_PAGE]: takeFields('page'),
    [types.UPDATE_SIMILAR_CONTRACT]: setField('contracts'),
  },
);

/** Tab of the results page. A `MinPrice` below 0 means that the tab has no fares. */
export type ListingTab = { Title: string; Value: string; MinPrice: number; IsShowNudge?: boolean };

export type Tabs = {
  selectedTab: string;
  tabList: ListingTab[] | null;
  sortList: unknown[] | null;
  /** True if at least one loaded fare can be cancelled for any reason. */
  cfarContractAvailable: boolean;
  scoresApiCallStatus?: boolean;
};

export const tabsReducer = createReducer<Tabs>(
  {
    selectedTab: 'all',
    tabList: null,
    sortList: null,
    cfarContractAvailable: false,
    scoresApiCallStatus: false,
  },
  {
    [types.UPDATE_TABLIST]: takeFields('tabList', 'sortList', 'selectedTab'),
    [types.UPDATE_SELECTED_TAB]: setField('selectedTab'),
    [types.UPDATE_SORTLIST]: setField('sortList'),
    [types.UPDATE_TABS]: setField('tabList'),
    [types.UPDATE_CFARSTATUS]: setField('cfarContractAvailable'),
    [types.UPDATE_SCOREAPICALL]: (state, { apiCall }: { apiCall: boolean }) => ({
      ...state,
      scoresApiCallStatus: apiCall,
    }),
  },
);
