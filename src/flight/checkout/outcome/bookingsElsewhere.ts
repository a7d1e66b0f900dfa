import { rememberPerson } from '../../../common/person';
import { currentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { currentQuery, isAtWaitPage } from '../checkoutRoutes';
import { getOpenBookings } from '../payment/sentBookings';
import { waitState } from '../payment/waitState';
import { claimBooking, type FollowedBooking, followClaimedBooking } from './followBooking';
import { followProtectedBookings } from './followProtectedBookings';
import { prepareCardNotices } from './unpaidBookings';

/**
 * Returns the bookings in progress on the current site, and the one on the open wait page, whose outcome the traveller
 * may not have read yet.
 */
const claimRunningBookings =
  (currentSite: number): FlightThunk<FollowedBooking[]> =>
  (dispatch, getState) => {
    const { locatorkey, cid } = currentQuery();
    const waitedFor = isAtWaitPage() ? [{ locatorkey, cid, isSameTraveller: rememberPerson() }] : [];
    const sent = getOpenBookings(getState).filter(({ site }) => site === currentSite);
    return [...sent, ...waitedFor].filter((booking) => dispatch(claimBooking(booking)));
  };

/**
 * Stops the wait page when the host switches to another site. Pages of a booking cannot be shown there, because its
 * amounts would count in another currency. Call this before the new site is set, and the returned function afterwards.
 * That function follows the bookings and notifies the traveller in the new site's language.
 */
export const prepareBookingNotices = (): FlightThunk<() => void> => (dispatch, getState) => {
  const site = currentPortal();
  const running = dispatch(claimRunningBookings(site));
  const client = running.length ? flightBookApi() : undefined;
  const showCardNotices = dispatch(prepareCardNotices());
  waitState(getState).wait.cancel();

  return () => {
    showCardNotices();
    void dispatch(followProtectedBookings());
    if (!client) return;
    const { LastBookingNotKnownYet, Okay } = globalThis.iLn.PaymentResources;
    const isRead = new Promise<void>((read) => {
      alertDialog('', LastBookingNotKnownYet, [{ text: Okay, onPress: read }]);
    });
    for (const booking of running) void dispatch(followClaimedBooking(booking, site, client, isRead));
  };
};
