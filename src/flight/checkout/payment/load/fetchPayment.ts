import { latestOnly } from '../../../../common/async/latestOnly';
import { rememberRequest } from '../../../../common/async/rememberRequest';
import { tryTwice } from '../../../../common/http/tryTwice';
import { countSignOuts } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { callRecentSearchPaymnetApi } from '../../../analytics/recentSearchNotes';
import { airHistory, hasLeftFlightPages } from '../../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../../config/airStorage';
import { loadOnAffirmReady } from '../../../config/helpers/payOverTime';
import { getPortalAndDevice } from '../../../config/helpers/portalRules';
import { isMonthlyPromoApplicableForContract } from '../../../fare/promotedCode';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { resetPayment } from '../../../store/payment/resetPayment';
import { UPDATE_FLIGHT_SEARCH_DETAILS } from '../../../store/searchForm/actionTypes';
import type { Criteria } from '../../../store/types';
import { getFsdFromSearchCriteria } from '../../../webcommon/flightSearch';
import { setBookError } from '../../bookError';
import { isInCheckout } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import { lostExtrasState } from '../../extras/lostExtrasState';
import { isPellmoraAvailable } from '../../extras/missedConnections';
import type { CheckoutPage } from '../../pageType';
import { priceState } from '../../price/priceState';
import { removeFormerMembersCode } from '../../price/promo/formerMembersCode';
import { isVerified, redirectFirstStep } from '../../steps';
import { getSeniorPaxTollFreeNumber } from '../../supportNumber';
import { formerCheckout } from '../../travellers/FormerExtras';
import { showEarlierBooking } from '../callBookingService';
import { openWaitPage } from '../findRunningBooking';
import { type PaymentRequest, readVisitFields, requestPaymentData } from '../paymentRequest';
import type { PaymentResponse } from '../paymentResponse';
import { choosePaymentOption } from '../preselectedMethod';
import { purchaseState } from '../purchaseState';
import { isBeingVerified, type PaymentReply, readPayment } from '../readPayment';
import { needsOrdinarySteps } from '../reusableCard';
import { updatePaymentApiResponse } from './applyPayment';
import { isLoanGranted, keepUnusedLoan } from './grantedLoan';
import { leaveFare, leaveUnavailableFare, mayLeavePage, readUnusableReason } from './leaveFare';
import { type LoadOptions, reportVerification, startFareSideTasks } from './startFareSideTasks';
import { updateUserDetails } from './visitor';

const loads = latestOnly();
/** Cancels the current load, so that its response does not replace the checkout that is open now. */
export const cancelFareLoad = (): void => loads.cancel();

async function fetchPaymentCall(
  request: PaymentRequest,
  signal: AbortSignal,
): Promise<PaymentReply | null | undefined> {
  try {
    return (await tryTwice(() => requestPaymentData(request, signal), signal)).data;
  } catch (error) {
    if (signal.aborted) return undefined;
    logFailure('The payment data was not loaded', error);
    globalThis.SVC_MSG = '_payment_unavailable';
    return undefined;
  }
}

const fillSearchForm =
  ({ Criteria, OmbrixTestList }: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const variation = await getDataFromSessionStorage('show_addedit_travelers');
    const isWanted =
      OmbrixTestList?.showUpdatetravelers === 'v1' ||
      getPortalAndDevice().device !== 'mobile' ||
      variation === 'v1' ||
      variation === 'v2';
    if (!isWanted || !Criteria || hasLeftFlightPages()) return;
    const form = getFsdFromSearchCriteria(Criteria as Criteria);
    const travelers = { ...form.travelers, child: form.travelers.childAge.length };
    dispatch({ type: UPDATE_FLIGHT_SEARCH_DETAILS, flightSearchDetails: { ...form, travelers } });
    await saveInSessionStorage('show_update_travelers', 'v1');
  };

/** Takes the traveller to the regular checkout steps, for a recommended fare that its own page cannot book. */
const continueInSteps =
  (request: PaymentRequest): FlightThunk =>
  (dispatch, getState) => {
    const pageType = getPortalAndDevice().isDesktop ? 'payment' : 'review';
    const { contractLocatorKey, xmlid, cntIndex } = request;
    const contract = contractName(contractLocatorKey, xmlid);
    const { soldOutExtras } = lostExtrasState(getState);
    Object.assign(formerCheckout(getState), { ...soldOutExtras, contract, isOtherParty: false });
    dispatch(resetPayment());
    void dispatch(fetchPayment({ ...request, pageType }, pageType, { isFirst: true }));
    const search = `locatorkey=${contractLocatorKey}&cid=${xmlid}&cntIndex=${cntIndex}`;
    airHistory.replace({ pathname: `/air/${pageType}`, search });
  };

const handleVerifiedFare =
  (answer: PaymentResponse, request: PaymentRequest, page: CheckoutPage): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void saveInSessionStorage('paymentpageloaded', true);
    void dispatch(callRecentSearchPaymnetApi(null, true));
    void dispatch(removeFormerMembersCode());
    const isRecommended = page === 'recommendedpayment';
    if (!isRecommended) void dispatch(isPellmoraAvailable(answer.AdditionalProducts));
    await dispatch(fillSearchForm(answer)).catch((error) =>
      logFailure('The search form was not filled', error),
    );
    if (!isRecommended) {
      dispatch(isMonthlyPromoApplicableForContract()).catch((error) =>
        logFailure('Failed to check whether the monthly promo code applies', error),
      );
    } else if (needsOrdinarySteps(getState)) {
      dispatch(continueInSteps(request));
    }
  };

/**
 * Returns a function that says whether the response is still wanted. A traveller who has gone back to the results or on
 * to another fare stays there.
 */
function rememberPage(isLatest: () => boolean) {
  const origin = airHistory.location.pathname;
  return () => {
    const { pathname } = airHistory.location;
    const isListing = /^\/air\/(listing|recommendedlisting(all)?)$/.test(pathname);
    return isLatest() && !isListing && (isInCheckout() || pathname === origin);
  };
}

/**
 * False if a verified fare came without its flights, because flights that cannot be shown must not be sold. Bookings
 * that were already sent continue without them.
 */
const hasNeededFlights = ({ ContractDetail, VerificationStatus }: PaymentResponse, page: CheckoutPage) =>
  Boolean(ContractDetail) ||
  !isVerified(VerificationStatus) ||
  page === 'ccdpayment' ||
  page === 'bookingmidscreen';

/** Acts on the status of a fare that is already in the store. */
const handleFareStatus =
  (
    answer: PaymentResponse,
    request: PaymentRequest,
    page: CheckoutPage,
    hasLoan: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const status = answer.VerificationStatus;
    void dispatch(getSeniorPaxTollFreeNumber());
    const isBooked = ['INPROGRESS', 'SUCCESS'].includes(answer.flightBookingStatus);
    // A booking that is being sent opens its wait page by itself.
    const isSending = Boolean(purchaseState(getState).runningAttempt);
    if (isBooked && mayLeavePage(page)) dispatch(openWaitPage(request.xmlid, request.contractLocatorKey));
    // A booking of the same flights may still be running under another contract, sent before a session ended.
    else if (isVerified(status) && page !== 'ccdpayment' && !hasLoan && !isSending && mayLeavePage(page))
      void dispatch(showEarlierBooking());
    if (isVerified(status)) await dispatch(handleVerifiedFare(answer, request, page));
    else if (status === 'INPROGRESS')
      void dispatch(fetchPayment(request, request.pageType, { checksHotel: false, recordsSearch: true }));
    else dispatch(leaveUnavailableFare(status, page, hasLoan));
    if (status !== 'INPROGRESS') reportVerification(answer);
    loadOnAffirmReady();
  };

const showFare =
  (
    answer: PaymentResponse,
    request: PaymentRequest,
    page: CheckoutPage,
    options: LoadOptions,
    isWanted: () => boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    globalThis.paymentSdk = { addAttribute, logEvent };
    const status = answer.VerificationStatus;
    dispatch({ type: T.SET_MONTHLY_PROMO_APPLICABLE, payload: false });
    dispatch(startFareSideTasks(answer, options));
    const { contractLocatorKey, xmlid, cntIndex } = request;
    if (status !== 'INPROGRESS') void dispatch(updateUserDetails());
    else if (mayLeavePage(page)) {
      redirectFirstStep(false, page, { locatorkey: contractLocatorKey, cid: xmlid, cntIndex }, status);
    }
    if (options.isFirst && !airHistory.location.search.includes('&x_'))
      await dispatch(choosePaymentOption(answer));
    // Read this before the update: once the booking is sent, the loan counts as used.
    const hasLoan = isLoanGranted(getState, request);
    if (await dispatch(updatePaymentApiResponse(answer, request, isWanted)))
      await dispatch(handleFareStatus(answer, request, page, hasLoan));
    else if (hasLoan) dispatch(keepUnusedLoan());
  };

/**
 * Loads the payment data of a fare and shows the fare. If the response cannot be used, `leaveFare` handles it, so that
 * the traveller does not wait forever.
 */
export const fetchPayment =
  (baseRequest: PaymentRequest, page: CheckoutPage, options: LoadOptions = {}): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isFirst = false } = options;
    const { signal, isLatest } = loads.start();
    const isWanted = rememberPage(isLatest);
    const request: PaymentRequest = { ...baseRequest, ...(await readVisitFields(isFirst)) };
    dispatch(setBookError(null));
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });

    const isSamePerson = rememberRequest(() => [countSignOuts()]);
    priceState(getState).changed.delete(contractName(baseRequest.contractLocatorKey, baseRequest.xmlid));
    const reply = await fetchPaymentCall(request, signal);
    if (!isWanted()) {
      // The traveller left the page before the booking was paid with a granted loan, so nothing was booked.
      if (isLoanGranted(getState, request)) dispatch(keepUnusedLoan(readUnusableReason(reply)));
      return;
    }
    // Another member may have signed in since the request, and the response may contain the former member's cards.
    if (!isSamePerson()) return dispatch(fetchPayment(baseRequest, page, options));
    try {
      const answer = await readPayment(reply);
      // These flights are booked and only lack a card, but the service may still report them as sold out.
      if (answer && page === 'ccdpayment' && answer.VerificationStatus !== 'INPROGRESS')
        answer.VerificationStatus = 'SUCCESS';
      if (answer && hasNeededFlights(answer, page)) {
        await dispatch(showFare(answer, request, page, options, () => isWanted() && isSamePerson()));
        if (!isSamePerson() && isWanted()) void dispatch(fetchPayment(baseRequest, page, options));
      } else if (isBeingVerified(reply)) void dispatch(fetchPayment(baseRequest, page, options));
      else dispatch(leaveFare(reply, request, page));
    } catch (error) {
      logFailure('The fare was not shown', error);
      if (isWanted()) dispatch(leaveFare(reply, request, page));
    }
  };
