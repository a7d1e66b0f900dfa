import { pause } from '../../../common/pause';
import { notePerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { presentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { cardInfoApi } from '../../config/apiClients';
import { service } from '../../config/appServices';
import type { FlightThunk } from '../../store';
import { type CcdUpdateCard, selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { tellBookError } from '../bookError';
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
import { bookedText, takeProtection } from './addedProtection';
import type { BookRequest } from './bookRequest';
import { ASKED_ASIDE, fetchBookingStatusCall, isBooked, isCardDeclined } from './fetchBookingStatus';
import { putAwayCheckout } from './leftovers';
import { updateCardInfo } from './methodActions';
import { paymentForm } from './paymentForm';
import { forgetPaid, isOfFormerBuyer, noteSince } from './sentPurchases';

type CardAnswer = string | { data?: unknown; Data?: unknown } | null;

const REFUSALS = 'ccdapistatuscount';
/** The book error after a card that could not be put in the place of a declined one. */
export const CARD_NOT_CHANGED = 'CARD_NOT_CHANGED';
/** The same while nobody knows whether it was. */
export const CARD_CHANGE_UNKNOWN = 'CARD_CHANGE_UNKNOWN';
const ASKING_MS = 2000;
const ROUNDS = 3;
/** The bank's confirmation takes a moment to reach the page that follows. */
const PAUSE_MS = 5000;

/** What the service says of the card; nothing where its answer was lost, or is a web page. */
const verdictOf = (answer: CardAnswer): unknown =>
  typeof answer === 'object' ? (answer?.data ?? answer?.Data) : /^\s*</.test(answer) ? undefined : answer;

type Standing = 'replaced' | 'declined' | 'unknown';

/** Asks whether the booking still lacks a card. One that was just sent takes a moment. */
async function askForCard({ contractLocatorKey, xmlid }: BookRequest, rounds = 1): Promise<Standing> {
  const booking = { locatorkey: contractLocatorKey, cid: xmlid };
  let standing: Standing = 'unknown';
  for (let round = 0; round < rounds && standing !== 'replaced'; round++) {
    if (round) await pause(ASKING_MS);
    try {
      const { data } = await fetchBookingStatusCall(booking, ASKED_ASIDE);
      if (data?.Data && isBooked(data)) standing = isCardDeclined(data.Data) ? 'declined' : 'replaced';
    } catch (error) {
      logFailure('Nobody could tell whether the card was replaced', error);
    }
  }
  return standing;
}

/** After two refused cards the confirmation page takes over. It sells no protection. */
const countRefusal =
  (contract: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if ((await getDataFromSessionStorage(REFUSALS)) !== '1') {
      await saveInSessionStorage(REFUSALS, '1');
      return;
    }
    const { guid } = currentQuery();
    if (!guid) return;
    await saveInSessionStorage(REFUSALS, null);
    redirectToLocation(`/confirmationnext?guid=${guid}`);
    if (dispatch(takeProtection(contract)))
      alertDialog('', globalThis.iLn.PaymentResources.ProtectionNotBoughtYet);
  };

/** The booking has its card. */
const leave =
  (
    { contractLocatorKey, xmlid }: BookRequest,
    { BookingGUID, BookingNumber }: CcdUpdateCard,
    cardPage: string,
    site: number,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    sentContracts(getState).unpaid.delete(String(BookingNumber));
    addAttribute('ccdapistatus', 'success');
    logEvent(analyticsEvents.ccdCardUpdateSuccessNative);
    logGA4Event('ccd', 'card_update_success');
    await pause(PAUSE_MS);
    // Whoever has gone on to another fare stays there, and keeps what he has chosen and typed for it.
    const contract = contractName(contractLocatorKey, xmlid);
    const { locatorkey, cid } = currentQuery();
    const isAtCard = airHistory.location.search === cardPage;
    const isAtOwn = isAtCard || contractName(locatorkey, cid) === contract;
    const isAtOther = isInCheckout() && !isAtOwn;
    if (!isAtOther) {
      await putAwayCheckout();
      // Else the form would store the card when it closes. It has paid, and is not needed any more.
      paymentForm(getState).keepTyped = null;
      dispatch(updateCardInfo(null));
    }
    // Until now the app may have been closed, or its traveller signed out: then it is still to be told.
    const isProtected = dispatch(takeProtection(contract));
    const isHere = !isOfFormerBuyer(getState, contract);
    if (isHere) forgetPaid({ locatorkey: contractLocatorKey, cid: xmlid });
    // Another site can neither show nor sell anything of it: whoever has gone there is told.
    const isLedOn = !isAtOther && site === presentPortal();
    // Nobody else is led there. Whoever is at the open card page by now is led away from both by `forgetPerson.ts`.
    if (isLedOn && BookingGUID && (isHere || isAtCard))
      openPage('/air/bookingnext', `guid=${BookingGUID}${isProtected ? '&isInsuranceSelected=true' : ''}`);
    else if (isHere) {
      // No page can show a booking without its id.
      if (isLedOn) openPage('/');
      alertDialog('', bookedText(isProtected));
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
 * Sends another card for a booking whose card was declined. If the answer to an earlier one got lost, the service is
 * asked first whether a card is still missing.
 */
export const updateCardDetails =
  (request: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const contract = contractName(request.contractLocatorKey, request.xmlid);
    // Read before any request: opening another fare clears this record in the store.
    const declined = selectDeclinedCardBooking(getState());
    const cardPage = airHistory.location.search;
    const site = presentPortal();
    const isHere = notePerson();
    let standing: Standing = 'declined';
    const { isCardInDoubt } = sentContracts(getState).purchases.get(contract) ?? {};
    if (isCardInDoubt) standing = await askForCard(request);
    // A card is sent only for its owner, and to the site of the booking: both may have changed during the question.
    if (standing === 'declined' && isHere() && site === presentPortal()) {
      dispatch(noteSince(contract, { isCardInDoubt: true }));
      const answer = await sendCard(request, declined).catch(() => null);
      const verdict = verdictOf(answer);
      if (verdict === 'OK' || globalThis.DEBUG_OPTIONS?.forceccdsuccess) standing = 'replaced';
      else if (!verdict) standing = await askForCard(request, ROUNDS);
      // The card may be refused because the booking got another one elsewhere, such as in Trips.
      else if ((await askForCard(request)) === 'replaced') standing = 'replaced';
      if (standing !== 'replaced') addAttribute('ccdapistatus', verdict ? 'failure' : 'exception');
      if (verdict && standing === 'declined') await dispatch(countRefusal(contract));
    }
    // An accepted card stays in doubt: until the next page is open, a new start of the app brings this one back.
    if (standing === 'declined') dispatch(noteSince(contract, { isCardInDoubt: false }));
    if (standing === 'replaced') return dispatch(leave(request, declined, cardPage, site));
    const isLeft = airHistory.location.search !== cardPage && !isAfterBooking();
    if (!isLeft) dispatch(tellBookError(standing === 'unknown' ? CARD_CHANGE_UNKNOWN : CARD_NOT_CHANGED));
    dispatch(setLoadingClassLoader(false));
    if (!isLeft) return;
    // Else he would take the new card for accepted.
    const query = cardPage.replace(/^\?/, '');
    if (isHere()) dispatch(service('wantCard')({ site, number: declined.BookingNumber, query, isHere }));
  };
