import type { ThunkAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';
import { TrackGACommonEvent } from '../../flight/analytics/classic';
import type { FlightState } from '../../flight/store';
import type { FoundBooking } from '../../flight/store/myTrips';
import { ActionType } from '../../search/form/homeActions';
import { askForBookings, askForItinerary, byGuid } from './bookingRequests';

export type FindThunk<Result = void> = ThunkAction<Promise<Result>, FlightState, undefined, UnknownAction>;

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

/** Finds the bookings made with an e-mail address. The itinerary of a single one is sent there at once. */
export const getMyBookings =
  (email: string): FindThunk =>
  async (dispatch) => {
    dispatch(updateMyTrip(false, false, null, null));
    const bookings = await askForBookings(email);
    if (!bookings) {
      dispatch(updateMyTrip(true, false, null, null));
      return;
    }
    const [only] = bookings;
    if (!only) {
      dispatch(updateMyTrip(false, true, null, null));
      TrackGACommonEvent('No Booking', 'My trips no matching booking found');
    } else if (bookings.length === 1) {
      void dispatch(sendConfirmationEmail(only.bookingGUID, true, email));
    } else {
      dispatch(updateMyTrip(false, false, byGuid(bookings), null));
    }
    dispatch({ type: ActionType.UPDATE_MY_TRIP_USER_MAIL, payload: email });
  };

export const sendConfirmationEmail =
  (guid: string, isSingleBooking: boolean, emails: string): FindThunk =>
  async (dispatch, getState) => {
    const answer = await askForItinerary(guid, emails);
    if (isSingleBooking) {
      const emailSent = answer ? 'success' : 'failed';
      dispatch({ type: ActionType.SEND_MY_TRIP_EMAIL, payload: { emailSent } });
    }
    if (!answer) return;
    const booking = getState().myTrips.bookings?.[guid];
    if (!isSingleBooking && booking) {
      const payload = { guid, booking: { ...booking, sentEmail: true } };
      dispatch({ type: ActionType.SEND_SINGLE_TRIP_EMAIL, payload });
    }
    TrackGACommonEvent('Email Sent', 'My trips booking email sent');
  };
