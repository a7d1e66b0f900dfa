import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import { removeTags } from '../../../kit/text/textUtils';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { currentQuery, leaveAfterBooking, openPage } from '../checkoutRoutes';
import { declinedCards } from '../payment/declinedCards';
import { presentPurchase } from '../payment/presentPurchase';

/** A booking whose card was declined, and the site that alone can take another one. */
export type Unpaid = { site: number; number: unknown; query: string; isHere: () => boolean };

const CARD_PAGE = '/air/ccdpayment';
const texts = () => globalThis.iLn.PaymentResources;

/** On the booking's own site the card page is offered; elsewhere a text tells where to find it. */
const tellOfCard =
  (booking: Unpaid): FlightThunk =>
  (dispatch) => {
    const title = `${texts().BookingHeaderText}${booking.number}`;
    if (booking.site !== presentPortal()) {
      alertDialog(title, texts().CardWantedElsewhere);
      return;
    }
    const open = () => {
      // Somebody else may have signed in since the question came up.
      if (!booking.isHere()) return;
      if (booking.site !== presentPortal()) dispatch(tellOfCard(booking));
      else if (globalThis.pushAirHistory)
        globalThis.pushAirHistory({ pathname: CARD_PAGE, search: `?${booking.query}` });
      else openPage(CARD_PAGE, booking.query);
    };
    alertDialog(title, removeTags(texts().CcdHaederMsg), [
      { text: texts().NotNow, style: 'cancel' },
      { text: texts().AddNewCard, onPress: open },
    ]);
  };

/** Tells of it now, and again on the site of the booking. */
export const wantCard =
  (booking: Unpaid): FlightThunk =>
  (dispatch, getState) => {
    declinedCards(getState).unpaid.set(String(booking.number), booking);
    dispatch(tellOfCard(booking));
  };

/** Call it before the host's new site is set, and what it gives afterwards: that tells which bookings want a card. */
export const leaveCards = (): FlightThunk<() => void> => (dispatch, getState) => {
  const { pathname, search } = airHistory.location;
  const { bookingnumber: number } = currentQuery();
  const left = { site: presentPortal(), number, query: search.replace(/^\?/, ''), isHere: notePerson() };
  const isAtCard = pathname === CARD_PAGE && Boolean(number);
  const { unanswered } = presentPurchase(getState);
  const tellOfLeft = async () => {
    await unanswered?.catch(() => {});
    if (airHistory.location.pathname !== '/air/bookingnext') {
      dispatch(wantCard(left));
      return;
    }
    // The card that was being sent has been accepted.
    leaveAfterBooking();
    alertDialog('', texts().BookedWithoutPage);
  };

  return () => {
    for (const booking of declinedCards(getState).unpaid.values())
      if (booking.site === presentPortal() && booking.isHere()) dispatch(tellOfCard(booking));
    if (isAtCard) void tellOfLeft();
  };
};
