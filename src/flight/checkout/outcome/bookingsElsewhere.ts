import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { currentQuery, isAtWait } from '../checkoutRoutes';
import { openBookings } from '../payment/sentBookings';
import { waitState } from '../payment/waitState';
import { leaveCards } from './cardsWanted';
import { claim, follow, type LeftBooking } from './followBooking';
import { recallProtected } from './recallProtected';

/** What is being booked here, and the booking of the open wait, whose end may not have been read yet. */
const bookingsOf =
  (here: number): FlightThunk<LeftBooking[]> =>
  (dispatch, getState) => {
    const { locatorkey, cid } = currentQuery();
    const waitedFor = isAtWait() ? [{ locatorkey, cid, isHere: notePerson() }] : [];
    const sent = openBookings(getState).filter(({ site }) => site === here);
    return [...sent, ...waitedFor].filter((booking) => dispatch(claim(booking)));
  };

/**
 * The host leads the app to another site. The pages of a booking stay behind: a sum of one site is another one there.
 * Call it before the new site is set, and what it gives afterwards: that tells the traveller, in the language of the
 * new site, how the bookings stand.
 */
export const leaveBookings = (): FlightThunk<() => void> => (dispatch, getState) => {
  const site = presentPortal();
  const running = dispatch(bookingsOf(site));
  const client = running.length ? flightBookApi() : undefined;
  const tellOfCards = dispatch(leaveCards());
  waitState(getState).wait.cancel();

  return () => {
    tellOfCards();
    void dispatch(recallProtected());
    if (!client) return;
    const { LastBookingNotKnownYet, Okay } = globalThis.iLn.PaymentResources;
    const isRead = new Promise<void>((read) => {
      alertDialog('', LastBookingNotKnownYet, [{ text: Okay, onPress: read }]);
    });
    for (const booking of running) void dispatch(follow(booking, site, client, isRead));
  };
};
