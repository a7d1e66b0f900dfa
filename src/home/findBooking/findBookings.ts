import type { ThunkAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';
import { TrackGACommonEvent } from '../../flight/analytics/classic';
import type { FlightState } from '../../flight/store';
import type { FoundBooking } from '../../flight/store/myTrips';
import { post } from '../../search/client/widgetClient';
import { ActionType } from '../../search/form/homeActions';

type FindThunk = ThunkAction<Promise<void>, FlightState, undefined, UnknownAction>;

const updateMyTrip = (
  isError: boolean,
  noBookingFound: boolean,
  bookings: Record<string, FoundBooking> | null,
  emailSent: unknown,
) => ({ type: ActionType.UPDATE_MY_TRIPS, payload: { isError, noBookingFound, bookings, emailSent } });

type Booking = Omit<FoundBooking, 'flowType' | 'sentEmail'>;
type FoundBookings = Partial<
  Record<'flightBookings' | 'hotelBookings' | 'carBookings' | 'vacationBookings', Booking[] | null>
>;

const flowTypes = [
  ['flightBookings', 1],
  ['hotelBookings', 2],
  ['carBookings', 3],
  ['vacationBookings', 4],
] as const;

/** Finds the bookings made with an e-mail address. The itinerary of a single one is sent there at once. */
export const getMyBookings =
  (email: string): FindThunk =>
  async (dispatch) => {
    dispatch(updateMyTrip(false, false, null, null));
    const request = { email, portalid: globalThis.appSettings.portalId };
    const answer = await post<FoundBookings | null>('getBookingsByMailUrl', request);
    const found = answer?.data;
    if (!found) {
      dispatch(updateMyTrip(true, false, null, null));
      return;
    }
    const bookings = flowTypes.flatMap(([list, flowType]) =>
      (found[list] ?? []).map((booking): FoundBooking => ({ ...booking, flowType, sentEmail: false })),
    );
    const [only] = bookings;
    if (!only) {
      dispatch(updateMyTrip(false, true, null, null));
      TrackGACommonEvent('No Booking', 'My trips no matching booking found');
    } else if (bookings.length === 1) {
      void dispatch(sendConfirmationEmail(only.bookingGUID, true, email));
    } else {
      const byId = Object.fromEntries(bookings.map((booking) => [booking.bookingGUID, booking]));
      dispatch(updateMyTrip(false, false, byId, null));
    }
    dispatch({ type: ActionType.UPDATE_MY_TRIP_USER_MAIL, payload: email });
  };

export const sendConfirmationEmail =
  (guid: string, isSingleBooking: boolean, emails: string): FindThunk =>
  async (dispatch, getState) => {
    const settings = globalThis.torvikSetting?.ApplicationSettings;
    const answer = await post('sendConfirmationEmail', {
      BookingGuid: guid,
      PortalId: globalThis.appSettings.portalId,
      EmailIds: emails,
      ClientCredentials: {
        UserName: settings?.ConfirmationServiceUser,
        Password: settings?.ConfirmationServicePassword,
        BookingSource: 1,
        ApplicationId: 1,
      },
    });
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
