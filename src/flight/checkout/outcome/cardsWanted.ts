import { notePerson } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { perStore } from '../../store/perStore';
import { bookingLife } from '../bookingLife';
import { currentQuery, leaveAfterBooking, openPage } from '../checkoutRoutes';

/** A booking whose card was declined, and the site that alone can take another one. */
type Unpaid = { site: number; number: unknown; query: string; isHere: () => boolean };

const unpaidBookings = perStore(() => new Set<Unpaid>());
const CARD_PAGE = '/air/ccdpayment';
const presentSite = () => Number(globalThis.PORTAL_ID);
const texts = () => globalThis.iLn.PaymentResources;

/** On its own site the card page is offered; elsewhere he reads where to find it. */
const tellOfCard =
  (booking: Unpaid): FlightThunk =>
  (_dispatch, getState) => {
    const title = `${texts().BookingHeaderText}${booking.number}`;
    if (booking.site !== presentSite()) {
      alertDialog(title, texts().CardWantedElsewhere);
      return;
    }
    const open = () => {
      unpaidBookings(getState).delete(booking);
      if (globalThis.pushAirHistory)
        globalThis.pushAirHistory({ pathname: CARD_PAGE, search: `?${booking.query}` });
      else openPage(CARD_PAGE, booking.query);
    };
    alertDialog(title, texts().CcdHaederMsg.replace(/<\/?b>/g, ''), [
      { text: texts().NotNow, style: 'cancel' },
      { text: texts().AddNewCard, onPress: open },
    ]);
  };

/** Tells of it now, and again on the site of the booking. */
export const wantCard =
  (booking: Unpaid): FlightThunk =>
  (dispatch, getState) => {
    unpaidBookings(getState).add(booking);
    dispatch(tellOfCard(booking));
  };

/** Call it before the host's new site is set, and what it gives afterwards: that tells which bookings want a card. */
export const leaveCards = (): FlightThunk<() => void> => (dispatch, getState) => {
  const { pathname, search } = airHistory.location;
  const { bookingnumber: number } = currentQuery();
  const left = { site: presentSite(), number, query: search.replace(/^\?/, ''), isHere: notePerson() };
  const isAtCard = pathname === CARD_PAGE && Boolean(number);
  const { unanswered } = bookingLife(getState);
  const tellOfLeft = async () => {
    await unanswered?.catch(() => {});
    if (airHistory.location.pathname !== '/air/bookingnext') {
      dispatch(wantCard(left));
      return;
    }
    // The card that was on its way has paid.
    leaveAfterBooking();
    alertDialog('', texts().BookedWithoutPage);
  };

  return () => {
    for (const booking of unpaidBookings(getState))
      if (booking.site === presentSite() && booking.isHere()) dispatch(tellOfCard(booking));
    if (isAtCard) void tellOfLeft();
  };
};
