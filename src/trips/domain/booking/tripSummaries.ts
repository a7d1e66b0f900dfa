import { writeDuration } from '../../../common/time/moments';
import type { AirportDetails, MaybeTrip, Trip, TripFlight } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { BoundType, FlightTripType } from '../vocabulary/bookingKinds';
import { JourneyMode } from '../vocabulary/taxi';
import { getJourneyData } from './journeyData';
import { getFlightsFromBoundType, getFlightsV2, getTripFromBoundType, getTrips } from './tripFlights';

type Guid = string | null | undefined;

/** Returns the first and last flight of each bound. Without a return journey, `back` is the last outbound flight. */
function endsOf(guid: Guid, trip?: MaybeTrip) {
  const out = getFlightsFromBoundType(guid, BoundType.OUTBOUND, trip);
  const back = getFlightsFromBoundType(guid, BoundType.INBOUND, trip);
  return { first: out[0], last: out.at(-1), back: back[0] ?? out.at(-1), home: back.at(-1) };
}

/**
 * Returns a one-way or round trip as one combined flight. A round trip ends where and when the return journey begins.
 */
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

/** Returns one summary per bound for one-way and round trips, and one per flight for all other trips. */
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
  const summary = (orderID: number, bound: 'OUTBOUND' | 'INBOUND', from?: TripFlight, to?: TripFlight) => {
    const { totalDuration, stops } = getTripFromBoundType(guid, BoundType[bound], trip) ?? {};
    return { orderID, ...between(from, to), totalDuration, stops, bound };
  };
  const out = summary(0, 'OUTBOUND', first, last);
  return tripType === FlightTripType.ONE_WAY ? [out] : [out, summary(1, 'INBOUND', back, home)];
}

/** Adds the airport's code, which is known even if the details of the airport are missing. */
const airport = (details?: AirportDetails, code?: string): AirportDetails | undefined =>
  details?.code || !code ? details : { ...details, code };

/**
 * Returns one summary per bound from the trip's entry in the lists, which only has the airports and some of the times.
 */
function getListedBounds(entry?: TripListItem | null): BoundSummary[] {
  const isReturn = entry?.TripType === FlightTripType.ROUND_TRIP;
  const { FromCityCode, FromDateTime, ...stay } = getJourneyData(entry?.JourneyDetails);
  // The journey data of a one-way trip ends with its first flight, which may only lead to a connecting airport.
  const isConnecting =
    entry?.TripType === FlightTripType.ONE_WAY && entry.ToCityCode && entry.ToCityCode !== stay.ToCityCode;
  const { ToCityCode, ToDateTime } = isConnecting ? entry : stay;
  const from = airport(undefined, FromCityCode ?? entry?.FromCityCode);
  const to = airport(undefined, ToCityCode ?? entry?.ToCityCode);
  const ends = { sourceAirportDetails: from, destinationAirportDetails: to };
  const back = { sourceAirportDetails: to, destinationAirportDetails: from, departureDateTime: ToDateTime };
  const out = { ...ends, departureDateTime: FromDateTime ?? entry?.FromDateTime };
  return [
    { orderID: 0, bound: 'OUTBOUND', ...out, ...(!isReturn && { arrivalDateTime: ToDateTime }) },
    ...(isReturn ? [{ orderID: 1, bound: 'INBOUND', ...back }] : []),
  ];
}

const isBoundKnown = ({ sourceCity, sourceAirportDetails, departureDateTime }: BoundSummary) =>
  sourceCity || sourceAirportDetails || departureDateTime;

/** Returns one summary per bound of a booked flight. Data missing in the booking's record comes from the lists. */
export function getBookedBounds(
  guid: Guid,
  tripType: number,
  trip?: MaybeTrip,
  entry?: TripListItem | null,
): BoundSummary[] {
  const summaries = getTripInfoFromTripTypeV2(guid, tripType, trip).map((summary) => ({
    ...summary,
    sourceAirportDetails: airport(summary.sourceAirportDetails, summary.sourceCity),
    destinationAirportDetails: airport(summary.destinationAirportDetails, summary.destinationCity),
  }));
  if (summaries.length && summaries.every(isBoundKnown)) return summaries;
  const listed = getListedBounds(entry);
  const found = summaries.length
    ? summaries.map((summary, place) => (isBoundKnown(summary) ? summary : (listed[place] ?? summary)))
    : listed;
  return found.filter(isBoundKnown);
}

export type TaxiLocation = AirportDetails & {
  departureDateTime?: string;
  arrivalDateTime?: string;
  id: number;
  mode: string;
};

/** Returns the taxi rides for a trip: to the airport of departure, and from the airport of arrival. */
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

/** Formats a duration, such as "1d 2h 5m". Parts that are 0 are left out, but the space after the hours stays. */
export function convertDurationToDHM(minutes = 0): string {
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes % 1440) / 60);
  const rest = minutes % 60;
  return writeDuration(
    `${days > 0 ? `${days}d ` : ''}${hours > 0 ? `${hours}h ` : ''}${rest > 0 ? `${rest}m` : ''}`,
  );
}
