import type { FlightThunk } from '../store';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';

/**
 * Stores why an attempt to book failed, or clears the reason when the next attempt starts. The global is for code
 * outside the flight app.
 */
export const setBookError =
  (reason: string | null | undefined): FlightThunk =>
  (dispatch) => {
    globalThis.BookResponseError = reason;
    dispatch({ type: T.UPDATE_BOOK_ERROR, payload: reason ?? null });
  };
