import type { Currency } from '../../platform/globals';

export type { Currency };

/** Experiment name to the variation that the service or the experiment SDK chose. */
export type ExperimentVariations = Record<string, string | boolean | number | null | undefined>;

/** Airline code to airline name. */
export type AirlineNames = Record<string, string>;

// The search form

export type TripType = 'ONEWAYTRIP' | 'ROUNDTRIP' | 'MULTICITY';

/** One flight of the search form. Country codes keep the spelling of the services. */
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
  /** Local midnight of the departure day in whole seconds; '' where a multi-city search lost its return day. */
  date: number | null | '';
  departureTime: string;
  /** Location types of the place it leaves from and of the place the trip goes to. */
  floctype?: string;
  tloctype?: string;
};

export type Travelers = {
  adults: number;
  seniors: number;
  child: number;
  infantsOnLap: number;
  infantsOnSeat: number;
  /** By position; an empty text where no age is chosen yet. Searches stored by the web site hold ages as text. */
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
  /** A whole search form that the host may set before the app is loaded; searches then start from it. */
  var widgetInitialState: FlightSearchDetails | undefined;
}

/** A place as the location suggestions give it; typed text stands in both `Code` and `Text`. */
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
    /** Older children; most services count them among the children. */
    kids?: number;
    childAge?: (number | string)[] | null;
    /** What this app sends; the services answer with `Total`. */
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
  /** "BUS" marks a bus, "TRN" and "TRS" a train. */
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
  /** A better brand is sold for it. */
  IsFlightUpgradable?: boolean;
};

export type ContractTrip = {
  ListOfFlight: ContractFlight[];
  airlineCode: string;
  stops: number;
  /** Such as "5h 20m". */
  travelTime: string;
  BoundType?: number;
  /** Hours and minutes such as "02:35": in the air, and with the layovers. */
  Duration?: string;
  TotalDuration?: string;
  isNearByOrigin?: boolean;
  isNearByDestination?: boolean;
  IsAlternateDate?: boolean;
  IsLmf?: number;
  NoOfReturnFlight?: number;
  BaggageAllowance?: unknown;
};

/** One fare offer; `XmlId` and `ContractLocatorKey` together identify it. Amounts are in the portal's base currency. */
export type Contract = {
  XmlId: number | string;
  ContractLocatorKey: string;
  Sid?: number | string;
  PriceDetails: { DisplayPrice: number; IsAvg?: boolean; MaxAllowedRedeemAmount?: number };
  /** One for each bound, in flying order. */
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
  /** The airline insists on a phone number. */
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
  /** The marks below are the app's own. */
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

/** What can be filtered: the choices and the widest bounds. */
export type DefaultFlightFilter = FilterBounds &
  AirportFilters<FilterOption[]> & {
    NewStops?: FilterOption[];
    AirlineCodes?: FilterOption[];
    Alliances?: FilterOption[];
  };

/** What is filtered now. A choice is a text of joined values; "all" does not filter. */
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
    /** Marks of the ranges that were moved. */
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

/** The lowest fare of another pair of dates, as the listing service gives it. */
export type FlexiFare = { departureDate: string; returnDate?: string; price: number };

// What a fare lets a traveller bring

export type AllowanceItem = {
  /** 1 carry-on bag, 2 personal item */
  Type?: number | string;
  Quantity?: number;
  Description?: string[] | null;
};

/** What is included on one way of the trip. */
export type BaggageAllowanceRecord = {
  Allowances?: AllowanceItem[] | null;
  CheckedBagAllowances?: AllowanceItem[] | null;
  BaggageLink?: string;
  BaggageCarrier?: string;
  BaggageCarrierName?: string;
};
