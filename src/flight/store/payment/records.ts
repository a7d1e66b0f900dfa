import type { Contract, Criteria } from '../types';

/**
 * Records of the payment, seat, baggage and profile services that the checkout stores, with the services' own spelling.
 * Data that the app only passes on has the type `unknown`.
 */
export type ServiceRecord = Record<string, unknown>;

// Travellers

export type TravelerType = 'ADULT' | 'SENIOR' | 'CHILD' | 'KID' | 'INFANTONSEAT' | 'INFANTINLAP';

export type PassportDetails = {
  Number: string;
  /** MM/DD/YYYY */
  IssueDate: string;
  ExpiryDate: string;
  IssueCountry: string;
};

export type KnownTravelerDetails = {
  KTN: string;
  TSARedressNumber: string;
  RedressCountry: string;
  KTNCountry: string;
};

export type FrequentFlyerDetails = {
  MealPreference: string;
  SpecialRequest: string;
  TSARedressNumber: string;
  frequentFlyerNumbers: { Airline: string; FrequentFlyerNumber: string }[] | null;
  KTNDetails: KnownTravelerDetails | null;
};

export type Traveler = {
  Type: TravelerType;
  Order?: number;
  PaxId?: number;
  Title: string;
  FirstName: string;
  MiddleName: string;
  LastName: string;
  /** MM/DD/YYYY. The year 1901 means that the service does not know the date. */
  BirthDate: string | null;
  /** "1" male, "2" female */
  Gender: string;
  Email: string;
  MembershipId: string;
  IsDealAlert: boolean;
  PassportDetails: PassportDetails | null;
  FrequentFlyerDetails: FrequentFlyerDetails | null;
};

export type CubaDestinationDetail = { CertifiedPerson: string | null; ReasonToTravel: string | null };

export type PaxDates = { paxType: string; minAge: number; maxAge: number };

// Cards, billing and payment methods

export type PaymentMethod =
  'cardpay' | 'savecard' | 'affirmpay' | 'paybright' | 'paypal' | 'venmo' | 'applepay' | 'paze' | 'applybuy';

export type BillingInfo = {
  address1: string;
  billingPhone: string;
  city: string;
  country: string;
  email: string;
  postalCode: string;
  state: string;
  countryIsdCode: string;
  password?: string;
};

export type CardInfo = {
  cardType: string;
  accountHolder: string;
  cardNumber: string;
  cvvNumber: string;
  /** MM/YY */
  expiryDate: string;
  [more: string]: unknown;
};

export type ProfileCard = {
  CardType: string;
  IsDefault: boolean;
  Address1: string;
  City: string;
  State: string;
  PostalCode: string;
  Country: string;
  /** May begin with the dialling code and a hyphen. */
  BillingPhone: string;
  [more: string]: unknown;
};

export type PaymentMethodSettings = {
  IsMultipleCardEnabled?: boolean;
  AffirmSettings?: { IsEnabled: boolean };
  UMNRSettings?: { EnableUMNRService: boolean };
  BrainTreeSetting?: { IsEnabled: boolean; MerchantIdentifier?: string };
  ApplepaySetting?: { IsEnabled: boolean; MerchantIdentifier: string };
  PaypalSetting?: { IsEnabled: boolean; TokenizationKey?: string };
  PayBrightSetting?: {
    IsPayBrightEnable: boolean;
    PayBrightAccountId: string;
    PayBrightKey: string;
    PayBrightPreAuthUrl: string;
    PayBrightAuthUrl: string;
  };
};

export type PaypalInfo = { Status: string; totalPriceWithDisount?: number; [more: string]: unknown };

// Optional services

export type OptionalService = {
  ServiceType: string;
  ServiceTypeCode: number;
  Selected: boolean;
  /** 0 if the service is not offered or, for a selected service, was bought earlier. */
  DisplayAmount: number;
  /** Amount for all travellers, without `TotalProvincialTaxes`. */
  TotalAmount: number;
  TotalProvincialTaxes: number;
  BookingPriceDetails?: unknown;
  MaxRedemptionAmount?: number;
  IsRedemptionAllowed?: boolean;
  /** How likely the traveller is to buy the service. */
  Propensity?: number;
  DisplayParentAmount?: number;
  DisplayChildAmount?: number;
  SavingAmount?: number;
  SavingPercentage?: number;
  Details?: {
    OrderId?: unknown;
    Status?: string;
    Comments?: string;
    TotalRefundableAmount?: number;
    TotalTicketPrice?: number;
  };
  /** The two flags below are set by the app. */
  IsTouched?: boolean;
  isZTRPlusBenefit?: boolean;
};

export type PellmoraData = { ServiceID: string | number; IsSelected: boolean; PriceData: { Amount: number } };

// Baggage

export type BaggageSelection = {
  SegmentID: number;
  PaxOrderId: number;
  /** 2 for a carry-on bag, any other value for a checked bag. */
  BaggageType: number;
  Id: number;
  TotalPrice: number;
  IsChargeServiceFeePerBag?: boolean;
  [more: string]: unknown;
};

export type BaggageOption = {
  /** Begins with the number of bags. */
  Title: string;
  Price: number;
  /** 1 checked, 2 carry-on */
  BaggageType: number;
  /** 0 if chosen, -1 if not */
  SelectedBaggageIndex: number;
  BaggageCount: number;
  BookBaggageSelections: BaggageSelection[];
  [more: string]: unknown;
};

export type PassengerBaggage = {
  PassnegerType: string;
  BaggageOptionData: { CarryOnBaggageOptions: BaggageOption[]; CheckedBaggageOptions: BaggageOption[] };
  [more: string]: unknown;
};

export type BaggageSegment = {
  Origin: string;
  Destination: string;
  AirlineName: string;
  AirlineCode: string;
  PassengerBaggage: PassengerBaggage[];
  /** True if the fare includes the carry-on bag. */
  IsNDCUA?: boolean;
  AOSChargePerBag: number;
  [more: string]: unknown;
};

// Requests of the external seat map and baggage components

export type SdkFlight = {
  FlightNumber: string | number;
  AirlineCode: string;
  AirlineName: string;
  IsFlightUpgradable?: boolean;
  DepartureDateTime: string;
  ArrivalDateTime: string;
  DepartureAirport: string;
  ArrivalAirport: string;
  Equipment?: string;
  EquipmentDetail?: string;
  Cabin: string;
  CurrentBrandName?: string;
  ClassOfService?: string;
  OperatedBy?: string;
  Engine?: unknown;
  IsTechnicalStop?: boolean;
  FareBasis?: string;
};

export type SdkContract = {
  XMLID: Contract['XmlId'];
  ContractLocatorKey: string;
  Trips: { BoundType?: number; Stops: number; Flights: SdkFlight[] }[];
  IsBrevassa?: boolean;
  OpaqueType: number;
  Airlines?: string[] | null;
  Engine: number;
  UpsellSelectedContractDetails?: unknown;
  IsUpgradedToUpperClass: boolean;
  IsInternationalSearch?: boolean;
};

export type SdkTravelers = {
  Adults: number;
  Children: number;
  Seniors: number;
  Kids: number;
  InfantsOnSeat: number;
  childAge: Criteria['numTravelers']['childAge'];
  InfantsInLap: number;
  TripType: number;
};

export type BaggageSDKRequest = {
  requestParam: {
    SelectedBrandOrderId: number;
    ContractLocatorKey: string;
    XmlId: number;
    BookContract: {
      SelectedBrandOrderId: number;
      SelectedContract: SdkContract;
      UserPaymentData: { BoundWiseUpsellData?: unknown };
    };
    FlightSearchDetails: SdkTravelers;
    Source: string;
    ProvideBaggageFeePerBag: boolean;
  };
  platform: string;
  selectedCurrency: unknown;
  displayFrCaSymbol?: boolean;
  pixelCulture: string;
  isCAPortal: boolean;
};

export type SeatmapSDKRequest = {
  selectedCurrency: unknown;
  DisplayFrCaSymbol: boolean;
  platform: string;
  requestParam: {
    PassengerDetails: {
      PaxId: number;
      PassengerType: string;
      FirstName: string;
      MiddleName: string;
      LastName: string;
      DateOfBirth: string;
      FrequentFlyerInformation: { AirlineCode: string; FrequentFlyerNumber: string; TierLevel: string };
    }[];
    BookContract: { SelectedBrandOrderId: number; SelectedContract: SdkContract };
    FlightSearchDetails: SdkTravelers;
    source?: string;
  };
};

// Fare brands

/** Feature that a fare brand includes, sells or lacks. */
export type BrandFeature = {
  /** Heading of the feature's group, or null if the service does not group features. */
  GroupName?: string | null;
  /** A letter whose meaning depends on where the feature is shown. */
  ServiceType?: string;
  /** Contains simple HTML markup. */
  Description?: string;
};

export type FareBrand = {
  BrandOrder: number;
  fareFamily: string;
  /** Price difference to the current fare, for all travellers with a seat. Negative if the brand is cheaper. */
  DisplayPrice: number;
  Attributes?: BrandFeature[] | null;
};

/** Upgrade of one flight direction, for a fare that combines single tickets. */
export type WayUpgrade = {
  AirlineCode: string;
  AirlineName: string;
  DepartureCode: string;
  ArrivalCode: string;
  CurrentBrandName: string;
  UpgradedBrandName: string;
  /** In the first entry: price of the whole upgrade, for all travellers with a seat. */
  UpgradePrice: number;
  AttributesList?: { DescriptionName?: string; BasicClassName?: string; MainClassName?: string }[] | null;
};

/** Fare brands offered besides the one of the chosen fare. */
export type UpsellInfo = {
  DefaultCabin: string;
  DefaultCabinAttribute?: BrandFeature[] | null;
  FareFamilies?: FareBrand[] | null;
  ClientUpsellDetails?: WayUpgrade[] | null;
  UpsellFlightDetails?: { AirlineCode: string }[] | null;
  /** A promo code has to be removed before the price of another brand is known. */
  ShowTaxMessage?: boolean;
};
