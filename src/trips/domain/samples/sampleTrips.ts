import type { BookingData, ConfirmationTrip } from '../records/confirmationTrip';
import type { Invoice } from '../records/invoice';
import { FlightTripType, FlowType, PortalID } from '../vocabulary/bookingKinds';
import { contract, family, flight, trip } from './sampleFlights';

export const guids = {
  roundTrip: '1f0c7a52-0d11-4c56-9a3e-000000000001',
  packageFlight: '1f0c7a52-0d11-4c56-9a3e-000000000002',
  packageHotel: '1f0c7a52-0d11-4c56-9a3e-000000000003',
  packageCar: '1f0c7a52-0d11-4c56-9a3e-000000000004',
  hotel: '1f0c7a52-0d11-4c56-9a3e-000000000005',
  car: '1f0c7a52-0d11-4c56-9a3e-000000000006',
  declinedCard: '1f0c7a52-0d11-4c56-9a3e-000000000007',
  scheduleChange: '1f0c7a52-0d11-4c56-9a3e-000000000008',
  localCurrency: '1f0c7a52-0d11-4c56-9a3e-000000000009',
} as const;

const payment = {
  paidFor: 'MAINBOOKING',
  paymentMethod: 'CREDITCARD',
  processor: 'VQ',
  cardNumber: '************1111',
};

const invoice = (totalPrice: number, changes?: Invoice): Invoice => ({
  priceLines: [{ type: 'adult', quantity: 2, amount: totalPrice - 60 }],
  taxes: [{ amount: 60 }],
  transactionCulture: { displayCurrency: 'USD', displayCurrencyRate: 1 },
  currency: 'USD',
  currencyCodeAtBooking: 'USD',
  currencyRatio: 1,
  paymentDetails: { listOfPayments: [payment] },
  soldAdditionalServices: [],
  bundles: [],
  totalPrice,
  holdPrice: 0,
  ...changes,
});

const transaction = (transactionGUID: string, flowType = 'AIR', bookedOn = '2099-03-01T10:00:00') => ({
  transactionGUID,
  transactionID: 81200000 + Number(transactionGUID.slice(-2)),
  bookedOn,
  caStatus: 50,
  queue: 0,
  pnr: 'K7QWTZ',
  engineID: 7,
  flowType,
  isDomestic: true,
});

/** Returns a booking from New York to Los Angeles and back, via Chicago both ways. */
const flightBooking = (guid: string, changes?: BookingData): BookingData => ({
  transaction: transaction(guid),
  bookingStatus: 'Ticketed',
  ccd: { isCcd: false },
  email: 'maria.lindqvist@example.com',
  invoice: invoice(812.4),
  contract: contract(
    trip('OUTBOUND', 470, [
      flight(0, 'JFK-ORD', '2099-05-04T08:00:00', '2099-05-04T09:45:00', 165),
      flight(1, 'ORD-LAX', '2099-05-04T11:10:00', '2099-05-04T13:50:00', 220),
    ]),
    trip('INBOUND', 445, [
      flight(2, 'LAX-ORD', '2099-05-11T07:00:00', '2099-05-11T13:05:00', 245),
      flight(3, 'ORD-JFK', '2099-05-11T14:20:00', '2099-05-11T17:25:00', 125),
    ]),
  ),
  passengerInfo: { passengerDetails: family },
  bookingDetails: { tripType: FlightTripType.ROUND_TRIP },
  externalLinks: { baggageFees: 'https://www.united.example/bags' },
  isLCCBooking: false,
  isBasicEconomy: false,
  isEconoLowest: false,
  ...changes,
});

const hotelDetails = {
  hotelFullName: 'The Pacific Garden Hotel',
  name: 'The Pacific Garden Hotel',
  address: '1200 Ocean Avenue, Santa Monica, CA 90401',
  checkInDate: '2099-05-04T15:00:00',
  checkOutDate: '2099-05-11T11:00:00',
  confirmationNumber: 'HT-20417',
  numberOfRooms: 1,
  numberOfNights: 7,
  totalNumberOfGuests: 2,
};

const rentalDesk = {
  locationName: 'Los Angeles International Airport',
  locationAddress1: '9000 Airport Blvd',
};

const rental = {
  rentalDetail: {
    pickUpDateTime: '2099-05-04T14:30:00',
    dropOffDateTime: '2099-05-11T05:30:00',
    pickUpLocation: rentalDesk,
    dropOffLocation: rentalDesk,
    numberOfDays: 7,
  },
  vehicleDetail: {
    vehicleTypeName: 'Compact',
    vehicleModel: 'Kia Rio or similar',
    paxCapacity: 5,
    transmissionAndDriveTypeDescription: 'Automatic',
    mileageAllowance: 'UNL',
    airConditioningAndFuelTypeDescription: 'Air conditioning',
  },
};

const record = (flowType: number, data: BookingData): ConfirmationTrip => ({
  portalId: PortalID.ZTR,
  scheduleChange: { isScheduleChange: false, isCompletedIvrChatbot: false, scenario: 0 },
  bookings: [{ flowType, data }],
});

/** Round trip for which seat 12C and a checked bag were bought after the booking, both on the first flight. */
export const roundTrip = record(
  FlowType.AIR,
  flightBooking(guids.roundTrip, {
    seatInfo: {
      bookedSeats: [{ segmentId: 0, paxId: 0, seatNumber: '12C', seatStatus: 'Confirmed' }],
      bookedSeatDetailsList: [{ emdDocumentNumber: '0161234567890', verificationStatus: 20 }],
    },
    baggageInfo: {
      baggageDetails: [
        { segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1, paymentStatus: 'CONFIRMED' },
      ],
    },
  }),
);

/** Flight, hotel and car in one booking. They share the passengers, the invoice and the card. */
export const packageTrip = record(FlowType.DYNAMIC_PACKAGE, {
  bookingStatus: 'Ticketed',
  ccd: { isCcd: false },
  invoice: invoice(2145),
  passengerInfo: { passengerDetails: family },
  transaction: transaction(guids.packageFlight),
  airConfirmation: {
    transaction: transaction(guids.packageFlight),
    contract: flightBooking(guids.packageFlight).contract,
    bookingDetails: { tripType: FlightTripType.ROUND_TRIP },
  },
  hotelConfirmation: {
    transaction: transaction(guids.packageHotel, 'HOTEL', '2099-03-01T10:00:05'),
    bookingStatus: 'PaymentCompleted',
    bookingDetails: hotelDetails,
    roomDetails: family.slice(0, 1),
  },
  carConfirmation: { transaction: transaction(guids.packageCar, 'CAR', '2099-03-01T10:00:09'), ...rental },
});

export const hotelBooking = record(FlowType.HOTEL, {
  transaction: transaction(guids.hotel, 'HOTEL'),
  bookingStatus: 'PaymentCompleted',
  ccd: { isCcd: false },
  invoice: invoice(1240, { priceLines: [{ type: 'room', quantity: 1, amount: 1180 }] }),
  paymentDetails: [payment],
  passengerDetails: family.slice(0, 2),
  bookingDetails: hotelDetails,
  priceDetails: {
    hotelRoomRateDetail: [{ paxOrder: 0, roomID: '1', roomGuestName: 'Maria Lindqvist' }],
    resortFee: 35,
  },
});

export const carBooking = record(FlowType.CAR, {
  transaction: transaction(guids.car, 'CAR'),
  bookingStatus: 'PaymentCompleted',
  ccd: { isCcd: false },
  invoice: invoice(310, { priceLines: [{ type: 'rental', quantity: 1, amount: 250 }] }),
  paymentDetails: [payment],
  passengerDetails: family.slice(0, 1),
  ...rental,
});

/** Booking whose card the bank declined. The flight is held until the traveller provides another card. */
export const declinedCard = record(
  FlowType.AIR,
  flightBooking(guids.declinedCard, {
    bookingStatus: 'PaymentReceived',
    ccd: { isCcd: true },
    transaction: { ...transaction(guids.declinedCard), caStatus: 30, queue: 10 },
  }),
);

/** Booking with a flight that the airline has moved. The traveller has not responded yet. */
export const scheduleChange: ConfirmationTrip = {
  ...record(FlowType.AIR, flightBooking(guids.scheduleChange)),
  scheduleChange: { isScheduleChange: true, isCompletedIvrChatbot: false, scenario: 3 },
};

/** One-way flight to Cancún, charged in Mexican pesos. */
export const localCurrency = record(
  FlowType.AIR,
  flightBooking(guids.localCurrency, {
    invoice: invoice(260, { dLocalCurrencyInfo: { chargeCurrency: 'MXN' } }),
    contract: contract(
      trip('OUTBOUND', 245, [flight(0, 'JFK-CUN', '2099-06-01T09:00:00', '2099-06-01T12:05:00', 245)]),
    ),
    transaction: { ...transaction(guids.localCurrency), isDomestic: false },
    bookingDetails: { tripType: FlightTripType.ONE_WAY },
  }),
);
