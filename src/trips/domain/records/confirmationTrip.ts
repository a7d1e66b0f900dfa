import type { Invoice, PaymentLine } from './invoice';

export type AirportDetails = {
  code?: string;
  name?: string;
  cityName?: string;
  countryCode?: string;
  countryName?: string;
};

/** Times are local to the airport, without a zone. */
export type TripFlight = {
  /** The flight's place in the booking, from 0: also the segment id of seats and bags. */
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
  /** The airline's own locator of the booking. */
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
  /** The wait before the flight, "01:25:00" or "1.03:05:00" over a day. */
  layoverTime?: string;
  /** The flight leaves from another airport than the one before arrived at. */
  isAirportChange?: boolean;
  /** Where the plane lands on the way. */
  stopAirportDetails?: AirportDetails[];
  /** Of the airport where it arrives. */
  regionName?: string;
  equipmentDetail?: string;
  operatedByText?: string;
};

/** What the fare brand says of one service. */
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
  /** The airlines' codes of what was asked for; empty when nothing was. */
  mealPreference?: string;
  specialRequest?: string;
  /** "BA-123,AA-456". */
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
  /** In the parts of a package: "AIR", "HOTEL" or "CAR". */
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

/** A bag that was bought after the booking. */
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

/** A lounge on offer; its text also tells it from the others. */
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
  /** The name of the one that was bought, else blank. */
  purchasedLounge?: string | null;
};

type LoungeSection = {
  isLoungeAvailable?: boolean;
  isLoungePurchased?: boolean;
  /** Once for a purchase, whatever is bought. */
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
  /** Separate tickets that were sold as one deal. */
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
  /** The services that can be asked for, by their codes; older records have the second form. */
  additionalServicesRequest?: { optionalServiceList?: unknown[] };
  additionalServices?: { optionalServices?: unknown[] };
  /** Whether the traveller took another day or airport than he had searched for. */
  alternateDate?: boolean;
  nearByAirport?: boolean;

  // Hotels, cars and airport transfers
  passengerDetails?: Passenger[];
  paymentDetails?: PaymentLine[];
  priceDetails?: { hotelRoomRateDetail?: RoomRate[]; resortFee?: number; priceTotal?: number };
  bookingDetails?: {
    /** Of a flight: how it goes and comes back. */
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
    /** With tags. */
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
    /** For display. */
    atDateTime?: string;
    passengersCount?: number;
    /** Free minutes. */
    waitTime?: number;
  };
  providerDetails?: { name?: string; phoneNumber?: string };
  /** What a ride includes. */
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
  /** The traveller has been through the conversation about it. */
  isCompletedIvrChatbot?: boolean;
  scenario?: number;
};

/** The opened trip as the services give it: all its bookings. Read it through the functions of `booking/`. */
export type ConfirmationTrip = {
  TransactionGuid?: string;
  TransactionGUID?: string;
  portalId?: number;
  email?: string;
  scheduleChange?: ScheduleChange;
  bookings?: BookingEntry[];
};

/** Before the record is loaded it is absent or has no fields. */
export type MaybeTrip = ConfirmationTrip | null | undefined;

/** The number of a booking. */
export type TransactionId = string | number;
export type MaybeTransactionId = TransactionId | null | undefined;
