import { pushHistory } from '../../flight/webcommon/findBooking/http';
import { alertDialog } from '../../platform/alertDialog';
import { createGuestLookup } from './createGuestLookup';

/** Leads to the list of what was found. */
export const fetchMyBookings = (email: string): void =>
  pushHistory({ pathname: '/mytrips/emailitinerary', search: `?email=${email}` });

/** The bookings of a guest, as these screens look them up. Those of a member are in `memberBookings`. */
export const { findBookings: getMyTrips, sendItinerary: sendConfirmationEmail } = createGuestLookup({
  clientId: 'digital_app',
  needsBody: true,
  onSeveral: fetchMyBookings,
  onSent: (isSingle) => isSingle && alertDialog(globalThis.iLn.MyTripsResources.ItineraryIsOnItsWay),
});
