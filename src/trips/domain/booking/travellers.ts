/*
 * Reads traveller data and the engine number out of a booking. Functions that take a trip and a
 * guid find the booking through getBooking, while the two that take a booking read it directly.
 * Missing passenger or document data becomes an empty list or object, so callers can loop without
 * a check.
 */
import type { BookingData, MaybeTrip, Passenger } from '../records/confirmationTrip';
import { FlowType } from '../vocabulary/bookingKinds';
import { getBooking, getFlowType } from './getBooking';

export const FLIGHT_FLOWS: readonly unknown[] = [FlowType.AIR, FlowType.BREVASSA, FlowType.DYNAMIC_PACKAGE];

/** Returns the number of travellers, or 0 for hotels and cars. */
export function getTravelersFromConfirmation(trip?: MaybeTrip, guid?: string | null): number {
  const flowType = getFlowType(trip, guid);
  const { passengerInfo, voyageDetails } = getBooking(trip, guid);
  // The flow type decides where the count comes from: the length of the passenger list for
  // flights, or passengersCount for an airport transfer.
  if (FLIGHT_FLOWS.includes(flowType)) return passengerInfo?.passengerDetails?.length ?? 0;
  return flowType === FlowType.AIRPORT_TRANSFER ? (voyageDetails?.passengersCount ?? 0) : 0;
}

export const getPassengerDetailsFromBooking = (booking?: BookingData | null): Passenger[] =>
  booking?.passengerInfo?.passengerDetails ?? [];

export const getSherpaDetails = (
  guid?: string | null,
  trip?: MaybeTrip,
): NonNullable<BookingData['sherpaDetails']> => getBooking(trip, guid).sherpaDetails ?? {};

/** Returns the travel documents that each passenger needs. */
export const getSherpaPassengerDetails = (guid?: string | null, trip?: MaybeTrip): object[] =>
  getSherpaDetails(guid, trip).sherpaPassengerDetails ?? [];

export const getEngineFromBooking = (booking?: BookingData | null): number | undefined =>
  booking?.transaction?.engineID;
