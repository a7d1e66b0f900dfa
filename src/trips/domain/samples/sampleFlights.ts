import type { AirportDetails, BrandMessage, Passenger, Trip, TripFlight } from '../records/confirmationTrip';

const airports: Record<string, AirportDetails> = {
  JFK: { code: 'JFK', name: 'John F. Kennedy International Airport', cityName: 'New York' },
  ORD: { code: 'ORD', name: "O'Hare International Airport", cityName: 'Chicago' },
  LAX: { code: 'LAX', name: 'Los Angeles International Airport', cityName: 'Los Angeles' },
  CUN: { code: 'CUN', name: 'Cancún International Airport', cityName: 'Cancún' },
};

export const airport = (code: string): AirportDetails => ({
  ...airports[code],
  countryCode: code === 'CUN' ? 'MX' : 'US',
  countryName: code === 'CUN' ? 'Mexico' : 'United States',
});

/** Messages of a fare brand: a carry-on bag is free, a checked bag costs extra. */
export const brandMessages: BrandMessage[] = [
  {
    GroupName: 'Baggage',
    SubGroup: 'RF',
    ServiceType: 'F',
    Description: 'CARRY ON HAND BAGGAGE',
    WebServiceDescription: 'CARRY ON UP TO 15 LB/7 KG AND UP TO 45 LI/115 CM',
    SubCodeDescription: 'Carry-on bag',
  },
  {
    GroupName: 'Baggage',
    SubGroup: 'RF',
    ServiceType: 'C',
    Description: 'CHECKED BAG',
    WebServiceDescription: 'CHECKED BAG UP TO 50 LB/23 KG AND UP TO 62 LI/158 CM',
    SubCodeDescription: 'Checked bag',
  },
  {
    GroupName: 'Seats',
    SubGroup: 'VC',
    ServiceType: 'C',
    Description: 'PRE RESERVED SEAT ASSIGNMENT',
    SubCodeDescription: 'Seat choice',
  },
];

/**
 * Returns a flight, such as `flight(0, 'JFK-ORD', '2099-05-04T08:00:00', '2099-05-04T09:45:00', 165)`, 165 minutes
 * long.
 */
export function flight(
  orderID: number,
  route: string,
  departureDateTime: string,
  arrivalDateTime: string,
  flightDuration: number,
): TripFlight {
  const [from = '', to = ''] = route.split('-');
  return {
    orderID,
    sourceCity: from,
    destinationCity: to,
    sourceCityName: airport(from).cityName,
    destinationCityName: airport(to).cityName,
    sourceAirportDetails: airport(from),
    destinationAirportDetails: airport(to),
    departureDateTime,
    arrivalDateTime,
    airlineCode: 'UA',
    airlineName: 'United Airlines',
    airlinePNR: 'K7QWTZ',
    flightNumber: String(401 + orderID),
    flightDuration,
    stops: 0,
    dbBrandMessage: JSON.stringify(brandMessages),
  };
}

export const trip = (bound: Trip['bound'], totalDuration: number, flights: TripFlight[]): Trip => ({
  bound,
  totalDuration,
  stops: flights.length - 1,
  flights,
});

export const contract = (...trips: Trip[]) => ({ trips, firstTrip: trips[0], lastTrip: trips.at(-1) });

export const family: Passenger[] = [
  { paxOrder: 0, paxType: 'ADULT', firstName: 'Maria', middleName: '', lastName: 'Lindqvist' },
  { paxOrder: 1, paxType: 'ADULT', firstName: 'Jonas', middleName: 'K', lastName: 'Lindqvist' },
  { paxOrder: 2, paxType: 'INFANTINLAP', firstName: 'Ella', middleName: '', lastName: 'Lindqvist' },
];
