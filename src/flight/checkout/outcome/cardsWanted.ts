import { notePerson } from '../../../common/person';
import { getKeyValQueryString } from '../../../common/queryString';
import { presentPortal } from '../../../common/tables/portals';
import { removeTags } from '../../../kit/text/textUtils';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { currentQuery } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { addedProtection } from '../payment/addedProtection';
import { presentPurchase } from '../payment/presentPurchase';
import { sentContracts } from '../sentContracts';
import { offerWayOn } from './wayOn';

/** A booking whose card was declined, and the site that alone can take another one. */
export type Unpaid = { site: number; number: unknown; query: string; isHere: () => boolean };

export const CARD_PAGE = '/air/ccdpayment';
const texts = () => globalThis.iLn.PaymentResources;

/** On the booking's own site the card page is offered; elsewhere a text tells where to find it. */
const tellOfCard =
  ({ number, query, ...booking }: Unpaid): FlightThunk =>
  (_dispatch, getState) => {
    const { locatorkey, cid } = getKeyValQueryString(query);
    const isProtected = addedProtection(getState, contractName(locatorkey, cid)) !== undefined;
    const withProtection = (text: string) => (isProtected ? `${text} ${texts().ProtectionAfterCard}` : text);
    offerWayOn({
      ...booking,
      title: `${texts().BookingHeaderText}${number}`,
      text: withProtection(removeTags(texts().CcdHaederMsg)),
      button: texts().AddNewCard,
      page: [CARD_PAGE, query],
      elsewhere: () => withProtection(texts().CardWantedElsewhere),
    });
  };

/** Tells of it now, and again on the site of the booking. */
export const wantCard =
  (booking: Unpaid): FlightThunk =>
  (dispatch, getState) => {
    sentContracts(getState).unpaid.set(String(booking.number), booking);
    dispatch(tellOfCard(booking));
  };

/** Call it before the host's new site is set, and what it gives afterwards: that tells which bookings want a card. */
export const leaveCards = (): FlightThunk<() => void> => (dispatch, getState) => {
  const { pathname, search } = airHistory.location;
  const { bookingnumber: number, locatorkey, cid } = currentQuery();
  const left = { site: presentPortal(), number, query: search.replace(/^\?/, ''), isHere: notePerson() };
  const isAtCard = pathname === CARD_PAGE && Boolean(number);
  // Of a card that is being sent, the traveller hears once it is answered. A press that is still being checked sends none: it
  // ends with a purchase or null, the sending with nothing.
  const { isCardInDoubt } = sentContracts(getState).purchases.get(contractName(locatorkey, cid)) ?? {};
  const attempt = Promise.resolve(isCardInDoubt ? presentPurchase(getState).unanswered : null);
  const tellOfLeft = async () => {
    if ((await attempt.catch(() => null)) !== undefined) dispatch(wantCard(left));
  };

  return () => {
    for (const booking of sentContracts(getState).unpaid.values())
      if (booking.site === presentPortal() && booking.isHere()) dispatch(tellOfCard(booking));
    if (isAtCard) void tellOfLeft();
  };
};
