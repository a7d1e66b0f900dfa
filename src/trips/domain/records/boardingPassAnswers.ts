export type BoardingPassPax = {
  PaxOrder?: number;
  FirstName?: string;
  LastName?: string;
  /** Fields that the passport form must ask for. The key is the type of the field, the value its name. */
  Required?: { string?: string; Date?: string }[];
};

export type BoardingPassOffer = {
  IsAvailable?: boolean;
  IsBoardingpassApplied?: boolean;
  IsValidated?: boolean;
  PriceDetails?: {
    PriceAdult?: number;
    PriceChild?: number;
    PriceSenior?: number;
    /** For all passengers together. */
    TotalServicePrice?: number;
    PricePlusTaxPerBooking?: number;
  };
  PaxDetails?: BoardingPassPax[];
};

/** Whether the airline's check-in can be bought for a booking. Only the first item of the list counts. */
export type BoardingPassAvailability = {
  boardingPassAvailability?: {
    transactionID?: string;
    isFree?: boolean;
    errorMessage?: string;
    boardingPassDetails?: BoardingPassOffer;
  }[];
};

/** One passenger on one flight. */
export type BoardingPassLeg = {
  passengerId?: string;
  passengerLegId?: string;
  name?: string;
  middleName?: string;
  lastName?: string;
  departureAirport?: string;
  arrivalAirport?: string;
  departureDate?: string;
  departureTime?: string;
  arrivalDate?: string;
  arrivalTime?: string;
  departureDateUTC?: string;
  departureTimeUTC?: string;
  arrivalDateUTC?: string;
  arrivalTimeUTC?: string;
  flightNumber?: string;
  seatNumber?: string;
  carrierId?: string;
  carrierName?: string;
  boardingTime?: string;
  fetchedAt?: string;
};

export type BoardingPassAnswer = {
  success?: boolean;
  transactionID?: string;
  boardingPassDetails?: BoardingPassLeg[];
};
