import { pushHistory } from '../../flight/webcommon/mytrips/http';
import { alertDialog } from '../../platform/alertDialog';
import { ActionType } from '../../search/form/homeActions';
import { askForBookings, askForItinerary, byGuid } from './bookingRequests';
import { type FindThunk, updateMyTrip } from './findBookings';

const CLIENT = 'digital_app';

/** Leads to the list of what was found. */
export const fetchMyBookings = (email: string): void =>
  pushHistory({ pathname: '/mytrips/emailitinerary', search: `?email=${email}` });

/**
 * Looks for the bookings of an address, for a guest: several are listed, the itinerary of a single one is sent at once.
 * The result tells whether all of it came to pass; that nothing was found is no failure.
 */
export const getMyTrips =
  (email: string): FindThunk<boolean> =>
  async (dispatch) => {
    dispatch(updateMyTrip(false, false, null, null, ''));
    const found = await askForBookings(email, CLIENT);
    if (!found) {
      if (found === null) dispatch(updateMyTrip(true, false, null, null, ''));
      return false;
    }
    const [only, ...others] = found;
    let sending: Promise<boolean> | undefined;
    if (!only) dispatch(updateMyTrip(false, true, null, null, email));
    else if (!others.length) sending = dispatch(sendConfirmationEmail(only.bookingGUID, true, email));
    else {
      dispatch(updateMyTrip(false, false, byGuid(found), null, email));
      fetchMyBookings(email);
    }
    dispatch({ type: ActionType.UPDATE_MY_TRIP_USER_MAIL, payload: email });
    return (await sending) ?? true;
  };

/** `single`: the only booking that was found; else one that was chosen from the list, which then marks it. */
export const sendConfirmationEmail =
  (BookingGuid: string, single: boolean, EmailIds: string): FindThunk<boolean> =>
  async (dispatch, getState) => {
    const answer = await askForItinerary(BookingGuid, EmailIds, CLIENT);
    if (!answer?.data) return false;
    if (single) {
      dispatch({ type: ActionType.SEND_MY_TRIP_EMAIL, payload: { emailSent: 'success' } });
      alertDialog(globalThis.iLn.MyTripsResources.ItineraryIsOnItsWay);
      return true;
    }
    // Another lookup may have taken the list away.
    const booking = getState().myTrips.bookings?.[BookingGuid];
    if (booking)
      dispatch({
        type: ActionType.SEND_SINGLE_TRIP_EMAIL,
        payload: { guid: BookingGuid, booking: { ...booking, sentEmail: true } },
      });
    return true;
  };
