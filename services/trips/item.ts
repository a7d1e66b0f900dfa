/*
 * Describes a booking as one entry of the trip lists. Fields common to all bookings are filled
 * first, then those of the flight or, without one, of the hotel, car or taxi, and last those of a
 * cancellation. Because the flight takes precedence, the hotel or car of a package does not
 * appear. The caller picks one of three formats for the flight's directions, and the format has no
 * effect on other bookings. The home card builds on the same entry.
 */
import { findAirport } from '../data/airports';
import { translateTo } from '../languages';
import { spanOf } from './bookings';
import { BACK, engineOf, leadsHome, locatorOf, OUT, tripTypeOf, type WayRecord, waysOf } from './flights';
import { isCardRefused, progressOf } from './progress';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

/**
 * Flow types. flowOf gives a package the value of FLIGHT, never PACKAGE.
 */
export const FLIGHT = 1;
export const CAR = 2;
export const HOTEL = 3;
export const TAXI = 14;
export const PACKAGE = 10;

export const flowOf = ({ flight, hotel, car }: TripBooking) =>
  flight ? FLIGHT : hotel ? HOTEL : car ? CAR : TAXI;

/** Formats a local time as "06:30 PM". */
const clockOf = (time: string) => {
  const hour = Number(time.slice(11, 13));
  // `hour % 12 || 12` turns both 0 and 12 into 12: "00:30" becomes "12:30 AM" and "18:30" becomes
  // "06:30 PM".
  return `${String(hour % 12 || 12).padStart(2, '0')}:${time.slice(14, 16)} ${hour < 12 ? 'AM' : 'PM'}`;
};

const terminals = ['1', '2', '3', 'B', '4'];
/**
 * Derives a terminal from the first letter, so an airport keeps the same one in every list. For
 * "MCO", 77 % 5 = 2 gives "3".
 */
export const terminalOf = (airport: string) => terminals[airport.charCodeAt(0) % terminals.length]!;

/**
 * Spans a direction from its first departure to its last arrival and ignores connections. It needs
 * at least one flight. The home card uses these names too, with a prefix.
 */
export const endsOf = ({ boundType, flights }: WayRecord) => {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  return {
    BoundTypeId: boundType,
    FromDateTime: first.departureDateTime,
    ToDateTime: last.arrivalDateTime,
    FromCityCode: first.sourceCity,
    ToCityCode: last.destinationCity,
    FromCityName: first.sourceCityName,
    ToCityName: last.destinationCityName,
  };
};

const legOf = (way: WayRecord) => {
  const [first, last] = [way.flights[0]!, way.flights.at(-1)!];
  return {
    ...endsOf(way),
    FromCountryCode: first.sourceAirportDetails.countryCode,
    ToCountryCode: last.destinationAirportDetails.countryCode,
    DepartureTime: clockOf(first.departureDateTime),
    ArrivalTime: clockOf(last.arrivalDateTime),
    DepartureTerminal: terminalOf(first.sourceCity),
    ArrivalTerminal: terminalOf(last.destinationCity),
  };
};

/**
 * The three formats in which the services send flights: in most lists, for a single booking, and in the list of
 * completed trips.
 */
const journeys = {
  legs: (ways: WayRecord[]) => ways.map(legOf),
  // Flattening loses the grouping by direction, so each flight carries its direction's type.
  flights: (ways: WayRecord[]) => ({
    flights: ways.flatMap(({ boundType, flights }) =>
      flights.map((flight) => ({ boundTypeId: boundType, ...flight })),
    ),
  }),
  bounds: (ways: WayRecord[]) =>
    ways.map(({ boundType, flights }) => ({
      bound: boundType === OUT ? 'OUTBOUND' : 'INBOUND',
      firstFlight: flights[0]!,
    })),
};
export type JourneyForm = keyof typeof journeys;

function flightPart(trip: TripBooking, texts: Texts, form: JourneyForm) {
  const ways = waysOf(trip, texts);
  // The destination of a trip to several cities is the last city before the flight home.
  if (leadsHome(trip.flight!.search)) ways.at(-1)!.boundType = BACK;
  // For YUL–CDG, CDG–FCO, FCO–YUL the last direction is now BACK, so the destination is FCO. The
  // first direction is always OUT, so one is found whenever the fare has a direction.
  const reached = ways.findLast(({ boundType }) => boundType !== BACK)!;
  const [first, last] = [ways[0]!.flights[0]!, reached.flights.at(-1)!];
  const { from, to } = spanOf(trip);
  return {
    AirlineCode: first.airlineCode,
    Stops: ways[0]!.flights.length - 1 + first.stops,
    FromCity: first.sourceCityName,
    ToCity: last.destinationCityName,
    ToCityName: last.destinationCityName,
    FromCityCode: first.sourceCity,
    ToCityCode: last.destinationCity,
    DepartureTime: from,
    ArrivalTime: to,
    JourneyDetails: journeys[form](ways),
  };
}

const picture = (path: string) => `//content.zentaro.example/${path}`;
const cityOf = (code: string) => findAirport(code)?.city ?? code;

/**
 * Checks hotel, car and taxi in the same order as flowOf, so that the fields fit the `FlowType`. A
 * booking that has none of the others must have a taxi.
 */
function productPart({ hotel, car, taxi }: TripBooking, { locale }: Texts) {
  if (hotel) {
    const ImageURL = picture(`hotels/${hotel.airport.toLowerCase()}.jpg`);
    return { HotelName: hotel.name, NumberOfRooms: hotel.rooms, ImageURL };
  }
  if (car) {
    return {
      CarTypeName: translateTo(locale, car.type),
      CarCompanyName: car.company,
      ImageURL: picture(`cars/${car.type.toLowerCase()}.png`),
      FromCity: cityOf(car.from),
      ToCity: cityOf(car.to),
      FromCityCode: car.from,
      ToCityCode: car.to,
    };
  }
  const ride = taxi!;
  return {
    CarTypeName: translateTo(locale, ride.vehicle),
    CarCompanyName: 'Ostrado Transfers',
    CarCompanyCode: picture('cars/minivan.png'),
    ImageURL: picture('cars/minivan.png'),
    FromCity: ride.from,
    ToCity: ride.to,
    FromCityCode: ride.airport,
    ToCityCode: ride.airport,
  };
}

/**
 * Cuts the parts out by position, so the time must start with a four-digit year, then month and
 * day. The result is month/day/year.
 */
const american = (time: string) => `${time.slice(5, 7)}/${time.slice(8, 10)}/${time.slice(0, 4)}`;

/**
 * Requires `cancelledOn`, which itemOf checks before the call. Only a cancelled flight lists a
 * refund, and all of its steps carry the day of the cancellation.
 */
function cancelledPart({ activity, flight, payment }: TripBooking) {
  const cancelledOn = activity.cancelledOn!;
  const CanceledDate = american(cancelledOn);
  const refund = {
    CanceledDate,
    RefundInitiateDate: CanceledDate,
    RefundProcessedDate: CanceledDate,
    IsProcessNotInitiate: payment.method === 'affirmpay',
    ProcessedStatus: 'Processed',
  };
  return { ModifiedDateTime: cancelledOn, CanceledTripRefundDetails: flight ? [refund] : [] };
}

export const isDomestic = ({ flight }: TripBooking) => {
  const flights = flight?.fare.trips.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  const countries = flights.flatMap((one) => [one.DepartureCountryCode, one.ArrivalCountryCode]);
  // One country or none counts as domestic, so hotels, cars and taxis do as well. A connection
  // abroad makes a flight international even if it starts and ends in the same country.
  return new Set(countries).size < 2;
};

/** Returns the kind of schedule change. The newer lists send it, the older ones only whether there is one. */
export const scenarioOf = ({ row, activity }: TripBooking) =>
  activity.isScheduleAccepted ? 0 : (row.scheduleChange ?? 0);

/**
 * A flight shows the airline's reference even while unconfirmed. Other bookings show their number,
 * such as "R1234", once they are confirmed.
 */
export const referenceOf = (trip: TripBooking): string => {
  if (trip.flight) return locatorOf(trip);
  return trip.state === 'unconfirmed' ? 'UNCONFIRMED' : `R${trip.number}`;
};

/** Returns a booking in the format of the lists, where a package appears as a flight. */
export function itemOf(trip: TripBooking, texts: Texts, form: JourneyForm = 'legs') {
  const { number, portal, flight, row, activity, bookedOn } = trip;
  const { caStatus, queue } = progressOf(trip);
  const { from, to } = spanOf(trip);
  return {
    TransactionGuid: trip.guid,
    TransactionId: number,
    PortalID: portal,
    FlowType: flowOf(trip),
    TripType: flight ? tripTypeOf(flight.search) : 0,
    CAStatus: caStatus,
    Queue: queue,
    CCDFlag: isCardRefused(trip),
    ScheduleChangeStatusType: scenarioOf(trip) ? 2 : 0,
    PNR: referenceOf(trip),
    BookedOn: bookedOn,
    FromDateTime: from,
    ToDateTime: to,
    EngineID: engineOf(trip),
    IsDomestic: isDomestic(trip),
    AhcCreditAmount: row.credit ?? '$0',
    ...(flight ? flightPart(trip, texts, form) : productPart(trip, texts)),
    ...(activity.cancelledOn ? cancelledPart(trip) : {}),
  };
}
export type Item = ReturnType<typeof itemOf>;
