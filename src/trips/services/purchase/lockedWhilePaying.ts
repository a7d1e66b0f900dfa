import { alertDialog } from '../../../platform/alertDialog';
import type { CartItem } from '../../domain/cart/cartItems';
import { type SelectedSeat, seatsWithout } from '../../domain/seats/selectedSeats';
import { tripsState } from '../../domain/state/tripsState';
import { notedBooking } from '../frame/bookingInFront';
import type { SelectedLounge } from '../lounge/loungeActions';
import { getPaymentDoubtsSelector, isBeingPaid, loungeGoods, nameOf, nameOfItem } from './paymentDoubts';

/**
 * What is being paid for by the open booking can't be taken out, exchanged or chosen anew, since the card is charged all the
 * same: whoever tries reads so. Tells whether that holds for any of these.
 */
function refuseHeld(goods: readonly string[]): boolean {
  const isHeld = isBeingPaid(getPaymentDoubtsSelector(tripsState()), notedBooking(), goods);
  const { PaymentUnderWayTitle, PaymentUnderWayText } = globalThis.iLn.SelfServeResources;
  if (isHeld) alertDialog(PaymentUnderWayTitle, PaymentUnderWayText);
  return isHeld;
}

export const refuseHeldItems = (kind: string, items: readonly CartItem[]): boolean =>
  refuseHeld(items.map((item) => nameOfItem(kind, item)));

/** A choice of seats must not give up one of those, nor take another for the same traveller on the same flight. */
export function refuseHeldSeats(before: readonly SelectedSeat[], after: readonly SelectedSeat[]): boolean {
  const changed = [...seatsWithout(before, after), ...seatsWithout(after, before)];
  return refuseHeld(changed.map(({ SegmentID, PaxId }) => nameOf.seat(SegmentID, PaxId)));
}

export const refuseHeldLounges = (given: readonly SelectedLounge[]): boolean =>
  refuseHeld(loungeGoods(given));
