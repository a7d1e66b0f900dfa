import { getBookings } from '../booking/getBooking';
import { getDestinationFromTrip } from '../booking/journeyData';
import type { MaybeTransactionId, MaybeTrip } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { FlowType } from '../vocabulary/bookingKinds';
import { mayHaveOffers } from './offerRules';

/**
 * Returns the destination of a flight, for recommendations in that city. Empty for other bookings and for cancelled
 * trips.
 */
export function getValidToCity(
  trip: MaybeTrip,
  transactionId: MaybeTransactionId,
  tripType: string | null | undefined,
  frontBooking?: TripListItem | null,
): string | undefined {
  const hasFlight = getBookings(trip).some(({ flowType }) => flowType === FlowType.AIR);
  return hasFlight && transactionId && mayHaveOffers(tripType)
    ? getDestinationFromTrip(frontBooking).cityName
    : '';
}

type CarPlan = {
  confirmationTrip: MaybeTrip;
  guid?: string;
  frontBooking?: TripListItem | null;
  profileUserId?: number | string | null;
  uid?: string;
  tid?: MaybeTransactionId;
  flightTripType?: number;
  portalId?: number;
  tripType?: string | null;
  flowType?: number | null;
};

export function carSearchCriteria({ confirmationTrip, frontBooking, tripType, ...plan }: CarPlan) {
  const { tid, guid, profileUserId, uid, flightTripType, portalId, flowType } = plan;
  const toCity = getValidToCity(confirmationTrip, tid, tripType, frontBooking);
  return {
    tid,
    guid,
    Guid: guid,
    profileUserId,
    uid,
    flightTripType,
    portalId,
    toCity,
    transactionId: tid,
    flowType,
  };
}

/** Like `carSearchCriteria`, for callers that pass the values one by one. */
export const getCarRecommendationSearchCriteria = (
  confirmationTrip: MaybeTrip,
  guid: string | undefined,
  frontBooking: TripListItem | null | undefined,
  profileUserId: number | string | null | undefined,
  uid: string | undefined,
  tid: MaybeTransactionId,
  flightTripType: number | undefined,
  portalId: number | undefined,
  tripType: string | null | undefined,
  flowType: number | null | undefined,
) =>
  carSearchCriteria({
    confirmationTrip,
    guid,
    frontBooking,
    profileUserId,
    uid,
    tid,
    flightTripType,
    portalId,
    tripType,
    flowType,
  });
