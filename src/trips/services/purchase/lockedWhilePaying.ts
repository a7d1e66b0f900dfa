import { alertDialog } from '../../../platform/alertDialog';
import type { CartItem } from '../../domain/cart/cartItems';
import { type SelectedSeat, seatsWithout } from '../../domain/seats/selectedSeats';
import { tripsState } from '../../domain/state/tripsState';
import { openedBookingGuid } from '../frame/bookingInFront';
import type { SelectedLounge } from '../lounge/loungeActions';
import { getPaymentDoubtsSelector, isBeingPaid, loungeGoods, nameOf, nameOfItem } from './paymentDoubts';

/**
 * Returns whether any of the goods is being paid for by the open booking, and if so, tells the traveller. Such goods
 * cannot be removed, replaced or selected again, because the card is charged anyway.
 */
function refuseLocked(goods: readonly string[]): boolean {
  const isLocked = isBeingPaid(getPaymentDoubtsSelector(tripsState()), openedBookingGuid(), goods);
  const { PaymentUnderWayTitle, PaymentUnderWayText } = globalThis.iLn.SelfServeResources;
  if (isLocked) alertDialog(PaymentUnderWayTitle, PaymentUnderWayText);
  return isLocked;
}

export const refuseLockedItems = (kind: string, items: readonly CartItem[]): boolean =>
  refuseLocked(items.map((item) => nameOfItem(kind, item)));

/**
 * Checks a new selection of seats. A seat that is being paid for must not be dropped or replaced by another one for the
 * same traveller and flight.
 */
export function refuseLockedSeats(before: readonly SelectedSeat[], after: readonly SelectedSeat[]): boolean {
  const changed = [...seatsWithout(before, after), ...seatsWithout(after, before)];
  return refuseLocked(changed.map(({ SegmentID, PaxId }) => nameOf.seat(SegmentID, PaxId)));
}

export const refuseLockedLounges = (lounges: readonly SelectedLounge[]): boolean =>
  refuseLocked(loungeGoods(lounges));
