import { hasShape } from '../../../common/answerShape';
import { sessionHasEnded } from '../../../common/createHttpHooks';
import { notePerson, presentName } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { presentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { flightBookApi } from '../../config/apiClients';
import { service } from '../../config/appServices';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import { onNativeSessionExpire } from '../../config/interceptors';
import type { FlightThunk } from '../../store';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { tellBookError } from '../bookError';
import { isAtWait, isInCheckout, openPage } from '../checkoutRoutes';
import { contractName, noteContract, presentContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { readSentContracts } from '../sentContracts';
import { askForBooking, openWait } from './askForBooking';
import type { BookRequest } from './bookRequest';
import { dropSpentApproval } from './leftovers';
import { isLender } from './lenders';
import { offerSecondBooking } from './offerSecondBooking';
import { presentPurchase } from './presentPurchase';
import { updateCardDetails } from './replaceDeclinedCard';
import { blockingBooking, mayStillBeMade, noteStanding, noteUnanswered } from './sentBookings';
import { isApprovalUnused, tellOfUnusedApproval, tellOfUselessApproval } from './unusedApproval';

/** The book error while nobody knows whether the booking was made. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN';

type BookAnswer = { IsSuccess?: boolean; Error?: string | null };

/** Anything else, such as an error page, tells nothing of the booking. An empty error comes with a success, too. */
const isBookAnswer = (data: unknown): data is BookAnswer =>
  hasShape(data, { IsSuccess: 'boolean' }) ||
  (hasShape(data, { Error: 'string' }) && (data as BookAnswer).Error !== '');

/** What the bot manager's script has seen of the visitor. */
export function getHeaderBmak(): string {
  const { enableBmakScript } = globalThis.torvikSetting.ApplicationSettings;
  if (!enableBmakScript || !globalThis.DEBUG_OPTIONS?.forceEnableBmakScript) return '';
  try {
    return globalThis.bmak?.get_telemetry?.() ?? '';
  } catch {
    return '';
  }
}

const setMessageStatus = (payload: boolean) => ({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload });

/** The page on which the traveller can fill in what the service misses. */
const refusals: Partial<Record<string, (query: string) => void>> = {
  PAX_DETAILS_MISSING: (query) => {
    openPage(getPortalAndDevice().isDesktop ? '/air/payment' : '/air/pax', query);
    globalThis.PaxMissingError = true;
  },
  CARD_DETAILS_MISSING: (query) => openPage('/air/book', query),
  CARD_CVV_MISSING: (query) => openPage('/air/book', query),
  INSUFFICIENT_POINTS: (query) => openPage('/air/book', `${query}&irpointerror=true`),
};

/** Opens the wait of a booking; at the wait itself it begins anew. */
const follow =
  ({ xmlid, contractLocatorKey, isRecommend }: BookRequest): FlightThunk =>
  (dispatch) => {
    if (isAtWait()) void dispatch(service('waitForBooking')());
    else dispatch(openWait(xmlid, contractLocatorKey, isRecommend));
  };

const tellUnknown = (): FlightThunk => (dispatch) => {
  dispatch(tellBookError(OUTCOME_UNKNOWN));
  dispatch(setLoadingClassLoader(false));
};

/**
 * The payment page tells why nothing was booked. If the traveller is on another page by then, as after the end of a
 * session, an alert tells it there, but never to another member.
 */
function alertIfAway(isSameFare: () => boolean, isHere: () => boolean): (text: string) => void {
  const page = airHistory.location.pathname;
  return (text) => {
    const isAway = !isInCheckout() || !isSameFare() || airHistory.location.pathname !== page;
    if (isAway && (!presentName() || isHere())) alertDialog('', text);
  };
}

/**
 * After these refusals nothing was charged: the approval can be used again once the traveller has filled in what was
 * missing.
 */
const isApprovalLeft = (reason: string | null | undefined): boolean =>
  reason === 'PAX_DETAILS_MISSING' || reason === 'INSUFFICIENT_POINTS';

/** For whoever has left the page. Where only details were missing, a payment that was approved still stands. */
const tellRefused =
  (tellAway: (text: string) => void): FlightThunk =>
  (dispatch, getState) => {
    const { purchase } = presentPurchase(getState);
    if (isApprovalUnused(purchase, getState)) dispatch(tellOfUnusedApproval(purchase));
    else tellAway(globalThis.iLn.PaymentResources.TechnicalError);
  };

const takeRefusal =
  (
    request: BookRequest,
    { Error: reason }: BookAnswer,
    isSameFare: () => boolean,
    tellAway: (text: string) => void,
  ): FlightThunk =>
  (dispatch) => {
    // The fare that is open by now was not refused.
    if (!isSameFare()) return dispatch(tellRefused(tellAway));
    dispatch(tellBookError(reason || 'NOERRORCODE'));
    if (!isApprovalLeft(reason)) dispatch(dropSpentApproval());
    const openMendingPage = isInCheckout() ? refusals[reason ?? ''] : undefined;
    if (openMendingPage) {
      openMendingPage(`locatorkey=${request.contractLocatorKey}&cid=${request.xmlid}`);
      dispatch(setMessageStatus(true));
      // The wait asks again what it asked before.
    } else if (isAtWait()) dispatch(follow(request));
    else dispatch(tellRefused(tellAway));
    dispatch(setLoadingClassLoader(false));
  };

/**
 * Without a session the service has booked nothing. The traveller is told, and led back to the fare. That is a new
 * contract, for which a loan that was granted before can't pay.
 */
const tellSessionEnd = (): FlightThunk => (dispatch, getState) => {
  const { purchase } = presentPurchase(getState);
  dispatch(setLoadingClassLoader(false));
  if (isApprovalUnused(purchase, getState) && isLender(purchase.method))
    dispatch(tellOfUselessApproval(purchase, 'ApprovedAfterSession'));
  else alertDialog('', globalThis.iLn.PaymentResources.SessionOverNotBooked);
  void onNativeSessionExpire();
};

/**
 * Shows the earlier booking that keeps the present fare from being booked, and tells whether there is one. One that runs
 * already is shown in place of a second one; of one that nobody has heard of since, the service is asked first. Call it
 * before a lender or a wallet opens.
 */
export const showEarlierBooking = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(readSentContracts());
  const earlier = blockingBooking(getState);
  if (!earlier) return false;
  const isSameFare = noteContract(getState);
  const isOwn = contractName(earlier.locatorkey, earlier.cid) === presentContract(getState());
  if (isOwn && earlier.standing !== 'unknown') {
    dispatch(openWait(earlier.cid, earlier.locatorkey ?? null));
    return true;
  }
  try {
    // Another site would say that nothing is being booked.
    if (earlier.site !== presentPortal()) throw new Error('This site does not know the bookings of another');
    const isFound = await dispatch(askForBooking('book', earlier));
    // Else the wait seems to be that of the fare that was just opened.
    if (isFound && !isOwn && isAtWait())
      alertDialog('', globalThis.iLn.PaymentResources.SameFlightsSentBefore);
    if (!isFound && mayStillBeMade(getState, earlier)) throw new Error('The service may hear of it later');
    return isFound;
  } catch (error) {
    logFailure('Nobody could tell what became of the booking', error);
    // Of another fare, opened meanwhile, it would not be true.
    if (!isSameFare()) return true;
    if (isOwn) dispatch(tellUnknown());
    else {
      dispatch(setLoadingClassLoader(false));
      if (isInCheckout()) dispatch(offerSecondBooking(earlier));
    }
    return true;
  }
};

/** Hears as soon as an attempt is answered whether the approval behind it was used. */
type WhenAnswered = (isApprovalUsed: boolean) => void;

const sendBooking =
  (request: BookRequest, whenAnswered: WhenAnswered): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const contract = { locatorkey: request.contractLocatorKey, cid: request.xmlid };
    dispatch(noteUnanswered(contract, request.isRebook));
    const isSameFare = noteContract(getState);
    const isHere = notePerson();
    const tellAway = alertIfAway(isSameFare, isHere);
    const site = globalThis.PORTAL_ID;
    let data: unknown;
    try {
      const client = await flightBookApi();
      const headers = { 'Akamai-BM-Telemetry': getHeaderBmak() };
      const options = { timeout: 60_000, headers, handlesSessionEnd: true };
      data = (await client.post('/book', request, options)).data;
    } catch (error) {
      logFailure('The booking was not answered', error);
    }
    const isRefused = isBookAnswer(data) && !data.IsSuccess;
    whenAnswered(isBookAnswer(data) && !(isRefused && isApprovalLeft(data.Error)));
    if (isBookAnswer(data)) dispatch(noteStanding(contract, isRefused ? null : 'running'));
    // On another site no page knows the contract. What was sent is followed by the change of site.
    if (site !== globalThis.PORTAL_ID) return;
    const hasNoSession = !isBookAnswer(data) && !isAtWait() && sessionHasEnded(data);
    if (hasNoSession) dispatch(noteStanding(contract, null));
    // Another member, who is not at this checkout, has nothing to do with it.
    if (presentName() && !isHere() && !(isInCheckout() && isSameFare())) return;

    const isOtherOpen = !isAtWait() && Boolean(selectPayment(getState()).locatorkey) && !isSameFare();
    const isOfSameFlights = Boolean(blockingBooking(getState));
    /** The wait seems to be that of the fare that was opened since, whose button may have been pressed. */
    const tellWhoseWait = () => {
      const { OtherFlightSentBefore, SameFlightsSentBefore } = globalThis.iLn.PaymentResources;
      if (isOtherOpen && isAtWait())
        alertDialog('', isOfSameFlights ? SameFlightsSentBefore : OtherFlightSentBefore);
    };
    if (isBookAnswer(data)) {
      dispatch(data.IsSuccess ? follow(request) : takeRefusal(request, data, isSameFare, tellAway));
      tellWhoseWait();
    } else if (isAtWait()) {
      dispatch(noteUnanswered(contract, request.isRebook));
      dispatch(follow(request));
    } else if (hasNoSession) {
      dispatch(tellSessionEnd());
    } else {
      // It may be made all the same, a little later. Until then nothing is booked a second time.
      dispatch(noteUnanswered(contract, request.isRebook));
      if (await dispatch(askForBooking('book', contract)).catch(() => false)) return tellWhoseWait();
      if (isSameFare()) dispatch(tellUnknown());
      tellAway(globalThis.iLn.PaymentResources.LastBookingNotKnownYet);
    }
  };

/** Sends a booking, or the new card of one whose card was declined. */
export const callBookingService =
  (request: BookRequest, whenAnswered: WhenAnswered): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { IsCcd } = selectDeclinedCardBooking(getState());
    // A new price that is accepted belongs to another booking.
    const isNewCard = IsCcd && !request.isRebook;
    return dispatch(isNewCard ? updateCardDetails(request) : sendBooking(request, whenAnswered));
  };
