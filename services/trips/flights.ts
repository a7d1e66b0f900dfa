import { type Airport, countryName, findAirport } from '../data/airports';
import { brandName } from '../offers/brands';
import { flownFlights } from '../offers/seatMap';
import { type Flight, minutesOf } from '../offers/ways';
import { seeded } from '../seeded';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

const BREVASSA = 82;
const GALILEO = 7;
export const engineOf = ({ row }: TripBooking) => (row.isBrevassa ? BREVASSA : GALILEO);

export const OUT = 2;
export const BACK = 1;

/** The airline's own name for the booking: six letters. */
function locator(guid: string, airline: string): string {
  const random = seeded(`${guid}${airline}`);
  return Array.from({ length: 6 }, () => random.pick([...'ABCDEFGHJKLMNPQRSTUVWXYZ'])).join('');
}
export const locatorOf = (trip: TripBooking) =>
  locator(trip.guid, trip.flight?.fare.trips[0]?.ListOfFlight[0]?.AirlineCode ?? '');

/** A wait as "01:25:00", with the days before a point from one day on. */
function waitText(minutes: number): string {
  const two = (value: number) => String(value).padStart(2, '0');
  const days = Math.floor(minutes / 1440);
  return `${days ? `${days}.` : ''}${two(Math.floor(minutes / 60) % 24)}:${two(minutes % 60)}:00`;
}
const minutesBetween = (from: string, to: string) =>
  Math.round((Date.parse(`${to}Z`) - Date.parse(`${from}Z`)) / 60_000);

const airportDetails = ({ code, name, city, country }: Airport) => ({
  code,
  name,
  cityName: city,
  countryCode: country,
  countryName: countryName(country),
});

/** What the fare says of bags, refunds and changes. The app finds the bags by their English words. */
function brandMessages(texts: Texts): string {
  const line = (SubGroup: string, ServiceType: string, SubCodeDescription: string, Description = '') => ({
    GroupName: SubGroup === 'BG' ? 'Baggage' : 'Travel Services',
    SubGroup,
    ServiceType,
    Description,
    SubCodeDescription,
  });
  return JSON.stringify([
    {
      ...line('BG', 'F', texts.carryOn, 'CARRY ON HAND BAGGAGE'),
      WebServiceDescription: 'UP TO 15 LB/7 KG AND UP TO 45 LI/115 CM',
    },
    {
      ...line('BG', 'C', texts.checkedBag, 'FIRST CHECKED BAG'),
      WebServiceDescription: 'UP TO 50 LB/23 KG AND UP TO 62 LI/158 CM',
    },
    line('RF', 'D', texts.refund),
    line('VC', 'C', texts.changes),
  ]);
}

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
    flightClass: flight.Cabin,
    brandName: brandName(search.cabin, brand.order),
    equipmentDetail: flight.EquipmentDetail,
    operatedByText: flight.OperatedByText,
    engine: engineOf(trip),
    stops: 0,
    isAirportChange: Boolean(before && before.ArrivalAirport !== flight.DepartureAirport),
    regionName: flight.ArrivalCountryName,
    stopAirportDetails: [] as { code: string; name: string; countryName: string }[],
    layoverTime: before ? waitText(minutesBetween(before.arrivalDate, flight.departDate)) : '00:00:00',
    dbBrandMessage: brandMessages(texts),
  };
}

export type FlightRecord = ReturnType<typeof flightRecord> & { orderID: number };
export type WayRecord = { boundType: number; flights: FlightRecord[]; minutes: number };

/** The ways of a booked flight; the flights are counted through all of them. */
export function waysOf(trip: TripBooking, texts: Texts): WayRecord[] {
  const { fare, search } = trip.flight!;
  const isMultiCity = search.tripType === 4;
  let orderID = 0;
  return fare.trips.map((way, index) => {
    const flights = flownFlights(way).map((flight, place, all) => ({
      orderID: orderID++,
      ...flightRecord(trip, flight, all[place - 1], texts),
    }));
    const landing = findAirport(index === 0 ? (trip.row.landing ?? '') : '');
    if (landing) {
      const { code, name } = landing;
      const stop = { code, name, countryName: countryName(landing.country) };
      Object.assign(flights[0]!, { stops: 1, stopAirportDetails: [stop] });
    }
    const boundType = isMultiCity || index === 0 ? OUT : BACK;
    return { boundType, flights, minutes: minutesOf(way.travelTime) };
  });
}
