import type { Contract, ContractFlight, ContractTrip } from '../store/types';

/** Fields of a fare that hold text. A service may send a number instead, such as the minutes between two flights. */
export const FARE_TEXTS: readonly string[] = [
  'travelTime',
  'FlightDuration',
  'Layover',
  'Equipment',
  'EquipmentDetail',
  'OperatedBy',
  'Cabin',
  'BaggageAlertText',
  'alternateDate',
] satisfies (keyof Contract | keyof ContractTrip | keyof ContractFlight)[];

/** Any record may be missing from a response. */
type Sent<Type> = Type | null | undefined;

const isFlight = (flight: Sent<ContractFlight>) =>
  Boolean(flight?.DepartureAirport && flight.ArrivalAirport && flight.departDate);

/**
 * True if the fare has all its flights, each with its airports and departure time. A fare that lacks a flight would be
 * sold as a shorter trip.
 */
export const isCompleteFare = (fare: Sent<Pick<Contract, 'trips'>>): boolean =>
  Boolean(fare?.trips?.length) &&
  fare!.trips.every(
    (trip: Sent<Contract['trips'][number]>) =>
      Boolean(trip?.ListOfFlight?.length) && trip!.ListOfFlight.every(isFlight),
  );
