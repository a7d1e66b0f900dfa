import { alertDialog } from '../../../platform/alertDialog';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { getAllBookedSeats } from '../../domain/seats/readSeatMap';
import { type SelectedSeat, stillFreeSeats } from '../../domain/seats/selectedSeats';
import { tripsState } from '../../domain/state/tripsState';
import { isPaid } from '../purchase/paidGoods';
import { isInDoubt, nameOf } from '../purchase/paymentDoubts';
import { getPurchaseLoaderSelector } from '../purchase/purchaseSelectors';
import { getSeatsAddedIntoCartSelector } from './seatMapSelectors';

/**
 * Tells the traveller which seats have been removed from the cart because they are no longer free. This must happen
 * before the rest is paid for. There is no message if the traveller may have bought these seats.
 */
export function warnAboutTakenSeats(guid: string | undefined, answer: SeatMapResponse): void {
  const state = tripsState();
  const chosen = getSeatsAddedIntoCartSelector(state) ?? [];
  const left = [...stillFreeSeats(chosen, answer), ...getAllBookedSeats(answer)];
  const taken = chosen.filter(
    ({ SegmentID, PaxId }) => !left.some((seat) => seat.SegmentID === SegmentID && seat.PaxId === PaxId),
  );
  const names = taken.map(({ SegmentID, PaxId }: SelectedSeat) => nameOf.seat(SegmentID, PaxId));
  const mayBeBought =
    getPurchaseLoaderSelector(state) || isPaid(state, guid, names) || isInDoubt(state, guid, names);
  if (!taken.length || mayBeBought) return;
  const { SeatsTakenTitle, SeatsTakenText } = globalThis.iLn.SelfServeResources;
  const seats = taken.map(({ RowNumber, ColumnNumber }) => `${RowNumber}${ColumnNumber}`).join(', ');
  alertDialog(
    SeatsTakenTitle,
    SeatsTakenText.replace('{{seats}}', () => seats),
  );
}
