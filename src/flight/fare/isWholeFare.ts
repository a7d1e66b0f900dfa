import type { Contract, ContractFlight, ContractTrip } from '../store/types';

/** What a fare tells in words. A service may write a number there, such as the minutes between two flights. */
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

/** A service may leave out any record. */
type Sent<Type> = Type | null | undefined;

const isFlight = (flight: Sent<ContractFlight>) =>
  Boolean(flight?.DepartureAirport && flight.ArrivalAirport && flight.departDate);

/**
 * A fare without its flights can't be shown, and one that lacks a flight would be sold as a shorter trip. Nobody buys a
 * flight without knowing from where, to where and when.
 */
export const isWholeFare = (fare: Sent<Pick<Contract, 'trips'>>): boolean =>
  Boolean(fare?.trips?.length) &&
  fare!.trips.every(
    (trip: Sent<Contract['trips'][number]>) =>
      Boolean(trip?.ListOfFlight?.length) && trip!.ListOfFlight.every(isFlight),
  );
