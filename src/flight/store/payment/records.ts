import type { Contract, Criteria } from '../types';

/**
 * Records of the payment, seat, baggage and profile services that the checkout keeps, with the services' own
 * spelling. What the app only passes on stays unknown.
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
  /** MM/DD/YYYY; a year of 1901 stands for a date that the service does not know. */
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
  /** 0 means not offered or, on a selected service, bought earlier. */
  DisplayAmount: number;
  /** For the whole party, without TotalProvincialTaxes. */
  TotalAmount: number;
  TotalProvincialTaxes: number;
  BookingPriceDetails?: unknown;
  MaxRedemptionAmount?: number;
  IsRedemptionAllowed?: boolean;
  /** How likely the traveller buys it. */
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
  /** The two marks below are the app's own. */
  IsTouched?: boolean;
  isZTRPlusBenefit?: boolean;
};

export type PellmoraData = { ServiceID: string | number; IsSelected: boolean; PriceData: { Amount: number } };

// Baggage

export type BaggageSelection = {
  SegmentID: number;
  PaxOrderId: number;
  /** 2 is carry-on, anything else checked. */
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
  /** 0 chosen, -1 not chosen */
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
  /** The carry-on bag is part of the fare. */
  IsNDCUA?: boolean;
  AOSChargePerBag: number;
  [more: string]: unknown;
};

// Requests of the outside seat-map and baggage components

export type KitFlight = {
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

export type KitContract = {
  XMLID: Contract['XmlId'];
  ContractLocatorKey: string;
  Trips: { BoundType?: number; Stops: number; Flights: KitFlight[] }[];
  IsBrevassa?: boolean;
  OpaqueType: number;
  Airlines?: string[] | null;
  Engine: number;
  UpsellSelectedContractDetails?: unknown;
  IsUpgradedToUpperClass: boolean;
  IsInternationalSearch?: boolean;
};

export type KitTravelers = {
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
      SelectedContract: KitContract;
      UserPaymentData: { BoundWiseUpsellData?: unknown };
    };
    FlightSearchDetails: KitTravelers;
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
    BookContract: { SelectedBrandOrderId: number; SelectedContract: KitContract };
    FlightSearchDetails: KitTravelers;
    source?: string;
  };
};

// Fare brands

/** What a brand of a fare includes, sells or does without. */
export type BrandFeature = {
  /** The heading that it stands under; null where the service does not group. */
  GroupName?: string | null;
  /** A letter, which each place reads in its own way. */
  ServiceType?: string;
  /** With light markup. */
  Description?: string;
};

export type FareBrand = {
  BrandOrder: number;
  fareFamily: string;
  /** What it costs more than the present fare, for all travellers with a seat; below 0 when it costs less. */
  DisplayPrice: number;
  Attributes?: BrandFeature[] | null;
};

/** The upgrade of one way of a fare that is put together from single tickets. */
export type WayUpgrade = {
  AirlineCode: string;
  AirlineName: string;
  DepartureCode: string;
  ArrivalCode: string;
  CurrentBrandName: string;
  UpgradedBrandName: string;
  /** Of the first way: the price of the whole upgrade, for all travellers with a seat. */
  UpgradePrice: number;
  AttributesList?: { DescriptionName?: string; BasicClassName?: string; MainClassName?: string }[] | null;
};

/** The brands beside the one that the chosen fare came with. */
export type UpsellInfo = {
  DefaultCabin: string;
  DefaultCabinAttribute?: BrandFeature[] | null;
  FareFamilies?: FareBrand[] | null;
  ClientUpsellDetails?: WayUpgrade[] | null;
  UpsellFlightDetails?: { AirlineCode: string }[] | null;
  /** A promo code must come off before another brand's price is known. */
  ShowTaxMessage?: boolean;
};
