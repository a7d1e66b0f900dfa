import { getBooking, getFlowType } from '../booking/getBooking';
import type { PassengerSummary } from '../records/baggageAnswer';
import type { BookingData, MaybeTrip, Passenger, RoomRate } from '../records/confirmationTrip';
import { FlowType } from '../vocabulary/bookingKinds';

type Guid = string | null;

/** Returns the travellers with the field names that the offers of bags, lounges and transfers use. */
export function getPassengersFromConfirmation(trip?: MaybeTrip, guid?: Guid): PassengerSummary[] {
  const { passengerInfo, passengerDetails } = getBooking(trip, guid);
  return (passengerInfo?.passengerDetails ?? passengerDetails ?? []).map((passenger) => ({
    FirstName: passenger.firstName,
    MiddleName: passenger.middleName,
    LastName: passenger.lastName,
    PaxOrder: passenger.paxOrder,
    PaxType: passenger.paxType,
  }));
}

/** A traveller, or a hotel room. */
export type TravellerEntry = Passenger & RoomRate;

function entriesOf(booking: BookingData, flowType?: number | null): TravellerEntry[] {
  const { passengerInfo, priceDetails, roomDetails, passengerDetails } = booking;
  switch (flowType) {
    case FlowType.AIR:
    case FlowType.BREVASSA:
      return passengerInfo?.passengerDetails ?? [];
    case FlowType.HOTEL:
      return priceDetails?.hotelRoomRateDetail ?? [];
    case FlowType.DYNAMIC_PACKAGE:
      // The flight of a package has its passengers in `passengerInfo`, like other flights.
      return roomDetails ?? passengerDetails ?? passengerInfo?.passengerDetails ?? [];
    case FlowType.CAR:
      return passengerDetails ?? [];
    default:
      return [];
  }
}

export const getAllPassengerDetails = (trip?: MaybeTrip, guid?: Guid): TravellerEntry[] =>
  entriesOf(getBooking(trip, guid), getFlowType(trip, guid));

/** Returns the traveller with this `paxOrder`, or all travellers if it is negative. */
export function getPassengerDetailsFromConfirmation(
  trip: MaybeTrip,
  paxOrder: number | undefined,
  guid?: Guid,
): TravellerEntry | TravellerEntry[] | undefined {
  const entries = getAllPassengerDetails(trip, guid);
  return paxOrder !== undefined && paxOrder < 0
    ? entries
    : entries.find((entry) => entry.paxOrder === paxOrder);
}
