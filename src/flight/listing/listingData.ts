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
 * What the calls that change the list of fares answer. Each sends a part of it, so a field may be missing that the
 * store holds already.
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
  /** Where the banner of other dates and airports stands; 0 leaves it where it is. */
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

/** The results of a search. All amounts are in the portal's base currency. */
export type ListingData = ListPart & {
  sid: number;
  /** While false the service still searches and is asked again. */
  IsSearchCompleted: boolean;
  IsMiniSearchCompleted: boolean;
  IsExactSearchCompleted?: boolean;
  IsNonExactSearchCompleted: boolean;
  criteria?: Criteria | null;
  airlines?: AirlineNames | null;
  matrix?: ListingMatrix | null;
  matrixV2?: unknown;
  /** The trip that was chosen by itself, each way apart. */
  selectedTrip?: Contract | null;

  // Of a listing that is recommended in place of a fare that sold out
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
  /** Timing and impressions are reported for this answer. */
  saveSearchCompleteEvent?: boolean;
  SearchResponseTime?: number;
  listingApiTime?: number;

  // What the service knows of the visitor
  SessionId?: string;
  lmsPhoneNumber?: string;
  savedEmail?: string;

  IsNearByExist: boolean;
  IsFlexiFaresExist: boolean;
  IsSRI: boolean;
  IsShowModifySearchBanner: boolean;
  IsNewsletterSignUp: boolean;
  IsRecommenderScoreExist: boolean;
  /** Results may show before the search has finished. */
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

/** What the app adds to an answer before it is stored. */
export type StoredListingData = ListingData & {
  /** The query of the search. */
  search: string;
  searchKey: string;
  /** The link that leads back to the search when the session has ended. */
  deeplink?: string;
  ContractStatus?: number;
};

export type ListingAnswer = {
  Data?: ListingData | null;
  /** The query of the search behind "/?". */
  RedirectURL?: string;
  /** False once the visitor's session has ended; the client then leads the way. */
  IsSession?: boolean;
};

export type ListingStatusAnswer = {
  /** The results are out of date. */
  Data?: boolean;
  /** What became of the chosen fare; -1 for nothing. */
  Status?: number;
  RedirectURL?: string;
};

/** What the page asks for, as its address tells. */
export type ListingParams = {
  sid: number;
  isRecommended: boolean;
  issoldout: string | false;
  showInternalDetails?: boolean;
  /** Empty when the address names a running search. */
  searchKey?: string;
  /** A whole query that takes the place of the address's own. */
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
  /** The first request of a search. */
  isImp: boolean;
  /** How many fares the page shows already. */
  locCount: number;
  boundType?: number;
  disableEachway?: boolean;
};
