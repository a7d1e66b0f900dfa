import type { BookingData, BookingEntry, MaybeTrip } from '../records/confirmationTrip';
import { DpFlowTypes, FlowType } from '../vocabulary/bookingKinds';
import { getBookings, hasGuid } from './getBooking';
import { hasPassed } from './hasPassed';
import { compareTimes, sortByTime } from './times';

const startOf = ({ data }: BookingEntry) =>
  data?.bookingDetails?.checkInDate ??
  data?.rentalDetail?.pickUpDateTime ??
  data?.voyageDetails?.pickupDateTime;

/** Returns whether a stay, a rental or a ride has begun. Protection can no longer be added then. */
export const hasBegun = (data: BookingData): boolean => hasPassed(startOf({ data }));

const guidOf = ({ data }: BookingEntry) => data?.transaction?.transactionGUID;

/** Returns the hotels, cars and, on request, airport transfers of the same trip, sorted by their start. */
export function getConnectedBookings(
  trip?: MaybeTrip,
  guid?: string | null,
  withAirportTransfer = false,
): BookingEntry[] {
  const others = getBookings(trip).filter(
    (entry) =>
      // Without a guid, the booking could be the one on the page.
      guidOf(entry) &&
      !hasGuid(entry.data, guid) &&
      DpFlowTypes.includes(entry.flowType ?? FlowType.NONE) &&
      (withAirportTransfer || entry.flowType !== FlowType.AIRPORT_TRANSFER),
  );
  return sortByTime(others, startOf);
}

/**
 * Returns the guid of the connected booking to show next: the earliest booked one that has not been shown yet or, once
 * all have been shown, the last booked one.
 */
export function getMostRecentlyBookedGuid(
  trip?: MaybeTrip,
  guid?: string | null,
  usedGuids: readonly string[] = [],
  withAirportTransfer = false,
): string | null | undefined {
  const connected = getConnectedBookings(trip, guid, withAirportTransfer);
  if (!connected.length) return null;

  const unused = connected.filter((entry) => !usedGuids.includes(guidOf(entry) ?? ''));
  const bookedOn = ({ data }: BookingEntry) => data?.transaction?.bookedOn;
  const wantedSign = unused.length ? -1 : 1;
  const chosen = (unused.length ? unused : connected).reduce((choice, next) =>
    Math.sign(compareTimes(bookedOn(choice), bookedOn(next))) === wantedSign ? choice : next,
  );
  return guidOf(chosen);
}
