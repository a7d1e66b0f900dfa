import { TrackGACommonEvent } from '../../flight/analytics/pageAnalytics';
import { createGuestLookup, reportSending, updateMyTrip } from './createGuestLookup';

/**
 * Booking lookup for the web site and other apps, under the action names that they use. The screens in this folder use
 * `guestBookings`.
 */
export const { findBookings: getMyBookings, sendItinerary: sendConfirmationEmail } = createGuestLookup({
  onNoBooking: () => TrackGACommonEvent('No Booking', 'My trips no matching booking found'),
  onNoAnswer: (dispatch) => dispatch(updateMyTrip(true, false, null, null)),
  onEmailSent: () => TrackGACommonEvent('Email Sent', 'My trips booking email sent'),
  onEmailFailed: (isSingle, dispatch) => isSingle && dispatch(reportSending('failed')),
});
