import { getTripAlertDataV2 } from '../alerts/tripAlerts';
import { checkIfConfirmationFailed } from '../booking/statusFlags';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { RecommendationType } from '../vocabulary/recommendationKinds';
import {
  allowedActionForFlowType,
  allowedActionForTripType,
  allowedRecommendationForDLocal,
  allowedRecommendationForFlowType,
  allowedRecommendationForTripType,
} from './offeredByKind';

type Fields = object | null | undefined;

const hasFields = (record: Fields): boolean => Object.keys(record ?? {}).length > 0;

/** Whether the booking screen offers to change, cancel and the like. */
export const showActions = (
  trip: Fields,
  tripType: string | null | undefined,
  flowType: number | null | undefined,
  loading: boolean,
  actions: readonly unknown[] | null | undefined,
  context: Fields,
): boolean =>
  Boolean(allowedActionForFlowType(flowType) && allowedActionForTripType(tripType)) &&
  hasFields(context) &&
  hasFields(trip) &&
  (Boolean(actions?.length) || loading);

type Recommendation = {
  /** What is recommended. */
  type: string;
  booking: Fields;
  tripType: string | null | undefined;
  flowType: number | null | undefined;
  trip?: Fields;
  /** What the service answered, and the offers in it. */
  details: Fields;
  offers?: readonly unknown[] | null;
  /** A block that is loading, or that failed, is shown without offers. */
  isLoading?: unknown;
  error?: unknown;
  /** Whether anything may be sold at all. */
  isBlocked?: boolean;
  isEnabled?: boolean;
  needsPermission?: boolean;
  isPermitted?: boolean;
  isDLocal?: boolean;
};

/** Whether a block of hotels, cars or add-ons is shown under a booking. */
export function isRecommended(recommendation: Recommendation): boolean {
  const { type, booking, tripType, flowType, trip, details, offers, isLoading, error } = recommendation;
  const { isBlocked, isEnabled = true, needsPermission, isPermitted = false, isDLocal } = recommendation;
  if (!hasFields(booking) || (needsPermission && !isPermitted)) return false;
  if (!allowedRecommendationForFlowType(type, flowType) || !allowedRecommendationForTripType(type, tripType))
    return false;
  if (isBlocked || (isDLocal && !allowedRecommendationForDLocal(type))) return false;
  if (isLoading || error) return true;
  if (!hasFields(trip) || checkIfConfirmationFailed() || !isEnabled) return false;
  return isPermitted || (hasFields(details) && Boolean(offers?.length));
}

/** The same for those who know this order of values. */
export const showRecommendations = (
  booking: Fields,
  tripType: string | null | undefined,
  flowType: number | null | undefined,
  details: Fields,
  isLoading?: unknown,
  trip?: Fields,
  needsPermission?: boolean,
  offers?: readonly unknown[] | null,
  type: string = RecommendationType.NONE,
  isBlocked?: boolean,
  error?: unknown,
  isEnabled?: boolean,
  isPermitted?: boolean,
  isDLocal?: boolean,
): boolean =>
  isRecommended({
    type,
    booking,
    tripType,
    flowType,
    trip,
    details,
    offers,
    isLoading,
    error,
    isBlocked,
    isEnabled,
    needsPermission,
    isPermitted,
    isDLocal,
  });

/** A declined card, say, must be settled before anything else is sold. */
export const isPurchasesAndRecommendationsAllowed = (
  trip: MaybeTrip,
  guid: string | null | undefined,
  flowType: number | null | undefined,
  item?: TripListItem | null,
): boolean => !getTripAlertDataV2(trip, guid, flowType, item).blockPurchases;
