import type { Invoice, PaymentLine } from './invoice';

export type AirportDetails = {
  code?: string;
  name?: string;
  cityName?: string;
  countryCode?: string;
  countryName?: string;
};

/** A flight of a booking. All times are local to the airport, without a zone. */
export type TripFlight = {
  /** Index of the flight in the booking. Seats and bags use the same number as their segment id. */
  orderID?: number;
  sourceCity?: string;
  destinationCity?: string;
  sourceCityName?: string;
  destinationCityName?: string;
  sourceAirportDetails?: AirportDetails;
  destinationAirportDetails?: AirportDetails;
  departureDateTime?: string;
  arrivalDateTime?: string;
  airlineCode?: string;
  airlineName?: string;
  /** The airline's own booking reference. */
  airlinePNR?: string;
  flightNumber?: string;
  /** In minutes. */
  flightDuration?: number;
  stops?: number;
  flightClass?: string;
  /** The name under which the airline sells the fare. */
  brandName?: string;
  /** The booking system that sold the flight. */
  engine?: number | string;
  /** JSON text: a list of `BrandMessage`. */
  dbBrandMessage?: string;
  /** Layover before the flight, such as "01:25:00", or "1.03:05:00" if longer than a day. */
  layoverTime?: string;
  /** True if the flight leaves from another airport than the one where the previous flight arrived. */
  isAirportChange?: boolean;
  stopAirportDetails?: AirportDetails[];
  /** Region of the arrival airport. */
  regionName?: string;
  equipmentDetail?: string;
  operatedByText?: string;
};

/** What the fare brand says about one service. */
export type BrandMessage = {
  GroupName?: string;
  SubGroup?: string;
  ServiceType?: string;
  Description?: string;
  SubCodeDescription?: string;
  WebServiceDescription?: string;
};

export type Trip = {
  /** "OUTBOUND" or "INBOUND", or the bound's number. */
  bound?: string | number;
  flights?: TripFlight[];
  /** In minutes. */
  totalDuration?: number;
  duration?: number;
  stops?: number;
};

export type Passenger = {
  paxOrder?: number;
  paxType?: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  contactEmail?: string;
  contactPhone?: string;
  isMale?: boolean;
  ticketNumber?: string;
  /** Airline codes of the requested meal and assistance. Empty if nothing was requested. */
  mealPreference?: string;
  specialRequest?: string;
  /** Airline and number of each programme, such as "BA-123,AA-456". */
  freqFlightNo?: string;
};

export type RoomRate = { paxOrder?: number; roomID?: string; roomGuestName?: string };

type BookingTransaction = {
  transactionGUID?: string;
  transactionID?: number | string;
  bookedOn?: string;
  caStatus?: number | string;
  queue?: number | string;
  pnr?: string;
  engineID?: number;
  supplierCode?: string;
  /** Kind of booking, such as "AIR", "HOTEL", "CAR" or "BREVASSA". */
  flowType?: string;
  isDomestic?: boolean;
};

export type BookedSeat = {
  segmentId?: number;
  paxId?: number;
  seatNumber?: string;
  seatType?: string;
  seatStatus?: string;
};

/** Bags of one kind that were bought for a passenger and a flight, in addition to those in the fare. */
export type BoughtBag = {
  segmentId?: number;
  paxId?: number;
  /** "Checked" or "CarryOn". */
  baggageType?: string;
  baggageNo?: number;
  paymentStatus?: string;
};

/** An extra that was bought. */
export type TripAddOffer = {
  productName?: string;
  ProductName?: string;
  productCategory?: string;
  productDescription?: string;
  productShortDescription?: string;
  claimUrl?: string;
  termsUrl?: string;
};

/** A lounge on offer, identified by its `text`. */
export type LoungeOffer = {
  text?: string;
  totalFare?: number;
  baseFare?: number;
  tax?: number;
  ssrCode?: string;
};

/** The lounges of one passenger on one flight. */
export type LoungeInfo = {
  flightNumber?: string;
  flightBoundType?: string | number;
  availableLounge?: LoungeOffer[];
  /** Name of the lounge that was bought, otherwise empty. */
  purchasedLounge?: string | null;
};

type LoungeSection = {
  isLoungeAvailable?: boolean;
  isLoungePurchased?: boolean;
  /** Charged once per booking, with the first lounges that are bought. */
  serviceFee?: number;
  passengerInfo?: { paxId?: number; loungeDetails?: LoungeInfo[] }[];
};

export type RentalPlace = {
  locationName?: string;
  locationAddress1?: string;
  locationAddress2?: string;
  locationAddress3?: string;
};

/** One booking: of a flight, a hotel, a car, an airport transfer or a package. Each kind fills its own fields. */
export type BookingData = {
  transaction?: BookingTransaction;
  bookingStatus?: string;
  /** `isCcd`: the card was declined and must be replaced. */
  ccd?: { isCcd?: boolean };
  invoice?: Invoice;
  email?: string;

  // Flights
  contract?: { trips?: Trip[]; firstTrip?: Trip; lastTrip?: Trip };
  passengerInfo?: { passengerDetails?: Passenger[] };
  isLCCBooking?: boolean;
  isBasicEconomy?: boolean;
  isEconoLowest?: boolean;
  isAmericanAirlinesBooking?: boolean;
  /** True if separate tickets were sold as one deal. */
  isSRIBrevassa?: boolean;
  externalLinks?: { baggageFees?: string };
  sherpaDetails?: { sherpaPassengerDetails?: object[] };
  seatInfo?: {
    bookedSeats?: BookedSeat[];
    bookedSeatDetailsList?: { emdDocumentNumber?: string; verificationStatus?: number }[];
  };
  baggageInfo?: { baggageDetails?: BoughtBag[] };
  tripAddInfo?: { offers?: TripAddOffer[] };
  lounge?: LoungeSection;
  /** Services that can be requested, by their codes. Older records have `additionalServices` instead. */
  additionalServicesRequest?: { optionalServiceList?: unknown[] };
  additionalServices?: { optionalServices?: unknown[] };
  /** True if the traveller chose another date or airport than the one searched for. */
  alternateDate?: boolean;
  nearByAirport?: boolean;

  // Hotels, cars and airport transfers
  passengerDetails?: Passenger[];
  paymentDetails?: PaymentLine[];
  priceDetails?: { hotelRoomRateDetail?: RoomRate[]; resortFee?: number; priceTotal?: number };
  bookingDetails?: {
    /** Only for flights: one-way, round trip and so on, as in `FlightTripType`. */
    tripType?: number;
    checkInDate?: string;
    checkOutDate?: string;
    hotelFullName?: string;
    name?: string;
    address?: string;
    confirmationNumber?: string;
    numberOfRooms?: number;
    numberOfNights?: number;
    totalNumberOfGuests?: number;
    mainImageURL?: string;
    cancelPolicy?: string;
    resortFee?: number;
    // Airport transfers
    pickUpAddress?: string;
    dropOffAddress?: string;
    /** Contains HTML tags. */
    pickUpInstructions?: string;
    vehicleType?: string;
    vehicleMaxBags?: number;
    billingStreetAndCity?: string;
    billingStateAndZip?: string;
    cancellationDescription?: string;
  };
  rentalDetail?: {
    pickUpDateTime?: string;
    dropOffDateTime?: string;
    pickUpLocation?: RentalPlace;
    dropOffLocation?: RentalPlace;
    confirmationNumber?: string;
    numberOfDays?: number;
  };
  vehicleDetail?: {
    vehicleTypeName?: string;
    vehicleModel?: string;
    vehicleImageUrl?: string;
    carCompanyImage?: string;
    paxCapacity?: number;
    transmissionAndDriveTypeDescription?: string;
    mileageAllowance?: string;
    airConditioningAndFuelTypeDescription?: string;
  };
  voyageDetails?: {
    pickupDateTime?: string;
    dropDateTime?: string;
    /** Date and time of the ride, as text for display. */
    atDateTime?: string;
    passengersCount?: number;
    /** Free waiting time, in minutes. */
    waitTime?: number;
  };
  providerDetails?: { name?: string; phoneNumber?: string };
  /** Services that are included in a ride. */
  additionalBillingInfo?: { code?: string; description?: string }[];

  // Packages
  roomDetails?: Passenger[];
  airConfirmation?: BookingData;
  hotelConfirmation?: BookingData;
  carConfirmation?: BookingData;
};

export type BookingEntry = { flowType?: number; data?: BookingData };

export type ScheduleChange = {
  isScheduleChange?: boolean;
  /** True once the traveller has completed the chat about the change. */
  isCompletedIvrChatbot?: boolean;
  scenario?: number;
};

/** The open trip with all its bookings, as the services send it. Read the record with the functions in `booking/`. */
export type ConfirmationTrip = {
  TransactionGuid?: string;
  TransactionGUID?: string;
  portalId?: number;
  email?: string;
  scheduleChange?: ScheduleChange;
  bookings?: BookingEntry[];
};

/** Missing or without fields until the record is loaded. */
export type MaybeTrip = ConfirmationTrip | null | undefined;

/** The number of a booking. */
export type TransactionId = string | number;
export type MaybeTransactionId = TransactionId | null | undefined;
