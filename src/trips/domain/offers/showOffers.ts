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

/** Whether a block of hotels, cars or add-ons is shown under a booking. */
export function showRecommendations(
  booking: Fields,
  tripType: string | null | undefined,
  flowType: number | null | undefined,
  details: Fields,
  showNow?: unknown,
  trip?: Fields,
  needsPermission?: boolean,
  offers: readonly unknown[] | null = [],
  type: string = RecommendationType.NONE,
  veto = false,
  showNowToo: unknown = null,
  enabled = true,
  permitted = false,
  isDLocal = false,
): boolean {
  if (!hasFields(booking) || (needsPermission && !permitted)) return false;
  if (!allowedRecommendationForFlowType(type, flowType) || !allowedRecommendationForTripType(type, tripType))
    return false;
  if (veto || (isDLocal && !allowedRecommendationForDLocal(type))) return false;
  if (showNow || showNowToo) return true;
  if (!hasFields(trip) || checkIfConfirmationFailed() || !enabled) return false;
  return permitted || (hasFields(details) && Boolean(offers?.length));
}

/** A declined card, say, must be settled before anything else is sold. */
export const isPurchasesAndRecommendationsAllowed = (
  trip: MaybeTrip,
  guid: string | null | undefined,
  flowType: number | null | undefined,
  item?: TripListItem | null,
): boolean => !getTripAlertDataV2(trip, guid, flowType, item).blockPurchases;
