import { RecommendationType } from '../vocabulary/recommendationKinds';
import { type Fields, isRecommended } from './offerRules';

/** Like `isRecommended`, for callers that pass the values one by one. */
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
