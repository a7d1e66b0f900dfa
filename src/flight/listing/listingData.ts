import type { ListingTab } from '../store/listing/results';
import type {
  AirlineNames,
  Contract,
  Criteria,
  DefaultFlightFilter,
  ExperimentVariations,
  FlexiFare,
  SelectedFlightFilter,
} from '../store/types';

/**
 * Response of the calls that change the list of fares. Each one sends only a part, so fields that the store already
 * holds may be missing.
 */
export type ListPart = {
  DefaultFlightFilter?: DefaultFlightFilter | null;
  SelectedFlightFilter?: SelectedFlightFilter | null;
  TotalResult?: number;
  ShowFilteredMsg?: string;
  EnableFiltersOnEachway?: boolean;
  /** One page of fares, in the service's order. */
  contracts?: Contract[] | null;
  flexiFares?: FlexiFare[] | null;
  TabList?: ListingTab[] | null;
  SortList?: unknown[] | null;
  /**
   * Index of the card below which the banner for other dates and airports appears, or -1 for no banner. In responses
   * that change a list already shown, 0 keeps the previous index.
   */
  flexiBannerIndex?: number;
  BannerIndexInfo?: unknown[];
};

export type ListingMatrix = {
  data?: unknown[] | null;
  isFirstRowFlights: boolean;
  isSecondRowFlights: boolean;
  isThirdRowFlights: boolean;
  stops: unknown[];
};

/** All amounts are in the portal's base currency. */
export type ListingData = ListPart & {
  sid: number;
  /** False while the service is still searching, and has to be asked again. */
  IsSearchCompleted: boolean;
  IsMiniSearchCompleted: boolean;
  IsExactSearchCompleted?: boolean;
  IsNonExactSearchCompleted: boolean;
  criteria?: Criteria | null;
  airlines?: AirlineNames | null;
  matrix?: ListingMatrix | null;
  matrixV2?: unknown;
  /** The flight that was chosen first, while the outbound and return flights are chosen separately. */
  selectedTrip?: Contract | null;

  // For a list of fares recommended instead of a sold-out one
  soldoutContract?: Contract | null;
  listingAvgPrice?: number;
  totalPriceWithDisount?: number;
  totalRedeemAmount?: number;

  SearchError?: string;
  LowestFare: number;
  LowestFareForExactMatch: number;
  LowestFareForAlternateDate: number;
  LowestNonExactFare: number;
  AvgPrice?: number;
  /** Three counts joined by "_". */
  AdditionCarrierSearchCount?: string;
  OmbrixTestList: ExperimentVariations;
  DefaultValueOpaqueType: number;
  /** True if timing and impressions are reported for this response. */
  saveSearchCompleteEvent?: boolean;
  SearchResponseTime?: number;
  listingApiTime?: number;

  // What the service knows about the visitor
  SessionId?: string;
  lmsPhoneNumber?: string;
  savedEmail?: string;

  IsNearByExist: boolean;
  IsFlexiFaresExist: boolean;
  IsSRI: boolean;
  IsShowModifySearchBanner: boolean;
  IsNewsletterSignUp: boolean;
  IsRecommenderScoreExist: boolean;
  /** True if results may be shown before the search has finished. */
  showPartialListing: boolean;
  InvalidAirPortList: unknown[] | null;
  ShoWBellIcon: boolean;
  ShowAlternateMsg: boolean;
  NoResultMessageType: string;
  isExpressCheckout: boolean;
  IsEachWayTripSelection: boolean;
  IsShowAppDownLoadBanner: boolean;
  DisplayIndexOfAppBanner: number;
  IsGetPromoCodeCopyChange?: boolean;
  IsSimiliarFlightsGroupingEnabled: boolean;
  ShowAlternateMatrixBanner?: boolean;
  IsAlternateCabin: boolean;
  MaxAllowedRedeemAmount: number;
  LowestFareMaxAllowedRedeemAmount: number;
  MaxAllowedPriceLoyaltyRR: number;
  LmsPopUpDelayToShow: number;
  EnabledBaggageAllowanceV2: boolean;
  EnableGraphSliderFilters: boolean;
  ChannelName?: string;
  uniqueSearchKey: string;
  GTMFareTrack?: unknown;
};

export type StoredListingData = ListingData & {
  /** The query of the search. */
  search: string;
  searchKey: string;
  /** Link that leads back to the search after the session has ended. */
  deeplink?: string;
  ContractStatus?: number;
};

export type ListingAnswer = {
  Data?: ListingData | null;
  /** Query of the search, after "/?". */
  RedirectURL?: string;
  /** False once the visitor's session has ended. The HTTP client then handles the redirect. */
  IsSession?: boolean;
};

export type ListingStatusAnswer = {
  /** True if the results are out of date. */
  Data?: boolean;
  /** Status of the chosen fare, or -1 for none. */
  Status?: number;
  RedirectURL?: string;
};

/** What the page requests, according to its address. */
export type ListingParams = {
  sid: number;
  isRecommended: boolean;
  issoldout: string | false;
  showInternalDetails?: boolean;
  /** Empty when the address names a running search. */
  searchKey?: string;
  /** Complete query that replaces the one in the address. */
  ext?: string;
  cntKey?: string;
  boundType?: number;
  newListingMobile?: boolean;
};

export type ListingRequest = {
  sid: number;
  issoldout: boolean;
  isrecommended: boolean;
  cntKey?: string;
  /** True for the first request of a search. */
  isImp: boolean;
  /** Number of fares on the page if it did not use the previous response, otherwise 0. */
  locCount: number;
  boundType?: number;
  disableEachway?: boolean;
};
