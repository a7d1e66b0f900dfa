import { pushHistory } from '../../flight/webcommon/findBooking/http';
import { alertDialog } from '../../platform/alertDialog';
import { createGuestLookup } from './createGuestLookup';

/** Opens the list of the bookings that were found. */
export const fetchMyBookings = (email: string): void =>
  pushHistory({ pathname: '/mytrips/emailitinerary', search: `?email=${email}` });

/** Booking lookup for guests, as used by these screens. For members, see `memberBookings`. */
export const { findBookings: getMyTrips, sendItinerary: sendConfirmationEmail } = createGuestLookup({
  clientId: 'digital_app',
  needsBody: true,
  onSeveralBookings: fetchMyBookings,
  onEmailSent: (isSingle) => isSingle && alertDialog(globalThis.iLn.MyTripsResources.ItineraryIsOnItsWay),
});
