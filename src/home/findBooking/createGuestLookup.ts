import type { Dispatch, ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { latestOnly } from '../../common/latestOnly';
import { noteQuestion } from '../../common/noteQuestion';
import { countDepartures } from '../../common/person';
import type { FlightState } from '../../flight/store';
import type { FoundBooking } from '../../flight/store/findBooking/myTrips';
import { ActionType } from '../../search/form/homeActions';
import { askForBookings, askForItinerary, byGuid } from './bookingRequests';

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

/** Who looks up bookings, and what he does about each outcome beside what the store is told. */
type Caller = {
  /** The services know their callers by name. */
  clientId?: string;
  /** An answer without a body does not count as sent. */
  needsBody?: boolean;
  onSeveral?(email: string): void;
  onNone?(): void;
  onNoAnswer?(dispatch: Dispatch): void;
  /** `isSingle`: of the only booking that was found. */
  onSent?(isSingle: boolean): void;
  onUnsent?(isSingle: boolean, dispatch: Dispatch): void;
};

export const reportSending = (emailSent: 'success' | 'failed') => ({
  type: ActionType.SEND_MY_TRIP_EMAIL,
  payload: { emailSent },
});

/**
 * Finds what a guest booked with his e-mail address. The result of both tells whether all of it came to pass; that
 * nothing was found is no failure.
 */
export function createGuestLookup({ clientId, needsBody, ...caller }: Caller) {
  const lookups = latestOnly();

  /** `isSingle`: the only booking that was found; else one that was chosen from the list, which then marks it. */
  const sendItinerary =
    (guid: string, isSingle: boolean, emails: string, isLatest = () => true): FindThunk =>
    async (dispatch, getState) => {
      const answer = await askForItinerary(guid, emails, clientId);
      const body = answer?.data as { success?: unknown } | null | undefined;
      const isSent = Boolean(needsBody ? body : answer) && body?.success !== false;
      // It would be read as what came of the address that was looked up since.
      if (!isLatest()) return isSent;
      if (!isSent) {
        caller.onUnsent?.(isSingle, dispatch);
        return false;
      }
      // Another lookup may have taken the list away.
      const booking = getState().myTrips.bookings?.[guid];
      if (isSingle) dispatch(reportSending('success'));
      else if (booking) {
        const payload = { guid, booking: { ...booking, sentEmail: true } };
        dispatch({ type: ActionType.SEND_SINGLE_TRIP_EMAIL, payload });
      }
      caller.onSent?.(isSingle);
      return true;
    };

  /**
   * Several bookings are listed, the itinerary of a single one is sent at once. Whoever does not wait for the list any
   * more is not led to it. `isMeant`: the address still stands in the field.
   */
  const findBookings =
    (email: string, isAwaited = () => true, isMeant = () => true): FindThunk =>
    async (dispatch) => {
      const { isLatest } = lookups.start();
      const isSamePerson = noteQuestion(() => [countDepartures()]);
      dispatch(updateMyTrip(false, false, null, null, ''));
      const found = await askForBookings(email, clientId);
      // Another address was given meanwhile: this one may have been a slip. Or its owner has left.
      if (!isLatest() || !isMeant() || !isSamePerson()) return true;
      if (!found) {
        if (found === null) dispatch(updateMyTrip(true, false, null, null, ''));
        else caller.onNoAnswer?.(dispatch);
        return false;
      }
      const [only, ...others] = found;
      let sending: Promise<boolean> | undefined;
      if (!only) {
        dispatch(updateMyTrip(false, true, null, null, email));
        caller.onNone?.();
      } else if (!others.length)
        sending = dispatch(sendItinerary(only.bookingGUID, true, email, () => isLatest() && isSamePerson()));
      else {
        dispatch(updateMyTrip(false, false, byGuid(found), null, email));
        if (isAwaited()) caller.onSeveral?.(email);
      }
      dispatch({ type: ActionType.UPDATE_MY_TRIP_USER_MAIL, payload: email });
      return (await sending) ?? true;
    };

  return { findBookings, sendItinerary };
}
