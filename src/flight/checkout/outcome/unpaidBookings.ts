import { getKeyValQueryString } from '../../../common/links/queryString';
import { rememberPerson } from '../../../common/person';
import { currentPortal } from '../../../common/tables/portals';
import { removeTags } from '../../../kit/text/textUtils';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { currentQuery } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { addedProtection } from '../payment/addedProtection';
import { purchaseState } from '../payment/purchaseState';
import { sentContracts } from '../sentContracts';
import { offerBookingPage } from './offerBookingPage';

/** A booking whose card was declined. Only the site it was made on accepts another card. */
export type UnpaidBooking = { site: number; number: unknown; query: string; isSameTraveller: () => boolean };

export const CARD_PAGE = '/air/ccdpayment';
const texts = () => globalThis.iLn.PaymentResources;

/** Offers the card page on the booking's own site. On any other site, a message says where to find it. */
const notifyCardNeeded =
  ({ number, query, ...booking }: UnpaidBooking): FlightThunk =>
  (_dispatch, getState) => {
    const { locatorkey, cid } = getKeyValQueryString(query);
    const isProtected = addedProtection(getState, contractName(locatorkey, cid)) !== undefined;
    const withProtection = (text: string) => (isProtected ? `${text} ${texts().ProtectionAfterCard}` : text);
    offerBookingPage({
      ...booking,
      title: `${texts().BookingHeaderText}${number}`,
      text: withProtection(removeTags(texts().CcdHaederMsg)),
      button: texts().AddNewCard,
      page: [CARD_PAGE, query],
      otherSiteText: () => withProtection(texts().CardWantedElsewhere),
    });
  };

/** Notifies the traveller that the booking needs another card, now and whenever its site is opened again. */
export const requestNewCard =
  (booking: UnpaidBooking): FlightThunk =>
  (dispatch, getState) => {
    sentContracts(getState).unpaid.set(String(booking.number), booking);
    dispatch(notifyCardNeeded(booking));
  };

/**
 * Returns a function that notifies the traveller which bookings need another card. Call this before the host's new site
 * is set, and the returned function afterwards.
 */
export const prepareCardNotices = (): FlightThunk<() => void> => (dispatch, getState) => {
  const { pathname, search } = airHistory.location;
  const { bookingnumber: number, locatorkey, cid } = currentQuery();
  const left = {
    site: currentPortal(),
    number,
    query: search.replace(/^\?/, ''),
    isSameTraveller: rememberPerson(),
  };
  const isAtCard = pathname === CARD_PAGE && Boolean(number);
  // While a new card is being sent, that request notifies the traveller itself and resolves to undefined. A press that
  // is still being checked sends no card and resolves to a purchase or null.
  const { isCardInDoubt } = sentContracts(getState).purchases.get(contractName(locatorkey, cid)) ?? {};
  const attempt = Promise.resolve(isCardInDoubt ? purchaseState(getState).runningAttempt : null);
  const notifyOfLeftBooking = async () => {
    if ((await attempt.catch(() => null)) !== undefined) dispatch(requestNewCard(left));
  };

  return () => {
    for (const booking of sentContracts(getState).unpaid.values())
      if (booking.site === currentPortal() && booking.isSameTraveller()) dispatch(notifyCardNeeded(booking));
    if (isAtCard) void notifyOfLeftBooking();
  };
};
