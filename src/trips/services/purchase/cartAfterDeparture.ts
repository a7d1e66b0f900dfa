import { flownFlights } from '../../domain/offers/flownFlights';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { removeGoodsFromCart } from './cartParts';

/** Removes unpaid items from the cart if their flight has departed. Returns whether there were any. */
export function removeDepartedFromCart(state: TripsState, tid: string | number): boolean {
  const { ids, areAllFlown } = flownFlights(getConfirmationSelector(state));
  return (
    ids.length > 0 &&
    removeGoodsFromCart(state, tid, ({ flight = -1 }) => areAllFlown || ids.includes(flight))
  );
}

/**
 * Like `removeDepartedFromCart`, for a press on "pay", because the page may be days old. If true, nothing may be paid:
 * either all flights have departed, or the total differs from the one that the traveller saw.
 */
export function removeDepartedBeforePayment(state: TripsState, guid?: string): boolean {
  const trip = getConfirmationSelector(state);
  const tid = getTransactionIdFromConfirmationTrip(trip, guid);
  return (tid !== '' && removeDepartedFromCart(state, tid)) || flownFlights(trip).areAllFlown;
}
