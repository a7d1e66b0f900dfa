import { sessionHasEnded } from '../../../common/createHttpHooks';
import { latestOnly } from '../../../common/latestOnly';
import { noteQuestion } from '../../../common/noteQuestion';
import { countDepartures, notePerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { presentPortal } from '../../../common/tables/portals';
import { tryTwice } from '../../../common/tryTwice';
import { logAnalyticsEventObj } from '../../analytics/classic';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { callRecentSearchPaymnetApi } from '../../analytics/recentSearchNotes';
import { airHistory, arePagesLeft } from '../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { service } from '../../config/appServices';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import { isMonthlyPromoApplicableForContract } from '../../fare/promotedCode';
import type { FlightThunk } from '../../store';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { resetPayment } from '../../store/payment/resetPayment';
import { UPDATE_FLIGHT_SEARCH_DETAILS } from '../../store/searchForm/actionTypes';
import type { Criteria } from '../../store/types';
import { tellFailure } from '../../ui/tellFailure';
import { eventNames } from '../../webcommon/eventNames';
import { getFsdFromSearchCriteria } from '../../webcommon/flightSearch';
import { tellBookError } from '../bookError';
import { currentQuery, isAtWait, isInCheckout, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { goneExtras } from '../extras/goneExtras';
import { isPellmoraAvailable } from '../extras/missedConnections';
import type { CheckoutPage } from '../pageType';
import { dropStrangersCode } from '../price/promo/strangersCode';
import { isVerified, redirectFirstStep } from '../steps';
import { getSeniorPaxTollFreeNumber } from '../supportNumber';
import { formerCheckout } from '../travellers/FormerExtras';
import { updatePaymentApiResponse } from './applyPayment';
import { isFreeToBook } from './callBookingService';
import { needsSteps } from './cardOfLostFare';
import { followFare, type LoadOptions, reportVerification } from './followFare';
import { openWait } from './isBeingBooked';
import type { PaymentResponse } from './paymentAnswer';
import { askPayment, isLoanGranted, type PaymentRequest, readVisitFields } from './paymentRequest';
import { choosePaymentOption } from './preselectedMethod';
import { presentPurchase } from './presentPurchase';
import { endPurchase, keepApproval } from './purchase';
import { type PaymentAnswer, readPayment } from './readPayment';
import { showAsSent } from './sentCheckout';
import { tellOfUselessApproval, type WhyUseless } from './unusedApproval';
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

export const redirectToListing = (search: string, isSoldOut = false): void =>
  openPage('/air/listing', isSoldOut ? `${search}&issoldout=true` : search);

/** Where a fare leads that can't be booked. */
export const handleVerificationStatus =
  (status: string): FlightThunk =>
  (dispatch, getState) => {
    switch (status) {
      case 'SOLDOUT':
      case 'VERIFICATIONFAILED':
        dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'SOLDOUT' });
        logAnalyticsEventObj(eventNames.preflight_soldout);
        return;
      case 'RESULTEXPIRED':
        openPage('/', 'SESSIONTIMEOUT=sessiontimeout&step=verification');
        tellFailure('', globalThis.iLn.ListingResources.SearchSessionOver);
        return;
      case 'CONTRACTNOTFOUND':
        redirectToListing(selectListing(getState()).search);
        break;
      default:
        redirectToListing(selectPayment(getState()).search);
    }
    tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
  };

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
  async (dispatch) => {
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
    } else if (dispatch(needsSteps())) {
      dispatch(continueInSteps(request));
    }
  };

/**
 * Nothing could be booked with a loan: the checkout comes back, and the next press uses the loan. If the fare has gone,
 * the loan can't be used.
 */
const keepUnusedLoan =
  (why?: WhyUseless): FlightThunk =>
  (dispatch, getState) => {
    const { purchase } = presentPurchase(getState);
    if (!purchase) return;
    const isFareGone = why === 'ApprovedInVain';
    dispatch(endPurchase(purchase, isFareGone));
    dispatch(isFareGone ? tellOfUselessApproval(purchase, why) : keepApproval(purchase, why));
  };

const whyUseless = (reply: PaymentAnswer | null | undefined): WhyUseless | undefined =>
  sessionHasEnded(reply) ? 'ApprovedAfterSession' : undefined;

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

/** Only the outcome of a booking leads away from its wait. */
const mayMove = (page: CheckoutPage) => page !== 'bookingmidscreen' && !isAtWait();

/** Flights that can't be shown can't be bought. What was sent to be booked goes on without them. */
const areFlightsTold = ({ ContractDetail, VerificationStatus }: PaymentResponse, page: CheckoutPage) =>
  Boolean(ContractDetail) ||
  !isVerified(VerificationStatus) ||
  page === 'ccdpayment' ||
  page === 'bookingmidscreen';

/**
 * A traveller whose card was declined has flights that wait for another one. If their fare can't be loaded, the page
 * shows what was sent, or a notice leads back to it.
 */
const keepCardPage =
  ({ contractLocatorKey, xmlid }: PaymentRequest): FlightThunk =>
  (dispatch, getState) => {
    if (dispatch(showAsSent(contractName(contractLocatorKey, xmlid)))) return;
    const { search } = airHistory.location;
    const { bookingnumber: number } = currentQuery();
    redirectToListing(selectListing(getState()).search);
    if (!number) return tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    const query = search.replace(/^\?/, '');
    dispatch(service('wantCard')({ site: presentPortal(), number, query, isHere: notePerson() }));
  };

/** The service does not tell what is needed of the fare. */
const leaveFare =
  (reply: PaymentAnswer | null | undefined, request: PaymentRequest, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    if (dispatch(isLoanGranted(request)) && selectPayment(getState()).isPaymentData)
      dispatch(keepUnusedLoan(whyUseless(reply)));
    else if (page === 'ccdpayment') dispatch(keepCardPage(request));
    // After the end of a session the sign-in leads back to the fare.
    else if (mayMove(page) && !sessionHasEnded(reply)) {
      redirectToListing(selectListing(getState()).search, String(request.preflightsoldout) === 'true');
      tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    }
  };

/** Of all steps the first one tells that a fare is sold out, and leads on from there. */
const leadAway =
  (status: string, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    dispatch(handleVerificationStatus(status));
    const payment = selectPayment(getState());
    if (payment.verificationStatus === 'SOLDOUT') redirectFirstStep(false, page, payment, status);
  };

/** Acts on what became of the fare, once it is in the store. */
const followStatus =
  (
    answer: PaymentResponse,
    request: PaymentRequest,
    page: CheckoutPage,
    isLent: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const status = answer.VerificationStatus;
    void dispatch(getSeniorPaxTollFreeNumber());
    const isBooked = ['INPROGRESS', 'SUCCESS'].includes(answer.flightBookingStatus);
    if (isBooked && mayMove(page)) dispatch(openWait(request.xmlid, request.contractLocatorKey));
    // The same flights may be being booked under another contract, which was sent before a session ended.
    else if (isVerified(status) && page !== 'ccdpayment' && !isLent && mayMove(page))
      void dispatch(isFreeToBook());
    if (isVerified(status)) await dispatch(followVerified(answer, request, page));
    else if (status === 'INPROGRESS')
      void dispatch(fetchPayment(request, request.pageType, { checksHotel: false, isNoted: true }));
    else {
      if (isLent) dispatch(keepUnusedLoan('ApprovedInVain'));
      if (mayMove(page)) dispatch(leadAway(status, page));
    }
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
  async (dispatch) => {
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
    const isLent = dispatch(isLoanGranted(request));
    if (await dispatch(updatePaymentApiResponse(answer, request, isWanted)))
      await dispatch(followStatus(answer, request, page, isLent));
    else if (isLent) dispatch(keepUnusedLoan());
  };

/** Loads the payment data of a fare. What can't be read leads back to the results: nobody waits for it for ever. */
export const fetchPayment =
  (asked: PaymentRequest, page: CheckoutPage, options: LoadOptions = {}): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { isFirst = false } = options;
    const { signal, isLatest } = loads.start();
    const isWanted = notePlace(isLatest);
    const request: PaymentRequest = { ...asked, ...(await readVisitFields(isFirst)) };
    dispatch(tellBookError(null));
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });

    const isSamePerson = noteQuestion(() => [countDepartures()]);
    const reply = await fetchPaymentCall(request, signal);
    if (!isWanted()) {
      // The traveller has left the page while a loan was to pay for the booking: nothing was booked.
      if (dispatch(isLoanGranted(request))) dispatch(keepUnusedLoan(whyUseless(reply)));
      return;
    }
    // Somebody has signed in or out since: the answer may hold the cards of the former member.
    if (!isSamePerson()) return dispatch(fetchPayment(asked, page, options));
    try {
      const answer = await readPayment(reply);
      // These flights are booked, and only their card is missing: the service may call them sold out all the same.
      if (answer && page === 'ccdpayment' && answer.VerificationStatus !== 'INPROGRESS')
        answer.VerificationStatus = 'SUCCESS';
      if (answer && areFlightsTold(answer, page))
        await dispatch(showFare(answer, request, page, options, isWanted));
      else dispatch(leaveFare(reply, request, page));
    } catch (error) {
      logFailure('The fare was not shown', error);
      if (isWanted()) dispatch(leaveFare(reply, request, page));
    }
  };
