import type { AirportDetails, MaybeTrip, Trip, TripFlight } from '../records/confirmationTrip';
import { BoundType, BoundTypeValue } from '../vocabulary/bookingKinds';
import { getBooking, getBookings } from './getBooking';
import { sortFlights } from './times';

/** Returned to callers instead of a missing trip. */
const noTrip = () => [] as object as Trip;

export const getTrips = (trip?: MaybeTrip, guid?: string | null): Trip[] =>
  getBooking(trip, guid).contract?.trips ?? [];

/** Finds the trip for a bound. Records contain the bound as its name, as its number or as that number in text form. */
export const getTripFromBoundType = (
  guid: string | null | undefined,
  bound: number,
  trip?: MaybeTrip,
): Trip | undefined =>
  getTrips(trip, guid).find(
    (one) => one.bound === BoundTypeValue(bound) || String(one.bound ?? '') === String(bound),
  );

/** Sorts a list of flights in place. A list that is already sorted stays untouched, and a frozen one is copied. */
function inFlightOrder(flights: TripFlight[]): TripFlight[] {
  const sorted = sortFlights(flights, (flight) => flight.departureDateTime);
  if (sorted.every((flight, index) => flight === flights[index])) return flights;
  if (Object.isFrozen(flights)) return sorted;
  flights.splice(0, flights.length, ...sorted);
  return flights;
}

/** Sorts the flights of a record before the store gets it, so that code that reads the record need not sort them. */
export function putFlightsInOrder(trip?: MaybeTrip): void {
  for (const { data } of getBookings(trip))
    for (const { flights } of data?.contract?.trips ?? []) if (flights) inFlightOrder(flights);
}

export const getFlightsFromBoundType = (
  guid: string | null | undefined,
  bound: number,
  trip?: MaybeTrip,
): TripFlight[] => inFlightOrder(getTripFromBoundType(guid, bound, trip)?.flights ?? []);

export const getFlights = (trip?: MaybeTrip, guid?: string | null): TripFlight[] =>
  getTrips(trip, guid).flatMap(({ flights }) => flights ?? []);

export const getFlightsV2 = (
  trip?: MaybeTrip,
  guid?: string | null,
): (TripFlight & { bound?: string | number })[] =>
  getTrips(trip, guid).flatMap(({ flights, bound }) =>
    (flights ?? []).map((flight) => ({ ...flight, bound })),
  );

export const getFirstFlight = (trip?: MaybeTrip, guid?: string | null): TripFlight | undefined =>
  getFlights(trip, guid)[0];

export const getLastFlight = (trip?: MaybeTrip): TripFlight | undefined => getFlights(trip).at(-1);

export const getLastFlightFromFlightList = (flights?: readonly TripFlight[]): TripFlight | undefined =>
  flights?.at(-1);

export const getFirstTrip = (trip?: MaybeTrip, guid?: string | null): Trip =>
  getBooking(trip, guid).contract?.firstTrip ?? noTrip();

export const getFirstTripBasedOnIndex = (trip?: MaybeTrip, guid?: string | null): Trip =>
  getTrips(trip, guid)[0] ?? noTrip();

export const getLastTrip = (trip?: MaybeTrip): Trip => getBooking(trip).contract?.lastTrip ?? noTrip();

/** Returns the second trip, which is the last one of a round trip. */
export const getLastTripBasedOnIndex = (trip?: MaybeTrip): Trip => getTrips(trip)[1] ?? noTrip();

export const getUniqueAirlinesFromTrips = (trips: readonly Trip[] = []): (string | undefined)[] => [
  ...new Set(trips.flatMap(({ flights }) => (flights ?? []).map(({ airlineCode }) => airlineCode))),
];

export function getUniqueAirlinesFromConfirmation(
  trip?: MaybeTrip,
  guid?: string | null,
): { airlineCode?: string; airlineName?: string }[] {
  const names = new Map<string | undefined, string | undefined>();
  for (const { airlineCode, airlineName } of getFlights(trip, guid))
    if (!names.has(airlineCode)) names.set(airlineCode, airlineName);
  return [...names].map(([airlineCode, airlineName]) => ({ airlineCode, airlineName }));
}

/** Despite its name, returns the airport that the flight departs from, which is where its lounge is. */
export const getDestinationAirportFromConfirmation = (
  trip: MaybeTrip,
  guid: string | null | undefined,
  orderID: number,
): string | undefined =>
  getFlights(trip, guid).find((flight) => flight.orderID === orderID)?.sourceAirportDetails?.name;

export const getDestinationAirportDetailsFromConfirmation = (
  trip?: MaybeTrip,
  guid?: string | null,
): AirportDetails =>
  getFlightsFromBoundType(guid, BoundType.OUTBOUND, trip).at(-1)?.destinationAirportDetails ?? {};
