import { flownFlights } from '../../domain/offers/flownFlights';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { takeFromCart } from './cartParts';

/** What was chosen for a flight and not paid for before it left leaves the cart. Tells whether there was any. */
export function dropLate(state: TripsState, tid: string | number): boolean {
  const { ids, isOver } = flownFlights(getConfirmationSelector(state));
  return ids.length > 0 && takeFromCart(state, tid, ({ flight = -1 }) => isOver || ids.includes(flight));
}

/**
 * The same at a press on "pay", on a page that may be days old. After a yes nothing is paid for: all flights have left, or
 * the rest of the cart costs another sum than he has read.
 */
export function dropLateAtPress(state: TripsState, guid?: string): boolean {
  const trip = getConfirmationSelector(state);
  const tid = getTransactionIdFromConfirmationTrip(trip, guid);
  return (tid !== '' && dropLate(state, tid)) || flownFlights(trip).isOver;
}
