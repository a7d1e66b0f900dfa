import { TrackGACommonEvent } from '../../flight/analytics/classic';
import { createGuestLookup, reportSending, updateMyTrip } from './createGuestLookup';

/** For other sides, by the names of the home widgets' actions. The screens beside call those of `guestBookings`. */
export const { findBookings: getMyBookings, sendItinerary: sendConfirmationEmail } = createGuestLookup({
  onNone: () => TrackGACommonEvent('No Booking', 'My trips no matching booking found'),
  onNoAnswer: (dispatch) => dispatch(updateMyTrip(true, false, null, null)),
  onSent: () => TrackGACommonEvent('Email Sent', 'My trips booking email sent'),
  onUnsent: (isSingle, dispatch) => isSingle && dispatch(reportSending('failed')),
});
