import type { Contract, ContractFlight } from '../store/types';

/** A service may leave out any record. */
type Sent<Type> = Type | null | undefined;

const hasRoute = (flight: Sent<ContractFlight>) => Boolean(flight?.DepartureAirport && flight.ArrivalAirport);

/** A fare without its flights can't be shown, and one that lacks a flight would be sold as a shorter trip. */
export const isWholeFare = (fare: Sent<Pick<Contract, 'trips'>>): boolean =>
  Boolean(fare?.trips?.length) &&
  fare!.trips.every(
    (trip: Sent<Contract['trips'][number]>) =>
      Boolean(trip?.ListOfFlight?.length) && trip!.ListOfFlight.every(hasRoute),
  );
