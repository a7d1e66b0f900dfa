import { latestOnly } from '../../../../common/latestOnly';
import { noteQuestion } from '../../../../common/noteQuestion';
import { countDepartures } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { tryTwice } from '../../../../common/tryTwice';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { callRecentSearchPaymnetApi } from '../../../analytics/recentSearchNotes';
import { airHistory, arePagesLeft } from '../../../config/airHistory';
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
import { tellBookError } from '../../bookError';
import { isInCheckout } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import { goneExtras } from '../../extras/goneExtras';
import { isPellmoraAvailable } from '../../extras/missedConnections';
import type { CheckoutPage } from '../../pageType';
import { priceState } from '../../price/priceState';
import { dropStrangersCode } from '../../price/promo/strangersCode';
import { isVerified, redirectFirstStep } from '../../steps';
import { getSeniorPaxTollFreeNumber } from '../../supportNumber';
import { formerCheckout } from '../../travellers/FormerExtras';
import { openWait } from '../askForBooking';
import { showEarlierBooking } from '../callBookingService';
import { needsSteps } from '../cardOfLostFare';
import type { PaymentResponse } from '../paymentAnswer';
import { askPayment, type PaymentRequest, readVisitFields } from '../paymentRequest';
import { choosePaymentOption } from '../preselectedMethod';
import { presentPurchase } from '../presentPurchase';
import { isBeingVerified, type PaymentAnswer, readPayment } from '../readPayment';
import { updatePaymentApiResponse } from './applyPayment';
import { followFare, type LoadOptions, reportVerification } from './followFare';
import { isLoanGranted, keepUnusedLoan } from './grantedLoan';
import { leaveFare, leaveGoneFare, mayMove, whyUseless } from './leaveFare';
import { updateUserDetails } from './visitor';

/** Only the newest load counts: it ends the one before. */
const loads = latestOnly();
/** Another checkout stands there, which the answer must not replace. */
export const endLoad = (): void => loads.cancel();

async function fetchPaymentCall(
  request: PaymentRequest,
  signal: AbortSignal,
): Promise<PaymentAnswer | null | undefined> {
  try {
    return (await tryTwice(() => askPayment(request, signal), signal)).data;
  } catch (error) {
    if (signal.aborted) return undefined;
    logFailure('The payment data was not loaded', error);
    globalThis.SVC_MSG = '_payment_unavailable';
    return undefined;
  }
}

/** The search form takes over the search that the fare belongs to. */
const fillSearchForm =
  ({ Criteria, OmbrixTestList }: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const shown = await getDataFromSessionStorage('show_addedit_travelers');
    const isWanted =
      OmbrixTestList?.showUpdatetravelers === 'v1' ||
      getPortalAndDevice().device !== 'mobile' ||
      shown === 'v1' ||
      shown === 'v2';
    if (!isWanted || !Criteria || arePagesLeft()) return;
    const form = getFsdFromSearchCriteria(Criteria as Criteria);
    const travelers = { ...form.travelers, child: form.travelers.childAge.length };
    dispatch({ type: UPDATE_FLIGHT_SEARCH_DETAILS, flightSearchDetails: { ...form, travelers } });
    await saveInSessionStorage('show_update_travelers', 'v1');
  };

/** A recommended fare that its own page cannot book goes through the ordinary steps. */
const continueInSteps =
  (request: PaymentRequest): FlightThunk =>
  (dispatch, getState) => {
    const pageType = getPortalAndDevice().isDesktop ? 'payment' : 'review';
    const { contractLocatorKey, xmlid, cntIndex } = request;
    const contract = contractName(contractLocatorKey, xmlid);
    const { extrasBefore } = goneExtras(getState);
    Object.assign(formerCheckout(getState), { ...extrasBefore, contract, isOtherParty: false });
    dispatch(resetPayment());
    void dispatch(fetchPayment({ ...request, pageType }, pageType, { isFirst: true }));
    const search = `locatorkey=${contractLocatorKey}&cid=${xmlid}&cntIndex=${cntIndex}`;
    airHistory.replace({ pathname: `/air/${pageType}`, search });
  };

const followVerified =
  (answer: PaymentResponse, request: PaymentRequest, page: CheckoutPage): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void saveInSessionStorage('paymentpageloaded', true);
    void dispatch(callRecentSearchPaymnetApi(null, true));
    void dispatch(dropStrangersCode());
    const isRecommended = page === 'recommendedpayment';
    if (!isRecommended) void dispatch(isPellmoraAvailable(answer.AdditionalProducts));
    await dispatch(fillSearchForm(answer)).catch((error) =>
      logFailure('The search form was not filled', error),
    );
    if (!isRecommended) {
      dispatch(isMonthlyPromoApplicableForContract()).catch((error) =>
        logFailure('The promoted code was not checked', error),
      );
    } else if (needsSteps(getState)) {
      dispatch(continueInSteps(request));
    }
  };

/**
 * Tells whether the answer is still wanted: a traveller who has gone back to the results, or on to another fare, stays
 * there.
 */
function notePlace(isLatest: () => boolean) {
  const origin = airHistory.location.pathname;
  return () => {
    const { pathname } = airHistory.location;
    const isListing = /^\/air\/(listing|recommendedlisting(all)?)$/.test(pathname);
    return isLatest() && !isListing && (isInCheckout() || pathname === origin);
  };
}

/** Flights that can't be shown can't be bought. What was sent to be booked goes on without them. */
const areFlightsTold = ({ ContractDetail, VerificationStatus }: PaymentResponse, page: CheckoutPage) =>
  Boolean(ContractDetail) ||
  !isVerified(VerificationStatus) ||
  page === 'ccdpayment' ||
  page === 'bookingmidscreen';

/** Acts on what became of the fare, once it is in the store. */
const followStatus =
  (
    answer: PaymentResponse,
    request: PaymentRequest,
    page: CheckoutPage,
    isLent: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const status = answer.VerificationStatus;
    void dispatch(getSeniorPaxTollFreeNumber());
    const isBooked = ['INPROGRESS', 'SUCCESS'].includes(answer.flightBookingStatus);
    // What is being sent leads to its wait by itself.
    const isSending = Boolean(presentPurchase(getState).unanswered);
    if (isBooked && mayMove(page)) dispatch(openWait(request.xmlid, request.contractLocatorKey));
    // The same flights may be being booked under another contract, which was sent before a session ended.
    else if (isVerified(status) && page !== 'ccdpayment' && !isLent && !isSending && mayMove(page))
      void dispatch(showEarlierBooking());
    if (isVerified(status)) await dispatch(followVerified(answer, request, page));
    else if (status === 'INPROGRESS')
      void dispatch(fetchPayment(request, request.pageType, { checksHotel: false, isNoted: true }));
    else dispatch(leaveGoneFare(status, page, isLent));
    if (status !== 'INPROGRESS') reportVerification(answer);
    loadOnAffirmReady();
  };

/** Puts a fare into the store and acts on what became of it. */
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
    dispatch(followFare(answer, options));
    const { contractLocatorKey, xmlid, cntIndex } = request;
    if (status !== 'INPROGRESS') void dispatch(updateUserDetails());
    else if (mayMove(page)) {
      redirectFirstStep(false, page, { locatorkey: contractLocatorKey, cid: xmlid, cntIndex }, status);
    }
    if (options.isFirst && !airHistory.location.search.includes('&x_'))
      await dispatch(choosePaymentOption(answer));
    // Once its booking is sent, the loan is used.
    const isLent = isLoanGranted(getState, request);
    if (await dispatch(updatePaymentApiResponse(answer, request, isWanted)))
      await dispatch(followStatus(answer, request, page, isLent));
    else if (isLent) dispatch(keepUnusedLoan());
  };

/** Loads the payment data of a fare. What can't be read leads back to the results: nobody waits for it for ever. */
export const fetchPayment =
  (asked: PaymentRequest, page: CheckoutPage, options: LoadOptions = {}): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isFirst = false } = options;
    const { signal, isLatest } = loads.start();
    const isWanted = notePlace(isLatest);
    const request: PaymentRequest = { ...asked, ...(await readVisitFields(isFirst)) };
    dispatch(tellBookError(null));
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });

    const isSamePerson = noteQuestion(() => [countDepartures()]);
    priceState(getState).changed.delete(contractName(asked.contractLocatorKey, asked.xmlid));
    const reply = await fetchPaymentCall(request, signal);
    if (!isWanted()) {
      // The traveller has left the page while a loan was to pay for the booking: nothing was booked.
      if (isLoanGranted(getState, request)) dispatch(keepUnusedLoan(whyUseless(reply)));
      return;
    }
    // Somebody has signed in or out since: the answer may hold the cards of the former member.
    if (!isSamePerson()) return dispatch(fetchPayment(asked, page, options));
    try {
      const answer = await readPayment(reply);
      // These flights are booked, and only their card is missing: the service may call them sold out all the same.
      if (answer && page === 'ccdpayment' && answer.VerificationStatus !== 'INPROGRESS')
        answer.VerificationStatus = 'SUCCESS';
      if (answer && areFlightsTold(answer, page)) {
        await dispatch(showFare(answer, request, page, options, () => isWanted() && isSamePerson()));
        if (!isSamePerson() && isWanted()) void dispatch(fetchPayment(asked, page, options));
      } else if (isBeingVerified(reply)) void dispatch(fetchPayment(asked, page, options));
      else dispatch(leaveFare(reply, request, page));
    } catch (error) {
      logFailure('The fare was not shown', error);
      if (isWanted()) dispatch(leaveFare(reply, request, page));
    }
  };
