import { writeDuration } from '../../../common/moments';
import type { AirportDetails, MaybeTrip, Trip, TripFlight } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { BoundType, FlightTripType } from '../vocabulary/bookingKinds';
import { JourneyMode } from '../vocabulary/taxi';
import { getJourneyData } from './journeyData';
import { getFlightsFromBoundType, getFlightsV2, getTripFromBoundType, getTrips } from './tripFlights';

type Guid = string | null | undefined;

/** The ends of both ways. Without a way back, it begins where the way out ends. */
function endsOf(guid: Guid, trip?: MaybeTrip) {
  const out = getFlightsFromBoundType(guid, BoundType.OUTBOUND, trip);
  const back = getFlightsFromBoundType(guid, BoundType.INBOUND, trip);
  return { first: out[0], last: out.at(-1), back: back[0] ?? out.at(-1), home: back.at(-1) };
}

/** A one-way or round trip as a single made-up flight, which reaches to where and when the return starts. */
export function getTripInfoFromTripType(guid: Guid, tripType: number, trip?: MaybeTrip): Trip[] {
  const { first, last, back } = endsOf(guid, trip);
  const from = {
    sourceAirportDetails: first?.sourceAirportDetails,
    departureDateTime: first?.departureDateTime,
  };
  if (tripType === FlightTripType.ONE_WAY) {
    const to = {
      destinationAirportDetails: last?.destinationAirportDetails,
      arrivalDateTime: last?.arrivalDateTime,
    };
    return [{ flights: [{ ...from, ...to }] }];
  }
  if (tripType === FlightTripType.ROUND_TRIP) {
    const to = {
      destinationAirportDetails: back?.sourceAirportDetails,
      arrivalDateTime: back?.departureDateTime,
    };
    return [{ flights: [{ ...from, ...to }] }];
  }
  return getTrips(trip, guid);
}

export type BoundSummary = Pick<
  TripFlight,
  | 'orderID'
  | 'destinationAirportDetails'
  | 'arrivalDateTime'
  | 'destinationCity'
  | 'sourceAirportDetails'
  | 'departureDateTime'
  | 'sourceCity'
  | 'stops'
> & { totalDuration?: number; bound?: string | number };

const between = (from: TripFlight | undefined, to: TripFlight | undefined) => ({
  destinationAirportDetails: to?.destinationAirportDetails,
  arrivalDateTime: to?.arrivalDateTime,
  destinationCity: to?.destinationCity,
  sourceAirportDetails: from?.sourceAirportDetails,
  departureDateTime: from?.departureDateTime,
  sourceCity: from?.sourceCity,
});

/** One summary for each way; for every other kind of trip one for each flight. */
export function getTripInfoFromTripTypeV2(guid: Guid, tripType: number, trip?: MaybeTrip): BoundSummary[] {
  if (tripType !== FlightTripType.ONE_WAY && tripType !== FlightTripType.ROUND_TRIP)
    return getFlightsV2(trip, guid).map((flight) => ({
      orderID: flight.orderID,
      ...between(flight, flight),
      totalDuration: flight.flightDuration,
      stops: flight.stops,
      bound: flight.bound,
    }));

  const { first, last, back, home } = endsOf(guid, trip);
  const way = (orderID: number, bound: 'OUTBOUND' | 'INBOUND', from?: TripFlight, to?: TripFlight) => {
    const { totalDuration, stops } = getTripFromBoundType(guid, BoundType[bound], trip) ?? {};
    return { orderID, ...between(from, to), totalDuration, stops, bound };
  };
  const out = way(0, 'OUTBOUND', first, last);
  return tripType === FlightTripType.ONE_WAY ? [out] : [out, way(1, 'INBOUND', back, home)];
}

/** Of an airport without a record its code is known all the same. */
const airport = (details?: AirportDetails, code?: string): AirportDetails | undefined =>
  details?.code || !code ? details : { ...details, code };

/** The ways as the lists tell them: where they lead and when they begin. */
function getWaysOfEntry(entry?: TripListItem | null): BoundSummary[] {
  const { FromCityCode, FromDateTime, ToCityCode, ToDateTime } = getJourneyData(entry?.JourneyDetails);
  const from = airport(undefined, FromCityCode ?? entry?.FromCityCode);
  const to = airport(undefined, ToCityCode ?? entry?.ToCityCode);
  const isReturn = entry?.TripType === FlightTripType.ROUND_TRIP;
  const ends = { sourceAirportDetails: from, destinationAirportDetails: to };
  const back = { sourceAirportDetails: to, destinationAirportDetails: from, departureDateTime: ToDateTime };
  const out = { ...ends, departureDateTime: FromDateTime ?? entry?.FromDateTime };
  return [
    { orderID: 0, bound: 'OUTBOUND', ...out, ...(!isReturn && { arrivalDateTime: ToDateTime }) },
    ...(isReturn ? [{ orderID: 1, bound: 'INBOUND', ...back }] : []),
  ];
}

const isTold = ({ sourceCity, sourceAirportDetails, departureDateTime }: BoundSummary) =>
  sourceCity || sourceAirportDetails || departureDateTime;

/** The ways of a booked flight. What its record does not tell of one, the entry in the lists knows. */
export function getBookedWays(
  guid: Guid,
  tripType: number,
  trip?: MaybeTrip,
  entry?: TripListItem | null,
): BoundSummary[] {
  const ways = getTripInfoFromTripTypeV2(guid, tripType, trip).map((way) => ({
    ...way,
    sourceAirportDetails: airport(way.sourceAirportDetails, way.sourceCity),
    destinationAirportDetails: airport(way.destinationAirportDetails, way.destinationCity),
  }));
  if (ways.length && ways.every(isTold)) return ways;
  const listed = getWaysOfEntry(entry);
  const found = ways.length ? ways.map((way, place) => (isTold(way) ? way : (listed[place] ?? way))) : listed;
  return found.filter(isTold);
}

export type TaxiLocation = AirportDetails & {
  departureDateTime?: string;
  arrivalDateTime?: string;
  id: number;
  mode: string;
};

/** The rides of a trip: to the airport of departure, and away from that of arrival. */
export function getLocationsFromConfirmation(trip?: MaybeTrip, guid?: Guid): TaxiLocation[] {
  const flights = getFlightsFromBoundType(guid, BoundType.OUTBOUND, trip);
  const [first, last] = [flights[0], flights.at(-1)];
  if (!first || !last) return [];
  return [
    {
      ...first.sourceAirportDetails,
      departureDateTime: first.departureDateTime,
      id: 0,
      mode: JourneyMode.DROPOFF,
    },
    {
      ...last.destinationAirportDetails,
      arrivalDateTime: last.arrivalDateTime,
      id: 1,
      mode: JourneyMode.PICKUP,
    },
  ];
}

/** Such as "1d 2h 5m". What is 0 is left out, with the blank after the hours staying. */
export function convertDurationToDHM(minutes = 0): string {
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes % 1440) / 60);
  const rest = minutes % 60;
  return writeDuration(
    `${days > 0 ? `${days}d ` : ''}${hours > 0 ? `${hours}h ` : ''}${rest > 0 ? `${rest}m` : ''}`,
  );
}
