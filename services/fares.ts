/*
 * Invents flight fares for a search. makeFares seeds one random generator from the search and
 * calls makeFare for each fare, which calls makeTrip for each segment; makeTrip picks a carrier, a
 * route and times, and prices the way. All draws come from that one generator in a fixed order, so
 * adding, removing or moving a draw changes everything generated after it.
 */
import { airlines } from './data/airlines';
import { type Airport, countryName, distance, findAirport } from './data/airports';
import type { FlightSearch, SearchSegment } from './search';
import { type Seeded, seeded } from './seeded';

const cabinNames: Record<number, string> = { 1: 'Economy', 2: 'Business', 3: 'First', 5: 'Premium Economy' };
/**
 * Multiplies the economy cost, by the same cabin numbers as the names above. An unknown number
 * counts as 1 and is named Economy.
 */
const cabinFactor: Record<number, number> = { 1: 1, 2: 3.4, 3: 4.8, 5: 1.7 };
const minute = 60_000;

/**
 * Holds one offset for each zone and UTC day, set by the first time asked for, which spares
 * formatting a date for every flight.
 */
const offsets = new Map<string, number>();
/** Milliseconds that the zone's clocks are ahead of Greenwich on that day. */
function zoneOffset(zone: string, time: number): number {
  const key = `${zone}${Math.floor(time / 86_400_000)}`;
  let offset = offsets.get(key);
  if (offset === undefined) {
    // The Swedish format looks like "2030-05-01 14:00:00", so with a T and a Z it parses as if it
    // were UTC. If the true time is 12:00 UTC, the difference is 7,200,000 ms, two hours ahead.
    // The text has no milliseconds, so they are cut from the time as well.
    const local = new Date(time).toLocaleString('sv-SE', { timeZone: zone });
    offset = Date.parse(`${local.replace(' ', 'T')}Z`) - Math.floor(time / 1000) * 1000;
    offsets.set(key, offset);
  }
  return offset;
}

/**
 * Shifts the time by the offset, prints it as UTC and cuts off milliseconds and Z, which leaves
 * the airport's local time without a zone.
 */
const localText = (time: number, { zone }: Airport) =>
  new Date(time + zoneOffset(zone, time)).toISOString().slice(0, 19);
const duration = (minutes: number) => `${Math.floor(minutes / 60)}h ${minutes % 60}m`;

type Leg = { from: Airport; to: Airport };

/**
 * 500 miles an hour plus 35 fixed minutes: 1000 miles take 120 + 35 = 155 minutes, shown as "2h
 * 35m".
 */
const flyingMinutes = ({ from, to }: Leg) => Math.round((distance(from, to) / 500) * 60 + 35);

function carriers(from: Airport, to: Airport): string[] {
  const domestic = from.country === to.country;
  const codes = Object.keys(airlines).filter((code) => {
    const { country, hubs, low } = airlines[code]!;
    // A carrier from either country qualifies, but a low one only below 2800 miles. This return is
    // final: a low carrier dropped here is not tried by its hubs.
    if (country === from.country || country === to.country) return !low || distance(from, to) < 2800;
    // Carriers from third countries fly only between two countries, and only if one of their hubs
    // adds less than a quarter to the way.
    return !domestic && hubs.some((hub) => detour(from, to, findAirport(hub)!) < 1.25);
  });
  return codes.length ? codes : ['AA', 'UA', 'DL'];
}

/**
 * Length of the way over a hub relative to the direct one: 1200 instead of 1000 miles gives 1.2.
 * The minimum of 150 avoids dividing by zero and keeps very short distances from inflating the
 * ratio.
 */
const detour = (from: Airport, to: Airport, over: Airport) =>
  (distance(from, over) + distance(over, to)) / Math.max(distance(from, to), 150);

/** The way a carrier flies between two airports: straight, or over the hub that lies best. */
function legsOf(code: string, from: Airport, to: Airport, straight: boolean): Leg[] {
  const hubs = airlines[code]!.hubs.map((hub) => findAirport(hub)!);
  // A carrier flies straight from or to its own hub even if that was not asked for. includes
  // compares objects, so findAirport has to return the same object for the same airport.
  if (straight || hubs.includes(from) || hubs.includes(to)) return [{ from, to }];
  const over = hubs.sort((a, b) => detour(from, to, a) - detour(from, to, b))[0]!;
  return [
    { from, to: over },
    { from: over, to },
  ];
}

/**
 * Returns the arrival as an absolute time beside the flight, because the flight itself only holds
 * local texts, from which the next leg could not be timed.
 */
function flightOf(code: string, leg: Leg, start: number, number: number, cabin: number) {
  const minutes = flyingMinutes(leg);
  const long = minutes > 360;
  const flight = {
    AirlineCode: code,
    AirlineName: airlines[code]!.name,
    FlightNumber: String(number),
    OperatedBy: code,
    OperatedByText: '',
    DepartureAirport: leg.from.code,
    ArrivalAirport: leg.to.code,
    DepartureAirportName: `${leg.from.name}, ${leg.from.city}`,
    ArrivalAirportName: `${leg.to.name}, ${leg.to.city}`,
    DepartureCountryName: countryName(leg.from.country),
    departDate: localText(start, leg.from),
    arrivalDate: localText(start + minutes * minute, leg.to),
    FlightDuration: duration(minutes),
    Cabin: cabinNames[cabin] ?? 'Economy',
    ClassOfService: 'Y',
    CurrentBrandName: airlines[code]!.low ? 'Basic' : 'Main Cabin',
    Equipment: long ? '789' : '738',
    EquipmentDetail: long ? 'Boeing 787-9' : 'Boeing 737-800',
    IsAirportChange: false,
    IsTechnicalStop: false,
    IsBaggageAlert: false,
    IsBaggageAlertSRI: false,
    IsShowVisaSRI: false,
  };
  return { flight, end: start + minutes * minute };
}

/** One way from one airport to the other on a day: its flights, and what it costs a traveller in economy. */
export function makeTrip(
  random: Seeded,
  segment: SearchSegment,
  cabin: number,
  wanted?: Partial<FlightSearch>,
) {
  const [from, to] = [findAirport(segment.from)!, findAirport(segment.to)!];
  const miles = distance(from, to);
  const code =
    wanted?.airline && wanted.airline in airlines ? wanted.airline : random.pick(carriers(from, to));
  // A wish for non-stop flights takes no random draw. Otherwise about 35% of the ways below 5500
  // miles go straight, and longer ones go over a hub unless they touch one.
  const legs = legsOf(code, from, to, Boolean(wanted?.nonStop) || (miles < 5500 && random.chance(0.35)));
  const midnight = Date.parse(`${segment.date}T00:00:00Z`);
  // Subtracting the offset turns UTC midnight into local midnight: five hours behind Greenwich it
  // is 05:00 UTC. The draw counts steps of five minutes, twelve to the hour, for a departure
  // between 05:00 and 22:00 local time.
  const first = midnight - zoneOffset(from.zone, midnight) + random.between(5 * 12, 22 * 12) * 5 * minute;

  let clock = first;
  const ListOfFlight = legs.map((leg, index) => {
    const { flight, end } = flightOf(code, leg, clock, random.between(100, 2999), cabin);
    const pause = random.between(9, 40) * 5;
    // The layover moves the clock only between flights, so after the last one the clock shows the
    // arrival and travelTime contains no extra wait.
    clock = index === legs.length - 1 ? end : end + pause * minute;
    return index === legs.length - 1 ? flight : { ...flight, Layover: duration(pause) };
  });
  const cheap = airlines[code]!.low ? 0.78 : 1;
  const hour = Number(ListOfFlight[0]!.departDate.slice(11, 13));
  const early = hour < 7 || hour > 20 ? 0.88 : 1;
  // The cost grows more slowly than the distance. For 1000 miles the base is about 153; non-stop,
  // by day and with a carrier that is not low, that makes about 172 before the random factor.
  return {
    trip: {
      ListOfFlight,
      airlineCode: code,
      stops: legs.length - 1,
      travelTime: duration(Math.round((clock - first) / minute)),
      isNearByOrigin: false,
      isNearByDestination: false,
      IsAlternateDate: false,
      IsLmf: 0,
      NoOfReturnFlight: 0,
    },
    cost:
      (38 + miles ** 0.82 * 0.4) *
      cheap *
      early *
      (legs.length > 1 ? 0.86 : 1.12) *
      (0.85 + random.next() * 0.6),
  };
}

export type Fare = ReturnType<typeof makeFare>;

function makeFare(random: Seeded, search: FlightSearch, sid: number, index: number, rate: number) {
  const carrier = makeTrip(random, search.segments[0]!, search.cabin, search);
  // The further ways are asked for with the carrier of the first, so the whole fare stays with one
  // airline.
  const others = search.segments
    .slice(1)
    .map((segment) =>
      makeTrip(random, segment, search.cabin, { nonStop: search.nonStop, airline: carrier.trip.airlineCode }),
    );
  const ways = [carrier, ...others];
  const cost = ways.reduce((sum, way) => sum + way.cost, 0) * (cabinFactor[search.cabin] ?? 1);
  const price = Math.round(cost * rate * 100) / 100;
  // The index is the order of creation, not the place after sorting. Sid 7 and index 4 give the
  // key "K7004".
  return {
    XmlId: index,
    ContractLocatorKey: `K${sid}${String(index).padStart(3, '0')}`,
    Sid: sid,
    Label: '',
    SCRecommendationScore: random.between(1, 100) / 100,
    RecommendedContractIndex: index,
    PriceDetails: { DisplayPrice: price, IsAvg: false, MaxAllowedRedeemAmount: Math.round(price * 0.1) },
    trips: ways.map((way) => way.trip),
    airlineCode: carrier.trip.airlineCode,
    engine: 'S1',
    OpaqueType: -1,
    IsRecommend: false,
    IsCheapest: false,
    IsUpgradable: !airlines[carrier.trip.airlineCode]!.low,
    IsFirstFlightUpgradable: false,
    IsLastFlightUpgradable: false,
    IsAlternateDate: false,
    IsNearByAirport: false,
    IsAlternateCabin: false,
    IsSRI: false,
    IsBrevassa: false,
    SelectedCabinName: cabinNames[search.cabin] ?? 'Economy',
    savingAmount: 0,
  };
}

/** The fares of a search, cheapest first; the same search always finds the same ones. */
export function makeFares(search: FlightSearch, sid: number, { count = 150, rate = 1 } = {}): Fare[] {
  // The seed is the JSON text, so the order of properties counts too. sid and rate are not in it:
  // another rate changes the prices but not the flights.
  const random = seeded(JSON.stringify(search));
  const fares = Array.from({ length: count }, (_, index) => makeFare(random, search, sid, index, rate));
  fares.sort((a, b) => a.PriceDetails.DisplayPrice - b.PriceDetails.DisplayPrice);
  if (fares[0]) fares[0].IsCheapest = true;
  // Relies on the sorting above: among the 20 cheapest fares it takes the first whose trips are
  // all non-stop. There may be none.
  const best = fares.slice(0, 20).find((fare) => fare.trips.every((trip) => trip.stops === 0));
  if (best) best.IsRecommend = true;
  return fares;
}
