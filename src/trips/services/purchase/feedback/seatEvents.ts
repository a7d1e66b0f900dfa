import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import type { SelectedSeat } from '../../../domain/seats/selectedSeats';
import { getAddedFromSitTogetherSelectSeatsSelector } from '../../seatMap/seatMapSelectors';
import { sourceOf } from './purchaseContext';
import type { PurchaseFacts } from './purchaseFeedback';
import { seatSourceEvent } from './purchaseSources';

export function logBoughtSeats(
  seats: readonly SelectedSeat[],
  bookSeatResponse: unknown,
  { state, ids, paymentTypeSelected, leading }: PurchaseFacts,
): void {
  const totalSeatsAddedFromSitTogether = getAddedFromSitTogetherSelectSeatsSelector(state) ?? 0;
  const seatsAddedFromSitTogether = totalSeatsAddedFromSitTogether > 0;

  if (leading === 'Seat')
    logEvent(EventNames.SEAT_MAP_RECOMMENDED_PURCHASE_SUCCESSFUL, ids, {
      paymentTypeSelected,
      seatsAddedFromSitTogether,
    });
  const source = seatSourceEvent(sourceOf(state, 'Seat'));
  if (source) logEvent(EventNames[source], ids, { ...ids, seatsAddedFromSitTogether });
  if (seatsAddedFromSitTogether)
    logEvent(EventNames.SEAT_PURCHASE_SUCCESSFUL_AND_SELECTED_FROM_SIT_TOGETHER, ids, {
      ...ids,
      totalSeatsAddedFromSitTogether,
    });
  logEvent(
    EventNames.SEAT_PURCHASE_SUCCESSFUL,
    { ...ids, bookSeatResponse },
    {
      paymentTypeSelected,
      seatsPurchased: seats.length,
      handicappedSeatsPurchased: seats.filter(({ HandicappedSeat }) => HandicappedSeat).length,
      seatsAddedFromSitTogether,
    },
  );
}
