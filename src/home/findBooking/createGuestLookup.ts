import type { Dispatch, ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { latestOnly } from '../../common/async/latestOnly';
import { rememberRequest } from '../../common/async/rememberRequest';
import { countSignOuts } from '../../common/person';
import type { FlightState } from '../../flight/store';
import type { FoundBooking } from '../../flight/store/findBooking/myTrips';
import { ActionType } from '../../search/form/homeActions';
import { byGuid, requestBookings, requestItineraryEmail } from './bookingRequests';

type FindThunk = ThunkAction<Promise<boolean>, FlightState, undefined, UnknownAction>;

export const updateMyTrip = (
  isError: boolean,
  noBookingFound: boolean,
  bookings: Record<string, FoundBooking> | null,
  emailSent: unknown,
  email?: string,
) => ({
  type: ActionType.UPDATE_MY_TRIPS,
  payload: { isError, noBookingFound, bookings, emailSent, email },
});

/** Settings of the caller, and what the caller does on each outcome in addition to the store update. */
type Caller = {
  /** Name by which the services identify the caller. */
  clientId?: string;
  /** Treats a response without a body as a failure to send. */
  needsBody?: boolean;
  onSeveralBookings?(email: string): void;
  onNoBooking?(): void;
  onNoAnswer?(dispatch: Dispatch): void;
  /** `isSingle` is true if the itinerary belongs to the only booking that was found. */
  onEmailSent?(isSingle: boolean): void;
  onEmailFailed?(isSingle: boolean, dispatch: Dispatch): void;
};

export const reportSending = (emailSent: 'success' | 'failed') => ({
  type: ActionType.SEND_MY_TRIP_EMAIL,
  payload: { emailSent },
});

/**
 * Finds the bookings of a guest by e-mail address and sends their itineraries. Both operations resolve to true if
 * nothing failed. Finding no booking is not a failure.
 */
export function createGuestLookup({ clientId, needsBody, ...caller }: Caller) {
  const lookups = latestOnly();

  /**
   * Sends one itinerary. `isSingle` is true for the only booking that was found. Any other booking is marked as sent in
   * the list.
   */
  const sendItinerary =
    (guid: string, isSingle: boolean, emails: string, isLatest = () => true): FindThunk =>
    async (dispatch, getState) => {
      const answer = await requestItineraryEmail(guid, emails, clientId);
      const body = answer?.data as { success?: unknown } | null | undefined;
      const isSent = Boolean(needsBody ? body : answer) && body?.success !== false;
      // If another address was looked up in the meantime, this result would seem to belong to that one.
      if (!isLatest()) return isSent;
      if (!isSent) {
        caller.onEmailFailed?.(isSingle, dispatch);
        return false;
      }
      // Another lookup may have cleared the list.
      const booking = getState().myTrips.bookings?.[guid];
      if (isSingle) dispatch(reportSending('success'));
      else if (booking) {
        const payload = { guid, booking: { ...booking, sentEmail: true } };
        dispatch({ type: ActionType.SEND_SINGLE_TRIP_EMAIL, payload });
      }
      caller.onEmailSent?.(isSingle);
      return true;
    };

  /**
   * Finds the bookings of an address. The itinerary of a single booking is sent at once, several bookings are listed.
   * `isPageOpen` returns whether the traveller still waits for the list, `isSameAddress` whether the address is still
   * in the field.
   */
  const findBookings =
    (email: string, isPageOpen = () => true, isSameAddress = () => true): FindThunk =>
    async (dispatch) => {
      const { isLatest } = lookups.start();
      const isSamePerson = rememberRequest(() => [countSignOuts()]);
      dispatch(updateMyTrip(false, false, null, null, ''));
      const found = await requestBookings(email, clientId);
      // Ignore the response if the traveller has entered another address or signed out in the meantime.
      if (!isLatest() || !isSameAddress() || !isSamePerson()) return true;
      if (!found) {
        if (found === null) dispatch(updateMyTrip(true, false, null, null, ''));
        else caller.onNoAnswer?.(dispatch);
        return false;
      }
      const [only, ...others] = found;
      let sending: Promise<boolean> | undefined;
      if (!only) {
        dispatch(updateMyTrip(false, true, null, null, email));
        caller.onNoBooking?.();
      } else if (!others.length)
        sending = dispatch(sendItinerary(only.bookingGUID, true, email, () => isLatest() && isSamePerson()));
      else {
        dispatch(updateMyTrip(false, false, byGuid(found), null, email));
        if (isPageOpen()) caller.onSeveralBookings?.(email);
      }
      dispatch({ type: ActionType.UPDATE_MY_TRIP_USER_MAIL, payload: email });
      return (await sending) ?? true;
    };

  return { findBookings, sendItinerary };
}
