import type { BookingData, BookingEntry, MaybeTrip } from '../records/confirmationTrip';
import { DpFlowTypes, FlowType } from '../vocabulary/bookingKinds';
import { getBookings, hasGuid } from './getBooking';
import { hasPassed } from './hasPassed';
import { compareTimes, sortByTime } from './times';

const startOf = ({ data }: BookingEntry) =>
  data?.bookingDetails?.checkInDate ??
  data?.rentalDetail?.pickUpDateTime ??
  data?.voyageDetails?.pickupDateTime;

/** Whether a stay, a rental or a ride has begun: it is too late to protect it. */
export const hasBegun = (data: BookingData): boolean => hasPassed(startOf({ data }));

const guidOf = ({ data }: BookingEntry) => data?.transaction?.transactionGUID;

/** The hotels, cars and, on request, airport transfers of the same trip, in the order in which they begin. */
export function getConnectedBookings(
  trip?: MaybeTrip,
  guid?: string | null,
  withAirportTransfer = false,
): BookingEntry[] {
  const others = getBookings(trip).filter(
    (entry) =>
      // Without its guid the booking cannot be told from the one on the page.
      guidOf(entry) &&
      !hasGuid(entry.data, guid) &&
      DpFlowTypes.includes(entry.flowType ?? FlowType.NONE) &&
      (withAirportTransfer || entry.flowType !== FlowType.AIRPORT_TRANSFER),
  );
  return sortByTime(others, startOf);
}

/**
 * The connected booking to show next: the one booked first among those not shown yet. Once all have been shown it is
 * the one booked last.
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
  const wanted = unused.length ? -1 : 1;
  const chosen = (unused.length ? unused : connected).reduce((choice, next) =>
    Math.sign(compareTimes(bookedOn(choice), bookedOn(next))) === wanted ? choice : next,
  );
  return guidOf(chosen);
}
