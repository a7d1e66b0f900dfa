import type { FlightThunk } from '../store';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';

/** Keeps why a press on the book button made no booking; nothing once another begins. Other sides read the global. */
export const tellBookError =
  (reason: string | null | undefined): FlightThunk =>
  (dispatch) => {
    globalThis.BookResponseError = reason;
    dispatch({ type: T.UPDATE_BOOK_ERROR, payload: reason ?? null });
  };
