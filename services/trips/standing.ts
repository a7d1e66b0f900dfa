/*
 * Works out where a booking stands now and translates that into the codes of the services. Both
 * other functions rely on `stateOf`, so later events count for them too.
 */
import type { BookingState } from './samples';
import type { TripBooking } from './tripBooking';

type Standing = { caStatus: number; queue: number; bookingStatus: string };

const standings: Record<BookingState, Standing> = {
  ticketed: { caStatus: 50, queue: 0, bookingStatus: 'Ticketed' },
  fromCheckout: { caStatus: 45, queue: 0, bookingStatus: 'SystemTicketed' },
  unconfirmed: { caStatus: 50, queue: 0, bookingStatus: 'PaymentCompleted' },
  cardRefused: { caStatus: 10, queue: 0, bookingStatus: 'BookedWithPaymentPending' },
  cardVerification: { caStatus: 30, queue: 10, bookingStatus: 'PaymentReceived' },
  cancelled: { caStatus: 60, queue: 0, bookingStatus: 'Void' },
  credit: { caStatus: 53, queue: 0, bookingStatus: 'HoldForCredit' },
};

/**
 * A cancellation outranks a mended card, but a credit stays a credit. A mended card affects only
 * the state "cardRefused".
 */
export function stateOf({ state, deeds }: TripBooking): BookingState {
  if (deeds.cancelledOn) return state === 'credit' ? state : 'cancelled';
  return deeds.cardMended && state === 'cardRefused' ? 'ticketed' : state;
}

/** Returns the agency's progress with a booking, in the codes of the services. */
export function standingOf(trip: TripBooking): Standing {
  const state = stateOf(trip);
  const standing = standings[state];
  // Spreads into a new object, because the table entry is shared. A ticketed hotel thus keeps
  // `caStatus` 50 but reports "PaymentCompleted".
  return state === 'ticketed' && !trip.flight ? { ...standing, bookingStatus: 'PaymentCompleted' } : standing;
}

export const isCardRefused = (trip: TripBooking) => stateOf(trip) === 'cardRefused';
