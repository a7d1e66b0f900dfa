/*
 * Generates one part of a trip: a route, its timed flights and a relative cost. makeTrip picks an
 * airline, gets legs from legsOver, overnightLegs or legsOf, and runs flightOf along them, each
 * flight starting at the end of the previous one plus a pause. Times are UTC milliseconds while
 * calculating and become local text without an offset through zoneOffset. The draws from the
 * passed generator follow a fixed order, so adding or moving one changes the results after it.
 * delayUntilAfter shifts a finished trip without generating it again.
 */
import { airlines } from '../data/airlines';
import { type Airport, airports, countryName, distance, findAirport } from '../data/airports';
import type { Seeded } from '../seeded';
import { usualPrice } from './dayPrice';
import type { SearchSegment } from './search';

export const cabinNames: Record<number, string> = {
  1: 'Economy',
  2: 'Business',
  3: 'First',
  5: 'Premium Economy',
};
const minute = 60_000;
const day = 86_400_000;

const offsets = new Map<string, number>();
/** Returns the UTC offset of a time zone on that day, in ms. */
function zoneOffset(zone: string, time: number): number {
  // One offset is kept per zone and UTC day, so later calls for that day skip the formatting.
  const key = `${zone}${Math.floor(time / day)}`;
  let offset = offsets.get(key);
  if (offset === undefined) {
    // The Swedish format resembles ISO, so the local clock can be parsed as if it were UTC, and
    // the difference is the offset. Noon UTC shown as 08:00 gives minus four hours. The text has
    // no milliseconds, so they are cut from time too.
    const local = new Date(time).toLocaleString('sv-SE', { timeZone: zone });
    offset = Date.parse(`${local.replace(' ', 'T')}Z`) - Math.floor(time / 1000) * 1000;
    offsets.set(key, offset);
  }
  return offset;
}

/** Returns the airport's local time, without an offset. */
export const localText = (time: number, { zone }: Pick<Airport, 'zone'>) =>
  new Date(time + zoneOffset(zone, time)).toISOString().slice(0, 19);
export function utcText(local: string, { zone }: Pick<Airport, 'zone'>): string {
  const time = Date.parse(`${local}Z`);
  return new Date(time - zoneOffset(zone, time)).toISOString().slice(0, 19);
}
const duration = (minutes: number) => `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
const two = (value: number) => String(value).padStart(2, '0');
/**
 * Hours are not wrapped at 24: 1530 minutes give 25:30.
 */
const clock = (minutes: number) => `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;

/**
 * Reverses duration: "2h 15m" gives 135. A missing part counts as 0.
 */
export const minutesOf = (text: string) =>
  Number(/(\d+)h/.exec(text)?.[1] ?? 0) * 60 + Number(/(\d+)m/.exec(text)?.[1] ?? 0);

type Leg = { from: Airport; to: Airport };

/**
 * Adds a fixed 35 minutes to the cruise, so a distance of 1000 takes 120 + 35 = 155.
 */
const flyingMinutes = ({ from, to }: Leg) => Math.round((distance(from, to) / 500) * 60 + 35);

/**
 * A result of 1 means no detour. The divisor is at least 150, which prevents division by zero and
 * tempers the ratio for very short trips.
 */
const detour = (from: Airport, to: Airport, over: Airport) =>
  (distance(from, over) + distance(over, to)) / Math.max(distance(from, to), 150);

/**
 * Airlines of either end's country qualify, low-cost ones only below a distance of 2800. Others
 * need an international route and a hub whose detour is below 1.25. If none qualify, three fixed
 * codes are returned, so the list is never empty.
 */
export function carriers(from: Airport, to: Airport): string[] {
  const domestic = from.country === to.country;
  const codes = Object.keys(airlines).filter((code) => {
    const { country, hubs, low } = airlines[code]!;
    if (country === from.country || country === to.country) return !low || distance(from, to) < 2800;
    // Low-cost airlines sell no connections between two foreign countries.
    return !domestic && !low && hubs.some((hub) => detour(from, to, findAirport(hub)!) < 1.25);
  });
  return codes.length ? codes : ['AA', 'UA', 'DL'];
}

/** Returns the route of an airline between two airports: nonstop, or through its hub with the smallest detour. */
function legsOf(code: string, from: Airport, to: Airport, straight: boolean): Leg[] {
  const hubs = airlines[code]!.hubs.map((hub) => findAirport(hub)!);
  if (straight || hubs.includes(from) || hubs.includes(to)) return [{ from, to }];
  // The map call made a new array, so this sort leaves the airline's own hub order alone.
  const over = hubs.sort((a, b) => detour(from, to, a) - detour(from, to, b))[0]!;
  return [
    { from, to: over },
    { from: over, to },
  ];
}

/**
 * Returns a route with two stops. The second is an overnight stay in a city where the next flight departs from another
 * airport.
 */
function overnightLegs(from: Airport, to: Airport): Leg[] {
  // Takes the place with the smallest detour, leaving out the ends and places within 150 of the
  // start.
  const best = (places: Airport[], end: Airport) =>
    places
      .filter((place) => ![from, to, end].includes(place) && distance(from, place) > 150)
      .sort((a, b) => detour(from, end, a) - detour(from, end, b))[0]!;
  const isShared = ({ metro, code }: Airport) =>
    metro && airports.some((other) => other.metro === metro && other.code !== code);
  const away = airports.filter(({ metro }) => !metro || (metro !== from.metro && metro !== to.metro));
  // The overnight city is chosen first, because the first stop is then placed on the way to it.
  const night = best(away.filter(isShared), to);
  const first = best(
    away.filter(({ metro }) => metro !== night.metro),
    night,
  );
  const morning = airports.find(({ metro, code }) => metro === night.metro && code !== night.code)!;
  return [
    { from, to: first },
    { from: first, to: night },
    { from: morning, to },
  ];
}

/**
 * The start is in UTC milliseconds; departure and arrival are each written in their own airport's
 * time. The returned end lets the caller time the next flight.
 */
function flightOf(code: string, leg: Leg, start: number, number: number, cabin: number) {
  const { from, to } = leg;
  const minutes = flyingMinutes(leg);
  const long = minutes > 360;
  const { name, low } = airlines[code]!;
  const flight = {
    AirlineCode: code,
    AirlineName: name,
    FlightNumber: String(number),
    OperatedBy: code,
    OperatedByText: '',
    DepartureAirport: from.code,
    ArrivalAirport: to.code,
    DepartureAirportName: `${from.name}, ${from.city}`,
    ArrivalAirportName: `${to.name}, ${to.city}`,
    DepartureState: from.state,
    ArrivalState: to.state,
    DepartureCountryCode: from.country,
    ArrivalCountryCode: to.country,
    DepartureCountryName: countryName(from.country),
    ArrivalCountryName: countryName(to.country),
    departDate: localText(start, from),
    arrivalDate: localText(start + minutes * minute, to),
    FlightDuration: duration(minutes),
    Cabin: cabinNames[cabin] ?? 'Economy',
    ClassOfService: 'Y',
    CurrentBrandName: '',
    BrandId: '',
    FareBasis: `Y${code}${two(number % 100)}`,
    Engine: '7',
    IsFlightUpgradable: !low,
    Equipment: long ? '789' : '738',
    EquipmentDetail: long ? 'Boeing 787-9' : 'Boeing 737-800',
    Layover: undefined as string | undefined,
    IsAirportChange: false,
    IsTechnicalStop: false,
    IsBaggageAlert: false,
    IsBaggageAlertSRI: false,
    BaggageAlertText: '',
    IsShowVisaSRI: false,
    VisaType: '',
    RegionName: '',
    cibtvisasLink: '',
  };
  return { flight, end: start + minutes * minute };
}

export type Flight = ReturnType<typeof flightOf>['flight'];

/** Adds the notices about connections: collecting bags, a transit visa, a change of airport. */
function addConnectionNotes(flights: Flight[]): Flight[] {
  const noted = flights.map((flight) => ({ ...flight }));
  const [first, second, third] = noted as [Flight, Flight, Flight];
  second.IsBaggageAlert = true;
  second.BaggageAlertText = [
    first.DepartureAirport,
    first.ArrivalAirport,
    third.ArrivalAirport,
    first.AirlineName,
  ].join('#');
  second.IsAirportChange = true;
  second.VisaType = 'SN';
  second.RegionName = second.ArrivalCountryName;
  second.cibtvisasLink = '/info/transit-visa';
  third.IsShowVisaSRI = true;
  return noted;
}

type Wanted = {
  airline?: string;
  nonStop?: boolean;
  overnight?: boolean;
  /** Airports to change planes at, instead of the airline's own choice. */
  over?: string[];
  /** Hour of departure in local time. */
  hour?: number;
};

const legsOver = (codes: string[]): Leg[] =>
  codes.slice(1).map((to, index) => ({ from: findAirport(codes[index]!)!, to: findAirport(to)! }));

/**
 * Creates one part of a trip on a date: its flights and their relative cost, which `setPrices` in `fares.ts`
 * converts to a price.
 */
export function makeTrip(random: Seeded, segment: SearchSegment, cabin: number, options: Wanted = {}) {
  const [from, to] = [findAirport(segment.from)!, findAirport(segment.to)!];
  const miles = distance(from, to);
  const code =
    options.airline && options.airline in airlines ? options.airline : random.pick(carriers(from, to));
  // A function, so the chance is drawn only when legsOf is used.
  const straight = () => Boolean(options.nonStop) || (miles < 5500 && random.chance(0.35));
  const legs = options.over
    ? legsOver([segment.from, ...options.over, segment.to])
    : options.overnight
      ? overnightLegs(from, to)
      : legsOf(code, from, to, straight());
  const midnight = Date.parse(`${segment.date}T00:00:00Z`);
  // Without a wanted hour, departures fall on a five-minute grid: 60 × 5 is 05:00 and 264 × 5 is
  // 22:00.
  const leaving = options.hour === undefined ? random.between(5 * 12, 22 * 12) * 5 : options.hour * 60;
  // Subtracting the offset turns local time into UTC: with minus four hours, 05:00 local becomes
  // 09:00 UTC.
  const first = midnight - zoneOffset(from.zone, midnight) + leaving * minute;

  let time = first;
  let flights = legs.map((leg, index) => {
    const { flight, end } = flightOf(code, leg, time, random.between(100, 2999), cabin);
    const next = legs[index + 1];
    if (!next) {
      time = end;
      return flight;
    }
    // After a change of airport the next flight departs the following morning.
    const [hour = 0, past = 0] = flight.arrivalDate.slice(11, 16).split(':').map(Number);
    // 30 × 60 is 06:00 on the day after arrival: landing at 22:15 leaves 1800 - 1335 = 465
    // minutes, to which the usual pause is added.
    const toMorning = next.from === leg.to ? 0 : 30 * 60 - (hour * 60 + past);
    const pause = toMorning + random.between(9, 40) * 5;
    time = end + pause * minute;
    return { ...flight, Layover: duration(pause) };
  });
  if (options.overnight) flights = addConnectionNotes(flights);
  const minutes = Math.round((time - first) / minute);
  const cheap = airlines[code]!.low ? 0.78 : 1;
  const hour = Number(flights[0]!.departDate.slice(11, 13));
  // Departures before 07:00 or from 21:00 are 12 percent cheaper.
  const early = hour < 7 || hour > 20 ? 0.88 : 1;
  return {
    trip: {
      ListOfFlight: flights,
      airlineCode: code,
      stops: legs.length - 1,
      travelTime: duration(minutes),
      Duration: clock(minutes),
      TotalDuration: clock(minutes),
      BoundType: 2,
      isNearByOrigin: false,
      isNearByDestination: false,
      IsAlternateDate: false,
      IsLmf: 0,
      NoOfReturnFlight: 0,
    },
    cost: usualPrice(miles) * cheap * early * (legs.length > 1 ? 0.86 : 1.12) * (0.85 + random.next() * 0.6),
  };
}

export type Trip = ReturnType<typeof makeTrip>['trip'];
export type Way = ReturnType<typeof makeTrip>;

const moved = (local: string, by: number) =>
  new Date(Date.parse(`${local}Z`) + by).toISOString().slice(0, 19);

/** Delays the flights if needed, so that they depart at least an hour after the given arrival. */
export function delayUntilAfter(trip: Trip, arrival: string): Trip {
  // Both texts are local times read as UTC, so they are comparable only at places in the same time
  // zone.
  const early = Date.parse(`${arrival}Z`) + 60 * minute - Date.parse(`${trip.ListOfFlight[0]!.departDate}Z`);
  if (early <= 0) return trip;
  // Rounds up to five minutes: 62 minutes too early becomes a delay of 65.
  const by = Math.ceil(early / (5 * minute)) * 5 * minute;
  // All flights move by the same amount, so durations and layovers stay valid; the given trip is
  // not changed.
  const flights = trip.ListOfFlight.map((flight) => ({
    ...flight,
    departDate: moved(flight.departDate, by),
    arrivalDate: moved(flight.arrivalDate, by),
  }));
  return { ...trip, ListOfFlight: flights };
}
