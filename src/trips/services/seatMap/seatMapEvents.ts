import type { HttpResult } from '../../../common/http/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { hasAllSeatsPurchasedForTrip } from '../../domain/seats/boughtSeats';

/** Logs whether seats can be selected, and whether any are still to be bought. */
export function fnCallbackSeatMapMiddleware(
  trip: MaybeTrip,
  guid?: string,
  { response }: Partial<HttpResult<SeatMapResponse>> = {},
): void {
  const isSeatMapAvailable = response?.IsSeatMapAvailable;
  const allSeatsPurchased = hasAllSeatsPurchasedForTrip(trip, response, guid);
  logEvent(
    EventNames.SEATMAP_SEAT_SELECTION_ONLINE,
    { guid, isSeatMapAvailable },
    { isSeatMapAvailable, allSeatsPurchased },
  );
  if (!isSeatMapAvailable) return;
  logEvent(EventNames.SEATMAP_SEAT_SELECTION_ONLINE_AVAILABLE, { guid, allSeatsPurchased });
  if (!allSeatsPurchased)
    logEvent(EventNames.SEATMAP_SEAT_SELECTION_ONLINE_AVAILABLE_TO_PURCHASE, { guid, allSeatsPurchased });
}
