import { getBookings } from '../booking/getBooking';
import { getDestinationFromTrip } from '../booking/journeyData';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { FlowType, TripType } from '../vocabulary/bookingKinds';

type TransactionId = number | string | null | undefined;

/** The city that a flight leads to, for recommendations there; empty for other bookings and cancelled ones. */
export function getValidToCity(
  trip: MaybeTrip,
  transactionId: TransactionId,
  tripType: string | null | undefined,
  frontBooking?: TripListItem | null,
): string | undefined {
  const hasFlight = getBookings(trip).some(({ flowType }) => flowType === FlowType.AIR);
  return hasFlight && transactionId && tripType !== TripType.CANCELLED
    ? getDestinationFromTrip(frontBooking).cityName
    : '';
}

/** What the search for recommended cars is asked with. */
export const getCarRecommendationSearchCriteria = (
  trip: MaybeTrip,
  guid: string | undefined,
  frontBooking: TripListItem | null | undefined,
  profileUserId: number | string | null | undefined,
  uid: string | undefined,
  transactionId: TransactionId,
  flightTripType: number | undefined,
  portalId: number | undefined,
  tripType: string | null | undefined,
  flowType: number | null | undefined,
) => ({
  tid: transactionId,
  guid,
  Guid: guid,
  profileUserId,
  uid,
  flightTripType,
  portalId,
  toCity: getValidToCity(trip, transactionId, tripType, frontBooking),
  transactionId,
  flowType,
});
