/** The search for cars that follows a flight, as the services read it. Times are "MM/DD/YYYY hh:mm A". */
export type CarSearchCriteria = {
  PickupLocationComponent: string;
  DropoffLocationComponent: string;
  PickupDateTime: string;
  DropOffDateTime: string;
  [more: string]: unknown;
};

/** A car on offer, at its total price. */
export type CarDeal = {
  CarID: string;
  id?: string | number;
  CarType?: {
    TypeName?: string;
    Name?: string;
    /** Begins with "//", as all pictures here do. */
    ImageURL?: string;
    AllowedPassengerCapacity?: number | string;
    AllowedLuggageCapacity?: number | string;
    AirConditioningDescription?: string;
    TransmissionDescription?: string;
  };
  CompanyDetails?: { Image?: string; RentalDeskLocation?: string };
  CarPriceSpecification?: { TotalCost?: number };
  CancellationPolicy?: string;
};

/** What the search was for, as the service understood it. */
export type SearchDetail = {
  PickUpLocationCode?: string;
  PickUpLocationName?: string;
  DropOffLocationCode?: string;
  DropOffLocationName?: string;
  PickUpDateTime?: string;
  DropOffDateTime?: string;
};

export type CarDealsResponse = { CarAvails: CarDeal[]; SearchDetail?: SearchDetail; [more: string]: unknown };

export type CarPriceSpecification = {
  TotalCost?: number;
  BookingFee?: { Amount?: number; [more: string]: unknown };
  RentalSubTotal?: number;
  TotalTaxesAndFees?: number;
  AmountPayableAtBooking?: number;
  AmountPayableAtRentalDesk?: number;
  TotalInsuranceAmount?: number;
  Insurances?: { InsuranceType?: string; InsuranceAmount?: number }[];
  SupplierTotal?: number;
  [more: string]: unknown;
};

/** The answer for one car that somebody wants; a message says that it is gone. */
export type CarVerification = {
  Message?: string;
  ConversationID?: string;
  SearchID?: string;
  IsVerificationCompleted?: boolean;
  ResponseStatus?: unknown;
  CarDetails?: {
    CarId: string;
    CanSellInsurance?: boolean;
    SpecialEquipment?: unknown;
    CarSpecification?: {
      IsNetCar?: unknown;
      RentalDays?: { Day?: number };
      CancellationPolicy?: unknown;
      ImageUrl?: string;
    };
    CarBillingDetail?: { PriceDetail?: { CarPriceSpecification?: CarPriceSpecification } };
  };
  /** When the app heard of it. */
  verifiedTime?: string;
};

/** Who asks for cars, and beside which fare. */
export type CarUser = {
  Culture?: string;
  portalId?: number;
  uid?: string;
  profileUserId?: string;
  cid?: number | string | null;
};

/** The fare that a car goes with. */
export const conversationOf = (locatorKey: unknown, cid: unknown): string => `${locatorKey}-${cid}`;
