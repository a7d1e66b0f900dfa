/** Search for cars that go with a flight, in the format of the services. Times are written as "MM/DD/YYYY hh:mm A". */
export type CarSearchCriteria = {
  PickupLocationComponent: string;
  DropoffLocationComponent: string;
  PickupDateTime: string;
  DropOffDateTime: string;
  [more: string]: unknown;
};

export type CarDeal = {
  CarID: string;
  id?: string | number;
  CarType?: {
    TypeName?: string;
    Name?: string;
    /** Begins with "//", like all image URLs here. */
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

/** The search as the service understood it. */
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

/** Result of checking whether a selected car is still available. A message means that it is not. */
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
  /** When the app received the response. */
  verifiedTime?: string;
};

/** `cid` is the id of the fare that the car is for. */
export type CarUser = {
  Culture?: string;
  portalId?: number;
  uid?: string;
  profileUserId?: string;
  cid?: number | string | null;
};

/** Returns the id of the search for cars that go with a fare. */
export const conversationOf = (locatorKey: unknown, cid: unknown): string => `${locatorKey}-${cid}`;
