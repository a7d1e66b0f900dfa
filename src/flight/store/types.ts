import type { Currency } from '../../platform/globals';

export type { Currency };

/** Variations that the service or the experiment SDK chose, by experiment name. */
export type ExperimentVariations = Record<string, string | boolean | number | null | undefined>;

/** Airline names by airline code. */
export type AirlineNames = Record<string, string>;

// The search form

export type TripType = 'ONEWAYTRIP' | 'ROUNDTRIP' | 'MULTICITY';

/** One flight of the search form. "Countory" is the services' spelling. */
export type Segment = {
  origin: string;
  originText: string;
  originCountoryCode: string;
  originTimeZone?: string;
  originMCity?: string;
  destination: string;
  destinationText: string;
  destinationCountoryCode: string;
  destinationTimeZone?: string;
  destinationMCity?: string;
  /**
   * Local midnight of the departure day, in whole seconds. An empty text if a change to multi-city has removed the
   * return day.
   */
  date: number | null | '';
  departureTime: string;
  /**
   * Types of the flight's origin (`floctype`) and destination (`tloctype`). On the return flight of a round trip,
   * `tloctype` is the type of the trip's destination.
   */
  floctype?: string;
  tloctype?: string;
};

export type Travelers = {
  adults: number;
  seniors: number;
  child: number;
  infantsOnLap: number;
  infantsOnSeat: number;
  /**
   * Age of each child, or an empty text if none is chosen yet. Searches stored by the web site contain the ages as
   * text.
   */
  childAge: (number | string)[] | null;
};

export type PreferredAirline = { code: string | null; value: string | null };

export type FlightSearchDetails = {
  segments: Segment[];
  travelers: Travelers;
  /** 1 economy, 5 premium economy, 2 business, 3 first */
  serviceClass: number;
  preferredAirline: PreferredAirline | null;
  tripType: TripType;
  isDirectFlight: boolean;
  isOpenJaw: boolean;
  isDomesticSearch: boolean;
  isFlexibleDate: boolean;
  travelerClass: boolean;
  email: string;
  isEditSearch?: boolean;
  enableSearchWidgetUMNR?: boolean;
  prefferedAirline?: PreferredAirline | string | null;
};

declare global {
  /** Complete search form that the host may set before the app is loaded. New searches start from it. */
  var widgetInitialState: FlightSearchDetails | undefined;
}

/** Place from the location suggestions. For typed text, `Code` and `Text` are the same. */
export type LocationSuggestion = {
  Code: string;
  Text: string;
  CountoryCode: string;
  Timezone: string;
  MCity?: string;
  Type?: string;
  floctype?: string;
  tloctype?: string;
};

// The search criteria that the services receive and send back

export type CriteriaFlight = {
  originAirportCode: string;
  originAirportName: string;
  originCountoryCode: string;
  originCountryName?: string;
  originCity?: string;
  originState?: string;
  originRegion?: string;
  destinationAirportCode: string;
  destinationAirportName: string;
  destinationCountoryCode: string;
  destinationCountryName?: string;
  destinationCity?: string;
  destinationState?: string;
  destinationRegion?: string;
  /** Begins with yyyy-mm-ddTHH:MM, local time at the airport. */
  flightDate: string;
  departureTime?: string;
};

export type Criteria = {
  numTravelers: {
    adults: number;
    seniors: number;
    children: number;
    lapInfants: number;
    seatInfants: number;
    /** Older children. Most services include them in `children`. */
    kids?: number;
    childAge?: (number | string)[] | null;
    /** Sent by this app. The services return `Total` instead. */
    total?: number;
    Total?: number;
  };
  /** 1 one way, 2 round trip, 3 open-jaw round trip, 4 multi-city */
  tripType: number;
  seatClass: number;
  DirectFlight: boolean;
  flights: CriteriaFlight[];
  PreferredAirlines: string | null;
  Sorting?: string;
  eachWayDefault?: boolean;
  enableSearchWidgetUMNR?: boolean;
  isFlexibleDate?: boolean;
  isEditSearch?: boolean;
  isInternationalSearch?: boolean;
};

// A fare offer

export type ContractFlight = {
  AirlineCode: string;
  AirlineName: string;
  FlightNumber: string | number;
  OperatedBy?: string;
  OperatedByText?: string;
  DepartureAirport: string;
  ArrivalAirport: string;
  DepartureAirportName: string;
  ArrivalAirportName: string;
  DepartureCountryName?: string;
  ArrivalCountryName?: string;
  DepartureCountryCode?: string;
  ArrivalCountryCode?: string;
  DepartureState?: string;
  ArrivalState?: string;
  BrandId?: string | number;
  FareBasis?: string;
  /** Local time at the airport, without a time zone. */
  departDate: string;
  arrivalDate: string;
  FlightDuration: string;
  ClassOfService?: string;
  Cabin: string;
  CurrentBrandName?: string;
  /** "BUS" means a bus, "TRN" and "TRS" a train. */
  Equipment?: string;
  EquipmentDetail?: string;
  Layover?: string;
  IsAirportChange?: boolean;
  IsTechnicalStop?: boolean;
  IsBaggageAlert?: boolean;
  IsBaggageAlertSRI?: boolean;
  IsShowVisaSRI?: boolean;
  BaggageAlertText?: string;
  VisaType?: string;
  RegionName?: string;
  cibtvisasLink?: string;
  /** True if a better fare brand is sold for this flight. */
  IsFlightUpgradable?: boolean;
};

export type ContractTrip = {
  ListOfFlight: ContractFlight[];
  airlineCode: string;
  stops: number;
  /** Such as "5h 20m". */
  travelTime: string;
  BoundType?: number;
  /** Hours and minutes, such as "02:35". `Duration` is the time in the air, `TotalDuration` includes the layovers. */
  Duration?: string;
  TotalDuration?: string;
  isNearByOrigin?: boolean;
  isNearByDestination?: boolean;
  IsAlternateDate?: boolean;
  IsLmf?: number;
  NoOfReturnFlight?: number;
  BaggageAllowance?: unknown;
};

/** Fare offer, identified by `XmlId` and `ContractLocatorKey` together. Amounts are in the portal's base currency. */
export type Contract = {
  XmlId: number | string;
  ContractLocatorKey: string;
  Sid?: number | string;
  PriceDetails: { DisplayPrice: number; IsAvg?: boolean; MaxAllowedRedeemAmount?: number };
  /**
   * One trip for each flight of the search, in travel order. Fares listed or chosen for a single direction have only
   * one.
   */
  trips: ContractTrip[];
  /** How much of the itinerary the fare hides. */
  OpaqueType: number;
  Label?: string;
  SCRecommendationScore?: number;
  RecommendedContractIndex?: number;
  IsAnchorSearchFare?: boolean;
  Sponsored?: boolean;
  SponsoredMessage?: string;
  CFARLisitingResponse?: { DisplayPrice: number };
  ValidatingCarrier?: string;
  fareFamilies?: unknown[];
  IsAAOpaque?: boolean;
  IsHiddenDeal?: boolean;
  IsBrevassa?: boolean;
  IsBrevassaGuarantee?: boolean;
  IsSRI?: boolean;
  IsUpgradable?: boolean;
  IsFirstFlightUpgradable?: boolean;
  IsLastFlightUpgradable?: boolean;
  IsTrainService?: boolean;
  IsAlternateCabin?: boolean;
  SelectedCabinName?: string;
  IsFarefamilyPopupDisplay?: boolean;
  IsRecommend?: boolean;
  IsCheapest?: boolean;
  IsBorderCity?: boolean;
  IsNearByAirport?: boolean;
  IsAlternateDate?: boolean;
  IsCUG?: boolean;
  IsLCCContract?: boolean;
  /** True if the airline requires a phone number. */
  IsCTCMandatory?: boolean;
  IsShowCancelPolicy?: boolean;
  IsFareFamilyFare?: boolean;
  engine?: string;
  airlineCode?: string;
  alternateDate?: string;
  alternateMsgType?: string;
  savingAmount?: number;
  IsDepartTripSelected?: boolean;
  SimiliarContractsList?: Contract[];
  /** The fields below are added by the app. */
  isRecentViewContract?: string;
  isLastViewContract?: boolean;
  selectedIndex?: number;
};

// Filters of the results

type FilterBounds = {
  MinPrice?: number;
  MaxPrice?: number;
  MinDepartTime?: string;
  MaxDepartTime?: string;
  MinDepLandTime?: string;
  MaxDepLandTime?: string;
  MinReturnTime?: string;
  MaxReturnTime?: string;
  MinRetLandTime?: string;
  MaxRetLandTime?: string;
  MaxDepartLayoverTime?: number;
  MaxReturnLayoverTime?: number;
  TotalDepartDuration?: number;
  TotalReturnDuration?: number;
};

type AirportFilters<Value> = {
  DepartAirports?: Value;
  DepLandAirports?: Value;
  ReturnAirports?: Value;
  RetLandAirports?: Value;
  LayOverLocations?: Value;
  ReturnLayOverLocations?: Value;
};

export type FilterOption = { Code: string; Price?: number; Text?: string; Count?: number };

/** Available filters: their options and widest ranges. */
export type DefaultFlightFilter = FilterBounds &
  AirportFilters<FilterOption[]> & {
    NewStops?: FilterOption[];
    AirlineCodes?: FilterOption[];
    Alliances?: FilterOption[];
  };

/** Filters in use. Several options are joined to one text, and "all" means no filter. */
export type SelectedFlightFilter = FilterBounds &
  AirportFilters<string> & {
    isDynamic?: boolean;
    isTouched?: Record<string, boolean>;
    NewStops?: string;
    Airlines?: string;
    Alliances?: string;
    FlightNumber?: string;
    Supplier?: string;
    Engine?: string;
    ShowFlexibleChange?: boolean;
    ShowFlexibleCancellation?: boolean;
    MinDepartLayoverTime?: number;
    MinReturnLayoverTime?: number;
    /** True for each range that the traveller has changed. */
    PriceApplied?: boolean;
    DepartTimeApplied?: boolean;
    DepLandTimeApplied?: boolean;
    ReturnTimeApplied?: boolean;
    RetLandTimeApplied?: boolean;
    TotalDepartDurationApplied?: boolean;
    TotalReturnDurationApplied?: boolean;
    MaxDepartLayoverTimeApplied?: boolean;
    ReturnLayoverTimeApplied?: boolean;
    sameDepartAirport?: boolean;
    sameReturnAirport?: boolean;
    ShowAlternateDate?: boolean;
    ShowAlternateNearbyAirport?: boolean;
    selectedTab?: string;
    AlternateDepartDate?: string;
    AlternateReturnDate?: string;
    Page?: number;
    Boundtype?: number;
    XmlID?: number;
  };

/** Lowest fare for another pair of dates, as returned by the listing service. */
export type FlexiFare = { departureDate: string; returnDate?: string; price: number };

// Baggage that a fare includes

export type AllowanceItem = {
  /** 1 carry-on bag, 2 personal item */
  Type?: number | string;
  Quantity?: number;
  Description?: string[] | null;
};

/** Baggage included on one trip of the fare. */
export type BaggageAllowanceRecord = {
  Allowances?: AllowanceItem[] | null;
  CheckedBagAllowances?: AllowanceItem[] | null;
  BaggageLink?: string;
  BaggageCarrier?: string;
  BaggageCarrierName?: string;
};
