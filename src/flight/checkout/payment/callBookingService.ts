import { hasShape } from '../../../common/http/answerShape';
import { sessionHasEnded } from '../../../common/http/createHttpHooks';
import { currentPersonKey, rememberPerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { currentPortal } from '../../../common/tables/portals';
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
import { setBookError } from '../bookError';
import { isAtWaitPage, isInCheckout, openPage } from '../checkoutRoutes';
import { contractName, currentContractName, rememberContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { readSentContracts } from '../sentContracts';
import type { BookRequest } from './bookRequest';
import { dropSpentApproval } from './checkoutCleanup';
import { findRunningBooking, openWaitPage } from './findRunningBooking';
import { isLender } from './lenders';
import { offerSecondBooking } from './offerSecondBooking';
import { purchaseState } from './purchaseState';
import { updateCardDetails } from './replaceDeclinedCard';
import { blockingBooking, mayStillBeMade, recordBookingStatus, recordUnanswered } from './sentBookings';
import { isApprovalUnused, notifyUnusableApproval, notifyUnusedApproval } from './unusedApproval';

/** Book error: it is unknown whether the booking was made. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN';

type BookAnswer = { IsSuccess?: boolean; Error?: string | null };

/**
 * True if the response says whether the booking was accepted. Others, such as an HTML error page, do not. An empty
 * `Error` alone proves nothing, since successful responses may carry one too.
 */
const isBookAnswer = (data: unknown): data is BookAnswer =>
  hasShape(data, { IsSuccess: 'boolean' }) ||
  (hasShape(data, { Error: 'string' }) && (data as BookAnswer).Error !== '');

/**
 * Returns the telemetry that the bot manager's script has collected about the visitor. Empty unless both the setting
 * and the debug option are on.
 */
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

/** For each refusal, a function that opens the page where the traveller can fill in what the service is missing. */
const correctionPages: Partial<Record<string, (query: string) => void>> = {
  PAX_DETAILS_MISSING: (query) => {
    openPage(getPortalAndDevice().isDesktop ? '/air/payment' : '/air/pax', query);
    globalThis.PaxMissingError = true;
  },
  CARD_DETAILS_MISSING: (query) => openPage('/air/book', query),
  CARD_CVV_MISSING: (query) => openPage('/air/book', query),
  INSUFFICIENT_POINTS: (query) => openPage('/air/book', `${query}&irpointerror=true`),
};

const openOrRestartWait =
  ({ xmlid, contractLocatorKey, isRecommend }: BookRequest): FlightThunk =>
  (dispatch) => {
    if (isAtWaitPage()) void dispatch(service('waitForBooking')());
    else dispatch(openWaitPage(xmlid, contractLocatorKey, isRecommend));
  };

const showOutcomeUnknown = (): FlightThunk => (dispatch) => {
  dispatch(setBookError(OUTCOME_UNKNOWN));
  dispatch(setLoadingClassLoader(false));
};

/**
 * Returns a function that shows the result of the booking request as an alert if the traveller has left the payment
 * page by then, for example because the session ended. The alert is never shown to another member.
 */
function alertIfAway(isSameFare: () => boolean, isSameTraveller: () => boolean): (text: string) => void {
  const page = airHistory.location.pathname;
  return (text) => {
    const isAway = !isInCheckout() || !isSameFare() || airHistory.location.pathname !== page;
    if (isAway && (!currentPersonKey() || isSameTraveller())) alertDialog('', text);
  };
}

/**
 * True if nothing was charged with this refusal. The approval can be used again once the traveller has filled in what
 * was missing.
 */
const isApprovalReusable = (reason: string | null | undefined): boolean =>
  reason === 'PAX_DETAILS_MISSING' || reason === 'INSUFFICIENT_POINTS';

/**
 * Informs a traveller who has left the page of a refusal. If only details were missing, an approved payment is still
 * valid, and the message says so.
 */
const notifyRefusal =
  (notifyIfAway: (text: string) => void): FlightThunk =>
  (dispatch, getState) => {
    const { purchase } = purchaseState(getState);
    if (isApprovalUnused(purchase, getState)) dispatch(notifyUnusedApproval(purchase));
    else notifyIfAway(globalThis.iLn.PaymentResources.TechnicalError);
  };

const handleRefusal =
  (
    request: BookRequest,
    { Error: reason }: BookAnswer,
    isSameFare: () => boolean,
    notifyIfAway: (text: string) => void,
  ): FlightThunk =>
  (dispatch) => {
    if (!isSameFare()) return dispatch(notifyRefusal(notifyIfAway));
    dispatch(setBookError(reason || 'NOERRORCODE'));
    if (!isApprovalReusable(reason)) dispatch(dropSpentApproval());
    const openCorrectionPage = isInCheckout() ? correctionPages[reason ?? ''] : undefined;
    if (openCorrectionPage) {
      openCorrectionPage(`locatorkey=${request.contractLocatorKey}&cid=${request.xmlid}`);
      dispatch(setMessageStatus(true));
      // Restarts the wait page, which then asks the traveller the same question again.
    } else if (isAtWaitPage()) dispatch(openOrRestartWait(request));
    else dispatch(notifyRefusal(notifyIfAway));
    dispatch(setLoadingClassLoader(false));
  };

/**
 * Informs the traveller that the session had ended and nothing was booked, and leads back to the fare. The fare then
 * has a new contract, which a loan granted earlier cannot pay for.
 */
const notifySessionEnd = (): FlightThunk => (dispatch, getState) => {
  const { purchase } = purchaseState(getState);
  dispatch(setLoadingClassLoader(false));
  if (isApprovalUnused(purchase, getState) && isLender(purchase.method))
    dispatch(notifyUnusableApproval(purchase, 'ApprovedAfterSession'));
  else alertDialog('', globalThis.iLn.PaymentResources.SessionOverNotBooked);
  void onNativeSessionExpire();
};

/**
 * Shows the earlier booking that prevents the current fare from being booked. Resolves to true if there is one, or may
 * be. Asks the service first, unless the booking is of the same contract and its state is known. Call this before
 * opening a lender or a wallet.
 */
export const showEarlierBooking = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(readSentContracts());
  const earlier = blockingBooking(getState);
  if (!earlier) return false;
  const isSameFare = rememberContract(getState);
  const isOwn = contractName(earlier.locatorkey, earlier.cid) === currentContractName(getState());
  if (isOwn && earlier.status !== 'unknown') {
    dispatch(openWaitPage(earlier.cid, earlier.locatorkey ?? null));
    return true;
  }
  try {
    // The site of another country or brand would say that nothing is being booked.
    if (earlier.site !== currentPortal()) throw new Error('The earlier booking was made on another site');
    const isFound = await dispatch(findRunningBooking('book', earlier));
    // Without this notice, the wait page would seem to be for the fare that was just opened.
    if (isFound && !isOwn && isAtWaitPage())
      alertDialog('', globalThis.iLn.PaymentResources.SameFlightsSentBefore);
    if (!isFound && mayStillBeMade(getState, earlier))
      throw new Error('The earlier booking was not found, but may still be made');
    return isFound;
  } catch (error) {
    logFailure('Status of the earlier booking could not be determined', error);
    // The messages below would be wrong for another fare opened meanwhile.
    if (!isSameFare()) return true;
    if (isOwn) dispatch(showOutcomeUnknown());
    else {
      dispatch(setLoadingClassLoader(false));
      if (isInCheckout()) dispatch(offerSecondBooking(earlier));
    }
    return true;
  }
};

type WhenAnswered = (isApprovalUsed: boolean) => void;

const sendBooking =
  (request: BookRequest, whenAnswered: WhenAnswered): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const contract = { locatorkey: request.contractLocatorKey, cid: request.xmlid };
    dispatch(recordUnanswered(contract, request.isRebook));
    const isSameFare = rememberContract(getState);
    const isSameTraveller = rememberPerson();
    const notifyIfAway = alertIfAway(isSameFare, isSameTraveller);
    const site = globalThis.PORTAL_ID;
    let data: unknown;
    try {
      const client = await flightBookApi();
      const headers = { 'Akamai-BM-Telemetry': getHeaderBmak() };
      const options = { timeout: 60_000, headers, handlesSessionEnd: true };
      data = (await client.post('/book', request, options)).data;
    } catch (error) {
      logFailure('No valid answer to the booking request', error);
    }
    const isRefused = isBookAnswer(data) && !data.IsSuccess;
    whenAnswered(isBookAnswer(data) && !(isRefused && isApprovalReusable(data.Error)));
    if (isBookAnswer(data)) dispatch(recordBookingStatus(contract, isRefused ? null : 'running'));
    // If the portal has changed, no page knows the contract any more. Changing the portal already takes care of
    // bookings that were sent (`bookingsElsewhere.ts`).
    if (site !== globalThis.PORTAL_ID) return;
    const hasNoSession = !isBookAnswer(data) && !isAtWaitPage() && sessionHasEnded(data);
    if (hasNoSession) dispatch(recordBookingStatus(contract, null));
    // The result does not concern another member who has signed in since, unless they are at the checkout of this fare.
    if (currentPersonKey() && !isSameTraveller() && !(isInCheckout() && isSameFare())) return;

    const isOtherOpen = !isAtWaitPage() && Boolean(selectPayment(getState()).locatorkey) && !isSameFare();
    const isOfSameFlights = Boolean(blockingBooking(getState));
    /**
     * Explains which booking the wait page is for, if the traveller has opened another fare since. They may have
     * pressed the book button of that fare.
     */
    const explainOtherBooking = () => {
      const { OtherFlightSentBefore, SameFlightsSentBefore } = globalThis.iLn.PaymentResources;
      if (isOtherOpen && isAtWaitPage())
        alertDialog('', isOfSameFlights ? SameFlightsSentBefore : OtherFlightSentBefore);
    };
    if (isBookAnswer(data)) {
      dispatch(
        data.IsSuccess ? openOrRestartWait(request) : handleRefusal(request, data, isSameFare, notifyIfAway),
      );
      explainOtherBooking();
    } else if (isAtWaitPage()) {
      dispatch(recordUnanswered(contract, request.isRebook));
      dispatch(openOrRestartWait(request));
    } else if (hasNoSession) {
      dispatch(notifySessionEnd());
    } else {
      // The booking may still be made a little later. Until that is known, the same flights are not booked again.
      dispatch(recordUnanswered(contract, request.isRebook));
      if (await dispatch(findRunningBooking('book', contract)).catch(() => false))
        return explainOtherBooking();
      if (isSameFare()) dispatch(showOutcomeUnknown());
      notifyIfAway(globalThis.iLn.PaymentResources.LastBookingNotKnownYet);
    }
  };

export const callBookingService =
  (request: BookRequest, whenAnswered: WhenAnswered): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { IsCcd } = selectDeclinedCardBooking(getState());
    // Accepting a new price always concerns another booking than the one with the declined card.
    const isNewCard = IsCcd && !request.isRebook;
    return dispatch(isNewCard ? updateCardDetails(request) : sendBooking(request, whenAnswered));
  };
