import { alertDialog } from '../../../platform/alertDialog';
import type { CartItem } from '../../domain/cart/cartItems';
import { type SelectedSeat, seatsWithout } from '../../domain/seats/selectedSeats';
import { tripsState } from '../../domain/state/tripsState';
import { notedBooking } from '../frame/bookingInFront';
import type { SelectedLounge } from '../lounge/loungeActions';
import { getPaymentDoubtsSelector, isBeingPaid, loungeGoods, nameOf, nameOfItem } from './paymentDoubts';

/**
 * Whether any of these is being paid for by the open booking. It can't be taken out, exchanged or chosen anew then, since
 * the card is charged all the same, and whoever tries reads so.
 */
function areHeld(goods: readonly string[]): boolean {
  const isHeld = isBeingPaid(getPaymentDoubtsSelector(tripsState()), notedBooking(), goods);
  const { PaymentUnderWayTitle, PaymentUnderWayText } = globalThis.iLn.SelfServeResources;
  if (isHeld) alertDialog(PaymentUnderWayTitle, PaymentUnderWayText);
  return isHeld;
}

export const areItemsHeld = (kind: string, items: readonly CartItem[]): boolean =>
  areHeld(items.map((item) => nameOfItem(kind, item)));

/** Whether a choice of seats would give up one of those, or take another for the same traveller on the same flight. */
export function areSeatsHeld(before: readonly SelectedSeat[], after: readonly SelectedSeat[]): boolean {
  const changed = [...seatsWithout(before, after), ...seatsWithout(after, before)];
  return areHeld(changed.map(({ SegmentID, PaxId }) => nameOf.seat(SegmentID, PaxId)));
}

export const areLoungesHeld = (given: readonly SelectedLounge[]): boolean => areHeld(loungeGoods(given));
