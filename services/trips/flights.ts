/*
 * Turns a booked flight into the flight records that the lists, the home card and the itinerary
 * share. The search decides the trip type, which in turn decides whether the later directions
 * count as outbound or return. Within a direction, each record also depends on the flight before
 * it, for the layover and a change of airport. Airline references are not stored but drawn from a
 * seed, so they can be computed again wherever they are needed.
 */
import { type Airport, countryName, findAirport } from '../data/airports';
import { translateTo } from '../languages';
import { type Brand, brandName } from '../offers/brands';
import type { FlightSearch } from '../offers/search';
import { mergeTechnicalStops } from '../offers/seatMap';
import { type Flight, minutesOf } from '../offers/ways';
import { seeded } from '../seeded';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

/** True if the last of several flights ends where the first one began. */
export const leadsHome = ({ segments }: FlightSearch) =>
  segments.length > 1 && segments.at(-1)!.to === segments[0]!.from;

/**
 * Returns the trip type. Two flights that end where they began are a round trip (2) or an open jaw (3), even if the
 * search was for several cities (4).
 */
export function tripTypeOf(search: FlightSearch): number {
  const { tripType, segments } = search;
  const [out, back] = segments;
  // A search that passes this line has exactly two segments, so `out` and `back` both exist. As
  // type 4, YUL–CDG with CDG–YUL becomes 2, and YUL–CDG with FCO–YUL becomes 3. A third segment
  // keeps it at 4.
  if (tripType !== 4 || segments.length > 2 || !leadsHome(search)) return tripType;
  return back!.from === out!.to ? 2 : 3;
}

const BREVASSA = 82;
const GALILEO = 7;
export const engineOf = ({ row }: TripBooking) => (row.isBrevassa ? BREVASSA : GALILEO);

/**
 * OUT and BACK are the values of `boundType`. The home card and the lists tell the return from the
 * other directions by them.
 */
export const OUT = 2;
export const BACK = 1;

/** Returns the airline's booking reference: six letters. */
function locator(guid: string, airline: string): string {
  const random = seeded(`${guid}${airline}`);
  return Array.from({ length: 6 }, () => random.pick([...'ABCDEFGHJKLMNPQRSTUVWXYZ'])).join('');
}
/**
 * Takes the airline of the very first flight, so the result equals the `airlinePNR` of the flights
 * with that airline. A booking without a flight is seeded with its guid alone.
 */
export const locatorOf = (trip: TripBooking) =>
  locator(trip.guid, trip.flight?.fare.trips[0]?.ListOfFlight[0]?.AirlineCode ?? '');

/** Formats a layover as "01:25:00", or as "1.01:25:00" if it takes a day or more. */
function waitText(minutes: number): string {
  const two = (value: number) => String(value).padStart(2, '0');
  // 1525 minutes are 1 day, 25 % 24 = 1 hour and 25 minutes, so the text is "1.01:25:00".
  const days = Math.floor(minutes / 1440);
  return `${days ? `${days}.` : ''}${two(Math.floor(minutes / 60) % 24)}:${two(minutes % 60)}:00`;
}
/**
 * Reads both local times as UTC, which keeps the server's time zone out of the result. The
 * difference is the real wait as long as both times are on the same local clock.
 */
const minutesBetween = (from: string, to: string) =>
  Math.round((Date.parse(`${to}Z`) - Date.parse(`${from}Z`)) / 60_000);

const airportDetails = ({ code, name, city, country }: Airport) => ({
  code,
  name,
  cityName: city,
  countryCode: country,
  countryName: countryName(country),
});

/** Returns what the brand includes, sells and does not offer. The app recognises bags by their English descriptions. */
function brandMessages({ attributes }: Brand, texts: Texts): string {
  // Looks a term up by its exact description and gives undefined if the brand lacks it. The
  // descriptions sent below differ from some of those looked up: "CHECKED BAG" is sent as "FIRST
  // CHECKED BAG".
  const typeOf = (name: string) => attributes.find(({ Description }) => Description === name)?.ServiceType;
  const [refund, changes] = [typeOf('REFUND')!, typeOf('CHANGES')!];
  const bag = { GroupName: 'Baggage', SubGroup: 'BG' };
  const term = { GroupName: 'Travel Services', Description: '' };
  const lines = [
    {
      ...bag,
      ServiceType: typeOf('PERSONAL ITEM'),
      Description: 'PERSONAL ITEM',
      SubCodeDescription: texts.personalItem,
      WebServiceDescription: 'UP TO 36 LI/90 CM',
    },
    {
      ...bag,
      ServiceType: typeOf('CARRY ON BAG'),
      Description: 'CARRY ON HAND BAGGAGE',
      SubCodeDescription: texts.carryOn,
      WebServiceDescription: 'UP TO 15 LB/7 KG AND UP TO 45 LI/115 CM',
    },
    {
      ...bag,
      ServiceType: typeOf('CHECKED BAG'),
      Description: 'FIRST CHECKED BAG',
      SubCodeDescription: texts.checkedBag,
      WebServiceDescription: 'UP TO 50 LB/23 KG AND UP TO 62 LI/158 CM',
    },
    { ...term, SubGroup: 'RF', ServiceType: refund, SubCodeDescription: texts.refund[refund] },
    { ...term, SubGroup: 'VC', ServiceType: changes, SubCodeDescription: texts.changes[changes] },
  ];
  // Lines without a service type are dropped, so a brand that has no checked bag entry sends no
  // line for it. The result is a JSON string inside the record, which the receiver has to parse
  // separately.
  return JSON.stringify(lines.filter(({ ServiceType }) => ServiceType));
}

/**
 * `before` is the previous flight of the same direction. It is undefined for the first one, which
 * therefore has a layover of "00:00:00" and no airport change.
 */
function flightRecord(trip: TripBooking, flight: Flight, before: Flight | undefined, texts: Texts) {
  const { search, brand } = trip.flight!;
  const [from, to] = [findAirport(flight.DepartureAirport)!, findAirport(flight.ArrivalAirport)!];
  return {
    sourceCity: flight.DepartureAirport,
    destinationCity: flight.ArrivalAirport,
    sourceCityName: from.city,
    destinationCityName: to.city,
    sourceCountryName: flight.DepartureCountryName,
    destinationCountryName: flight.ArrivalCountryName,
    sourceAirportDetails: airportDetails(from),
    destinationAirportDetails: airportDetails(to),
    departureDateTime: flight.departDate,
    arrivalDateTime: flight.arrivalDate,
    airlineCode: flight.AirlineCode,
    airlineName: flight.AirlineName,
    airlinePNR: locator(trip.guid, flight.AirlineCode),
    flightNumber: flight.FlightNumber,
    flightDuration: minutesOf(flight.FlightDuration),
    flightClass: translateTo(texts.locale, flight.Cabin),
    brandName: brandName(search.cabin, brand.order),
    equipmentDetail: flight.EquipmentDetail,
    operatedByText: flight.OperatedByText,
    engine: engineOf(trip),
    stops: 0,
    isAirportChange: Boolean(before && before.ArrivalAirport !== flight.DepartureAirport),
    regionName: translateTo(texts.locale, flight.ArrivalCountryName),
    stopAirportDetails: [] as { code: string; name: string; countryName: string }[],
    layoverTime: before ? waitText(minutesBetween(before.arrivalDate, flight.departDate)) : '00:00:00',
    dbBrandMessage: brandMessages(brand, texts),
  };
}

export type FlightRecord = ReturnType<typeof flightRecord> & { orderID: number };
export type WayRecord = { boundType: number; flights: FlightRecord[]; minutes: number };

/** Returns the directions of a booked flight. `orderID` numbers the flights across all of them. */
export function waysOf(trip: TripBooking, texts: Texts): WayRecord[] {
  const { fare, search } = trip.flight!;
  const isMultiCity = tripTypeOf(search) === 4;
  // Declared outside the map so that the count continues: with two flights out and two back, the
  // return starts at 2.
  let orderID = 0;
  return fare.trips.map((way, index) => {
    // For the first flight of a direction `all[-1]` is undefined, so the stay at the destination
    // is not counted as a layover.
    const flights = mergeTechnicalStops(way).map((flight, place, all) => ({
      orderID: orderID++,
      ...flightRecord(trip, flight, all[place - 1], texts),
    }));
    // Only the first direction can get the stop from `row.landing`. It is added to that
    // direction's first flight.
    const landing = findAirport(index === 0 ? (trip.row.landing ?? '') : '');
    if (landing) {
      const { code, name } = landing;
      const stop = { code, name, countryName: countryName(landing.country) };
      Object.assign(flights[0]!, { stops: 1, stopAirportDetails: [stop] });
    }
    // The directions of a trip to several cities are all OUT here, even one that leads home.
    // flightPart in item.ts marks that one later, on its own records.
    const boundType = isMultiCity || index === 0 ? OUT : BACK;
    return { boundType, flights, minutes: minutesOf(way.travelTime) };
  });
}
