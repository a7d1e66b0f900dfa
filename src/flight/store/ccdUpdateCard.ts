import { paymentActionTypes } from './payment/paymentActionTypes';
import { createReducer, replaceState } from './reducers';

/**
 * Booking that was made earlier. `IsCcd` is true if its card was declined: the checkout then replaces that card instead
 * of making a new booking.
 */
export type CcdUpdateCard = { BookingNumber: number; BookingGUID: string | null; IsCcd: boolean };

export const ccdUpdateCardReducer = createReducer<CcdUpdateCard>(
  { BookingNumber: 0, BookingGUID: null, IsCcd: false },
  { [paymentActionTypes.UPDATE_BOOKING_CCD_STATUS]: replaceState() },
);

export const selectDeclinedCardBooking = (state: { ccdUpdateCard: CcdUpdateCard }) => state.ccdUpdateCard;
