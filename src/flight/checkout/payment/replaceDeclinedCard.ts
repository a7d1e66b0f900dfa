import { pause } from '../../../common/pause';
import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { cardInfoApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { tellBookError } from '../bookError';
import { bookingLife } from '../bookingLife';
import { currentQuery, forgetCheckout, openPage, redirectToLocation } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import type { BookRequest } from './bookRequest';
import { ASKED_ASIDE, fetchBookingStatusCall, isBooked, isCardDeclined } from './fetchBookingStatus';
import { putAwayCheckout } from './leftovers';
import { updateCardInfo } from './methodActions';
import { forgetPaid, noteCardDoubt } from './sentCheckout';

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

/** Of a card that is refused twice the confirmation page takes care. */
async function countRefusal(): Promise<void> {
  if ((await getDataFromSessionStorage(REFUSALS)) !== '1') {
    await saveInSessionStorage(REFUSALS, '1');
    return;
  }
  const { guid } = currentQuery();
  if (!guid) return;
  await saveInSessionStorage(REFUSALS, null);
  redirectToLocation(`/confirmationnext?guid=${guid}`);
}

/** The booking has its card. */
const leave =
  ({ contractLocatorKey, xmlid }: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    forgetPaid({ locatorkey: contractLocatorKey, cid: xmlid });
    const { BookingGUID, BookingNumber } = selectDeclinedCardBooking(getState());
    bookingLife(getState).unpaid.delete(String(BookingNumber));
    addAttribute('ccdapistatus', 'success');
    logEvent(analyticsEvents.ccdCardUpdateSuccessNative);
    logGA4Event('ccd', 'card_update_success');
    await putAwayCheckout();
    await pause(PAUSE_MS);
    const { isInsuranceBookingNextSelected: isProtected } = selectMidScreen(getState());
    // A form keeps what was typed when it closes. This card has paid.
    bookingLife(getState).keepTyped = null;
    dispatch(updateCardInfo(null));
    openPage('/air/bookingnext', `guid=${BookingGUID}${isProtected ? '&isInsuranceSelected=true' : ''}`);
    forgetCheckout(contractLocatorKey);
  };

const sendCard =
  ({ xmlid, contractLocatorKey, paymentDetails }: BookRequest): FlightThunk<Promise<CardAnswer>> =>
  async (_dispatch, getState) => {
    const { BookingNumber, BookingGUID } = selectDeclinedCardBooking(getState());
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
  };

/** Gives a booking whose card was declined another card. After a lost answer none is sent before it is known to lack one. */
export const updateCardDetails =
  (request: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const life = bookingLife(getState);
    const contract = contractName(request.contractLocatorKey, request.xmlid);
    let standing: Standing = 'declined';
    if (life.cardInDoubt === contract || life.buyers.get(contract)?.isCardInDoubt)
      standing = await askForCard(request);
    if (standing === 'declined') {
      dispatch(noteCardDoubt(contract, true));
      const answer = await dispatch(sendCard(request)).catch(() => null);
      const verdict = verdictOf(answer);
      if (verdict === 'OK' || globalThis.DEBUG_OPTIONS?.forceccdsuccess) standing = 'replaced';
      else if (!verdict) standing = await askForCard(request, ROUNDS);
      // Refused, since it was given its card elsewhere, such as in Trips.
      else if ((await askForCard(request)) === 'replaced') standing = 'replaced';
      if (standing !== 'replaced') addAttribute('ccdapistatus', verdict ? 'failure' : 'exception');
      if (verdict && standing === 'declined') await countRefusal();
    }
    life.cardInDoubt = standing === 'unknown' ? contract : null;
    dispatch(noteCardDoubt(contract, standing === 'unknown'));
    if (standing === 'replaced') return dispatch(leave(request));
    dispatch(tellBookError(standing === 'unknown' ? CARD_CHANGE_UNKNOWN : CARD_NOT_CHANGED));
    dispatch(setLoadingClassLoader(false));
  };
