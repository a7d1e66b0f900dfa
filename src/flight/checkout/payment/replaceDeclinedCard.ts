import { pause } from '../../../common/async/pause';
import { rememberPerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { currentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { cardInfoApi } from '../../config/apiClients';
import { service } from '../../config/appServices';
import type { FlightThunk } from '../../store';
import { type CcdUpdateCard, selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { setBookError } from '../bookError';
import {
  currentQuery,
  forgetCheckout,
  isAfterBooking,
  isInCheckout,
  openPage,
  redirectToLocation,
} from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { sentContracts } from '../sentContracts';
import { bookedText, clearAddedProtection } from './addedProtection';
import type { BookRequest } from './bookRequest';
import { clearCheckoutStorage } from './checkoutCleanup';
import { BACKGROUND_OPTIONS, fetchBookingStatusCall, isBooked, isCardDeclined } from './fetchBookingStatus';
import { updateCardInfo } from './methodActions';
import { paymentForm } from './paymentForm';
import { forgetPaidPurchase, isOfFormerBuyer, updateSentPurchase } from './sentPurchases';

type CardAnswer = string | { data?: unknown; Data?: unknown } | null;

const REFUSAL_COUNT_KEY = 'ccdapistatuscount';
/** Book error shown when a declined card could not be replaced. */
export const CARD_NOT_CHANGED = 'CARD_NOT_CHANGED';
/** Book error shown while it is unknown whether a declined card was replaced. */
export const CARD_CHANGE_UNKNOWN = 'CARD_CHANGE_UNKNOWN';
const STATUS_PAUSE_MS = 2000;
const STATUS_ROUNDS = 3;
/** Time until the bank's confirmation reaches the next page, in ms. */
const CONFIRMATION_PAUSE_MS = 5000;

/** Returns the service's verdict on the card, or undefined if the response was lost or is an HTML page. */
const verdictOf = (answer: CardAnswer): unknown =>
  typeof answer === 'object' ? (answer?.data ?? answer?.Data) : /^\s*</.test(answer) ? undefined : answer;

type CardStatus = 'replaced' | 'declined' | 'unknown';

/**
 * Requests the booking's status to find out whether it still needs a card. A card that was just sent may take several
 * rounds.
 */
async function checkCardStatus({ contractLocatorKey, xmlid }: BookRequest, rounds = 1): Promise<CardStatus> {
  const booking = { locatorkey: contractLocatorKey, cid: xmlid };
  let cardStatus: CardStatus = 'unknown';
  for (let round = 0; round < rounds && cardStatus !== 'replaced'; round++) {
    if (round) await pause(STATUS_PAUSE_MS);
    try {
      const { data } = await fetchBookingStatusCall(booking, BACKGROUND_OPTIONS);
      if (data?.Data && isBooked(data)) cardStatus = isCardDeclined(data.Data) ? 'declined' : 'replaced';
    } catch (error) {
      logFailure('Failed to check whether the declined card was replaced', error);
    }
  }
  return cardStatus;
}

/** Counts refused cards. After the second one, opens the confirmation page, which does not sell protection. */
const countRefusal =
  (contract: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if ((await getDataFromSessionStorage(REFUSAL_COUNT_KEY)) !== '1') {
      await saveInSessionStorage(REFUSAL_COUNT_KEY, '1');
      return;
    }
    const { guid } = currentQuery();
    if (!guid) return;
    await saveInSessionStorage(REFUSAL_COUNT_KEY, null);
    redirectToLocation(`/confirmationnext?guid=${guid}`);
    if (dispatch(clearAddedProtection(contract)))
      alertDialog('', globalThis.iLn.PaymentResources.ProtectionNotBoughtYet);
  };

/** Opens the page that follows a booking, once its new card was accepted. */
const openNextPage =
  (
    { contractLocatorKey, xmlid }: BookRequest,
    { BookingGUID, BookingNumber }: CcdUpdateCard,
    cardPageQuery: string,
    site: number,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    sentContracts(getState).unpaid.delete(String(BookingNumber));
    addAttribute('ccdapistatus', 'success');
    logEvent(analyticsEvents.ccdCardUpdateSuccessNative);
    logGA4Event('ccd', 'card_update_success');
    await pause(CONFIRMATION_PAUSE_MS);
    // A traveller who has opened another fare stays there, and keeps everything selected and typed for that fare.
    const contract = contractName(contractLocatorKey, xmlid);
    const { locatorkey, cid } = currentQuery();
    const isAtCardPage = airHistory.location.search === cardPageQuery;
    const isAtOwnFare = isAtCardPage || contractName(locatorkey, cid) === contract;
    const isAtOtherFare = isInCheckout() && !isAtOwnFare;
    if (!isAtOtherFare) {
      await clearCheckoutStorage();
      // Otherwise the form would save the card when it closes, although the card is no longer needed.
      paymentForm(getState).saveTypedValues = null;
      dispatch(updateCardInfo(null));
    }
    // Cleared only after the pause: if the app is closed or the traveller signs out before that, a later message can
    // still say that the protection was not bought.
    const isProtectionSelected = dispatch(clearAddedProtection(contract));
    const isSameTraveller = !isOfFormerBuyer(getState, contract);
    if (isSameTraveller) forgetPaidPurchase({ locatorkey: contractLocatorKey, cid: xmlid });
    // Another site can neither show this booking nor sell anything for it. A traveller who has changed the site gets an
    // alert.
    const canOpenNextPage = !isAtOtherFare && site === currentPortal();
    // The next page is meant for the buyer. If another member has signed in at the open card page, it opens too, and
    // `forgetPerson.ts` then leaves both pages.
    if (canOpenNextPage && BookingGUID && (isSameTraveller || isAtCardPage))
      openPage(
        '/air/bookingnext',
        `guid=${BookingGUID}${isProtectionSelected ? '&isInsuranceSelected=true' : ''}`,
      );
    else if (isSameTraveller) {
      // Without its GUID no page can show the booking.
      if (canOpenNextPage) openPage('/');
      alertDialog('', bookedText(isProtectionSelected));
    }
    forgetCheckout(contractLocatorKey);
  };

async function sendCard(
  { xmlid, contractLocatorKey, paymentDetails }: BookRequest,
  { BookingNumber, BookingGUID }: CcdUpdateCard,
): Promise<CardAnswer> {
  const body = {
    xmlId: xmlid,
    contractLocatorKey,
    bookingNumber: BookingNumber,
    guid: BookingGUID,
    paymentDetails,
    forceUpdateCcdSuccess: Boolean(globalThis.DEBUG_OPTIONS?.forceccdsuccess),
  };
  const options = { timeout: 60_000, handlesSessionEnd: true };
  return (await cardInfoApi().post<CardAnswer>('updateCardDetails', body, options)).data;
}

/**
 * Sends a new card for a booking whose card was declined. If the response to an earlier card was lost, first checks
 * whether the booking still needs one.
 */
export const updateCardDetails =
  (request: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const contract = contractName(request.contractLocatorKey, request.xmlid);
    // Read before any request, because opening another fare clears this record.
    const declined = selectDeclinedCardBooking(getState());
    const cardPageQuery = airHistory.location.search;
    const site = currentPortal();
    const isSameTraveller = rememberPerson();
    let cardStatus: CardStatus = 'declined';
    const { isCardInDoubt } = sentContracts(getState).purchases.get(contract) ?? {};
    if (isCardInDoubt) cardStatus = await checkCardStatus(request);
    // The traveller or the site may have changed during the request. Send the card only for its owner, on the site of
    // the booking.
    if (cardStatus === 'declined' && isSameTraveller() && site === currentPortal()) {
      dispatch(updateSentPurchase(contract, { isCardInDoubt: true }));
      const answer = await sendCard(request, declined).catch(() => null);
      const verdict = verdictOf(answer);
      if (verdict === 'OK' || globalThis.DEBUG_OPTIONS?.forceccdsuccess) cardStatus = 'replaced';
      else if (!verdict) cardStatus = await checkCardStatus(request, STATUS_ROUNDS);
      // The service also refuses a card if the booking has already received another one elsewhere, such as in Trips.
      else if ((await checkCardStatus(request)) === 'replaced') cardStatus = 'replaced';
      if (cardStatus !== 'replaced') addAttribute('ccdapistatus', verdict ? 'failure' : 'exception');
      if (verdict && cardStatus === 'declined') await dispatch(countRefusal(contract));
    }
    // `isCardInDoubt` stays set after an accepted card. If the app restarts before the next page opens, the card page
    // checks first whether a card is still needed.
    if (cardStatus === 'declined') dispatch(updateSentPurchase(contract, { isCardInDoubt: false }));
    if (cardStatus === 'replaced') return dispatch(openNextPage(request, declined, cardPageQuery, site));
    const hasLeftPage = airHistory.location.search !== cardPageQuery && !isAfterBooking();
    if (!hasLeftPage)
      dispatch(setBookError(cardStatus === 'unknown' ? CARD_CHANGE_UNKNOWN : CARD_NOT_CHANGED));
    dispatch(setLoadingClassLoader(false));
    if (!hasLeftPage) return;
    // Without this message the traveller would assume that the new card was accepted.
    const query = cardPageQuery.replace(/^\?/, '');
    if (isSameTraveller())
      dispatch(service('requestNewCard')({ site, number: declined.BookingNumber, query, isSameTraveller }));
  };
