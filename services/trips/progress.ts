/*
 * Derives where a booking stands from its stored state and from what happened to it since. stateOf
 * applies a cancellation or a replaced card, and the other functions build on its result, so they
 * agree with each other.
 */
import type { BookingState } from './samples';
import type { TripBooking } from './tripBooking';

type Progress = { caStatus: number; queue: number; bookingStatus: string };

const progressCodes: Record<BookingState, Progress> = {
  ticketed: { caStatus: 50, queue: 0, bookingStatus: 'Ticketed' },
  fromCheckout: { caStatus: 45, queue: 0, bookingStatus: 'SystemTicketed' },
  unconfirmed: { caStatus: 50, queue: 0, bookingStatus: 'PaymentCompleted' },
  cardRefused: { caStatus: 10, queue: 0, bookingStatus: 'BookedWithPaymentPending' },
  cardVerification: { caStatus: 30, queue: 10, bookingStatus: 'PaymentReceived' },
  cancelled: { caStatus: 60, queue: 0, bookingStatus: 'Void' },
  credit: { caStatus: 53, queue: 0, bookingStatus: 'HoldForCredit' },
};

export function stateOf({ state, activity }: TripBooking): BookingState {
  // A cancellation overrides the stored state, except for a credit, which stays a credit. It is
  // tested first, so a replaced card does not revive a cancelled booking.
  if (activity.cancelledOn) return state === 'credit' ? state : 'cancelled';
  return activity.isCardReplaced && state === 'cardRefused' ? 'ticketed' : state;
}

/** Returns the agency's progress with a booking, in the codes of the services. */
export function progressOf(trip: TripBooking): Progress {
  const state = stateOf(trip);
  const progress = progressCodes[state];
  // Copies the entry, because progressCodes is shared by all bookings.
  return state === 'ticketed' && !trip.flight ? { ...progress, bookingStatus: 'PaymentCompleted' } : progress;
}

export const isCardRefused = (trip: TripBooking) => stateOf(trip) === 'cardRefused';
