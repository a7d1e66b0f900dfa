import { askVariation } from '../../../common/askExperiment';
import { latestOnly } from '../../../common/latestOnly';
import { logFailure } from '../../../common/safeLog';
import { callNoteAPI } from '../../analytics/abandonment';
import { logAnalyticsEventObj } from '../../analytics/classic';
import { analyticsEvents } from '../../analytics/flightEvents';
import { gaTrackStep } from '../../analytics/ga4';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { callRecentSearchPaymnetApi } from '../../analytics/recentSearchNotes';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { paymentApi } from '../../config/apiClients';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import type { FlightState, FlightThunk } from '../../store';
import { initialState as noWait } from '../../store/bookingMidScreen';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { UPDATE_FLIGHT_SEARCH_DETAILS } from '../../store/searchForm/actionTypes';
import type { Criteria } from '../../store/types';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { eventNames } from '../../webcommon/eventNames';
import { getFsdFromSearchCriteria } from '../../webcommon/flightSearch';
import { getSearchKey } from '../../webcommon/searchKey';
import { getProfileCards } from '../billing';
import { contractName } from '../bookingLife';
import { isAtWait, isInCheckout, openPage } from '../checkoutRoutes';
import { getHotelAddonAvailabilty } from '../hotel/hotelChoice';
import type { CheckoutPage } from '../pageType';
import { isMonthlyPromoApplicableForContract } from '../price/promotionalCode';
import { getSeniorPaxTollFreeNumber } from '../travellers/supportNumber';
import { isPellmoraAvailable } from './additionalInfo';
import { updatePaymentApiResponse } from './applyPayment';
import { getFlightBookingStatus, openWait } from './bookingCheck';
import { isPayBrightSelected } from './methods';
import { resetPayment, setLoadingClassLoader, updatePaymentAffirmPageType } from './paymentActions';
import type { PaymentResponse } from './paymentAnswer';
import {
  createPaymentRequest,
  isLoanGranted,
  type PaymentRequest,
  readPageQuery,
  readVisitFields,
} from './paymentRequest';
import { restorePurchase } from './purchaseNote';
import { isVerified, redirectFirstStep } from './steps';
import { IsEligibleForCrosssell, priceRange, trackingEvent, updateUserDetails } from './visitor';

type PaymentAnswer = { Data?: PaymentResponse | null; RedirectURL?: string };

/** Only the newest load counts: it ends the one before. */
const loads = latestOnly();

async function fetchPaymentCall(
  request: PaymentRequest,
  signal: AbortSignal,
  isRetry = false,
): Promise<PaymentAnswer | null | undefined> {
  try {
    const client = await paymentApi();
    const options = { timeout: 59_000, checkAppVer: true, signal };
    return (await client.post<PaymentAnswer | null>('/getpayment', request, options)).data;
  } catch (error) {
    if (signal.aborted) return undefined;
    if (!isRetry) return fetchPaymentCall(request, signal, true);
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
        return;
      case 'CONTRACTNOTFOUND':
        redirectToListing(selectListing(getState()).search);
        return;
      default:
        redirectToListing(selectPayment(getState()).search);
    }
  };

const HOTEL_DELAY_MS = 100;

/** Offers a hotel beside the flight, once the page has drawn. */
const checkHotel =
  (answer: PaymentResponse): FlightThunk =>
  (dispatch) => {
    setTimeout(async () => {
      dispatch({ type: T.UPDATE_HOTEL_ADDON, payload: { IsAddon: false, SearchKey: '' } });
      const eligibility = await IsEligibleForCrosssell(answer);
      if (eligibility && eligibility.data === true)
        void dispatch(getHotelAddonAvailabilty(answer, 'CrossSellInPath'));
    }, HOTEL_DELAY_MS);
  };

const askLenderPage = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const variation = await askVariation('affirm_price_details_page_type', 'control');
  if (variation && variation !== 'control') dispatch(updatePaymentAffirmPageType(variation));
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
    if (!isWanted || !Criteria) return;
    const form = getFsdFromSearchCriteria(Criteria as Criteria);
    const travelers = { ...form.travelers, child: form.travelers.childAge.length };
    dispatch({ type: UPDATE_FLIGHT_SEARCH_DETAILS, flightSearchDetails: { ...form, travelers } });
    await saveInSessionStorage('show_update_travelers', 'v1');
  };

/**
 * The page of a recommended fare can ask for nothing more, and it charges the card of the fare that sold out. After a
 * restart of the app nobody knows that one any more.
 */
const needsSteps = ({ PaxData, Engine }: PaymentResponse, state: FlightState): boolean =>
  PaxData.isPassportRequired ||
  String(Engine) === '19' ||
  !state.airListing.recommendedlisting.soldoutContract;

/** A recommended fare that its own page cannot book goes through the ordinary steps. */
const continueInSteps =
  (request: PaymentRequest): FlightThunk =>
  (dispatch) => {
    const pageType = getPortalAndDevice().isDesktop ? 'payment' : 'review';
    const { contractLocatorKey, xmlid, cntIndex } = request;
    dispatch(resetPayment());
    void dispatch(fetchPayment({ ...request, pageType }, pageType, true));
    const search = `locatorkey=${contractLocatorKey}&cid=${xmlid}&cntIndex=${cntIndex}`;
    airHistory.replace({ pathname: `/air/${pageType}`, search });
  };

const followVerified =
  (answer: PaymentResponse, request: PaymentRequest, page: CheckoutPage): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void saveInSessionStorage('paymentpageloaded', true);
    void dispatch(callRecentSearchPaymnetApi(null, true));
    const isRecommended = page === 'recommendedpayment';
    if (!isRecommended) void dispatch(isPellmoraAvailable(answer.AdditionalProducts));
    await dispatch(fillSearchForm(answer)).catch((error) =>
      logFailure('The search form was not filled', error),
    );
    if (!isRecommended) {
      dispatch(isMonthlyPromoApplicableForContract()).catch((error) =>
        logFailure('The promoted code was not checked', error),
      );
    } else if (needsSteps(answer, getState())) {
      dispatch(continueInSteps(request));
    }
  };

const choosePaymentOption =
  ({ ProfileCardsList, PriceDetails, OmbrixTestList }: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (!OmbrixTestList?.showPaymentSdk) {
      const hasCards =
        !airHistory.location.pathname.includes('air/ccdpayment') &&
        getProfileCards(ProfileCardsList, PriceDetails.CardFeeList);
      await saveInSessionStorage('selectedPaymentOption', hasCards ? 'savecard' : 'cardpay');
    }
    dispatch(isPayBrightSelected(false));
  };

const reportVerification = (answer: PaymentResponse): void => {
  const { VerificationStatus, PriceDetails } = answer;
  addAttribute('selected_contract_price_range', priceRange(PriceDetails.flightCost));
  logEvent({
    ...analyticsEvents.verificationMessageEvent,
    Action: 'verification_message',
    Label: VerificationStatus,
  });
  logGA4Event('payment', 'verification_status', VerificationStatus);
};

/** Starts what an answer with a fare brings along beside the checkout itself. */
const followFare =
  (answer: PaymentResponse, isHotelChecked: boolean, isNoted: boolean): FlightThunk =>
  (dispatch) => {
    if (!answer.Criteria || !answer.ContractDetail) return;
    trackingEvent(answer);
    const isCardChange = airHistory.location.pathname.includes('air/ccdpayment');
    if (isHotelChecked && !isCardChange) dispatch(checkHotel(answer));
    if (isNoted) void dispatch(callNoteAPI('air/review', undefined, undefined, undefined, answer.Criteria));
    if (answer.PaymentMethodSettings?.AffirmSettings?.IsEnabled) void dispatch(askLenderPage());
  };

/** A loan was granted, and nothing could be booked with it: the traveller keeps his checkout and is told. */
const keepCheckout = (): FlightThunk => (dispatch) => {
  dispatch(restorePurchase());
  dispatch(setLoadingClassLoader(false));
  dispatch({ type: T.UPDATE_PAYBRIGHT_ERROR, payload: true });
};

/** Loads the payment data of a fare, puts it into the store and acts on what became of the fare. */
export const fetchPayment =
  (
    asked: PaymentRequest,
    page: CheckoutPage,
    isLoadedFirstTime = false,
    isHotelChecked = true,
    isNoted = false,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { signal, isLatest } = loads.start();
    const origin = airHistory.location.pathname;
    const isSoldOutForced = String(asked.preflightsoldout) === 'true';
    const request: PaymentRequest = { ...asked, ...(await readVisitFields(isLoadedFirstTime)) };
    globalThis.BookResponseError = null;
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });

    const reply = await fetchPaymentCall(request, signal);
    /** Whoever has gone back to the results, or on to another fare, stays there. */
    const isWanted = () => {
      const { pathname } = airHistory.location;
      const isListing = /^\/air\/(listing|recommendedlisting(all)?)$/.test(pathname);
      return isLatest() && !isListing && (isInCheckout() || pathname === origin);
    };
    if (!isWanted()) return;
    // Only the outcome of a booking leads away from its wait.
    const mayMove = () => page !== 'bookingmidscreen' && !isAtWait();
    if (!reply?.Data) {
      if (isLoanGranted(request) && selectPayment(getState()).isPaymentData) dispatch(keepCheckout());
      else if (mayMove()) redirectToListing(selectListing(getState()).search, isSoldOutForced);
      return;
    }
    globalThis.paymentSdk = { addAttribute, logEvent };
    const { RedirectURL = '' } = reply;
    const answer: PaymentResponse = {
      ...reply.Data,
      search: RedirectURL.replace('/?', ''),
      searchKey: getSearchKey(RedirectURL),
      isRedeemSubscribed: Boolean(await getDataFromSessionStorage('IsIRApplied')),
    };
    const status = answer.VerificationStatus;
    dispatch({ type: T.SET_MONTHLY_PROMO_APPLICABLE, payload: false });
    dispatch(followFare(answer, isHotelChecked, isNoted));
    const { contractLocatorKey, xmlid, cntIndex } = request;
    if (status !== 'INPROGRESS') void dispatch(updateUserDetails());
    else if (mayMove()) {
      redirectFirstStep(false, page, { locatorkey: contractLocatorKey, cid: xmlid, cntIndex }, status);
    }
    if (isLoadedFirstTime && !airHistory.location.search.includes('&x_')) {
      await dispatch(choosePaymentOption(answer));
    }
    if (!(await dispatch(updatePaymentApiResponse(answer, request, isWanted)))) return;

    void dispatch(getSeniorPaxTollFreeNumber());
    const isBooked = ['INPROGRESS', 'SUCCESS'].includes(answer.flightBookingStatus);
    if (isBooked && mayMove()) openWait(xmlid, contractLocatorKey);
    if (isVerified(status)) await dispatch(followVerified(answer, request, page));
    else if (status === 'INPROGRESS')
      void dispatch(fetchPayment(request, request.pageType, false, false, true));
    else if (mayMove()) dispatch(handleVerificationStatus(status));
    if (status !== 'INPROGRESS') reportVerification(answer);
    loadOnAffirmReady();
  };

/** Nothing of an earlier booking may decide on this one: its declined card, its protection, its changed price. */
const startAfresh = (): FlightThunk => (dispatch) => {
  const declined = { BookingNumber: 0, BookingGUID: null, IsCcd: false };
  dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload: declined });
  dispatch({ type: T.UPDATE_INSURANCE_SELECTION, payload: noWait });
  dispatch({ type: T.UPDATE_CHANGE_PRICE_DATA, payload: noWait });
};

const forgetAddOns = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.UPDATE_OPTIONALSERVICES, payload: null });
  for (const key of ['OptionalServices', 'PellmoraData', 'UPDATE_POINT_CONSUMED', 'IR']) {
    void saveInSessionStorage(key, null);
  }
};

/**
 * Every checkout page calls it once when it opens. The payment data of a fare is loaded once; later pages of the same
 * fare only ask whether it is being booked. `force` loads it all the same.
 */
export const initPayment =
  (query: string, page: CheckoutPage, force = false, brandOrder?: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const request = await createPaymentRequest(getState(), readPageQuery(query), page, brandOrder);
    const { contractLocatorKey, xmlid } = request;
    if (!contractLocatorKey || xmlid < 0) {
      if (page !== 'bookingmidscreen') redirectToListing(selectListing(getState()).search);
      return;
    }
    const { isFromListing, locatorkey, cid } = selectPayment(getState());
    const isOutcome = page === 'ccdpayment' || page === 'bookingmidscreen';
    const load = (isFirst: boolean) => {
      if (isFirst && !isOutcome) dispatch(startAfresh());
      void dispatch(fetchPayment(request, page, isFirst));
    };
    if (isFromListing || page === 'ccdpayment') {
      if (page !== 'recommendedpayment' && page !== 'ccdpayment') dispatch(forgetAddOns());
      load(true);
    } else if (force) load(false);
    else if (contractName(locatorkey, cid) === contractName(contractLocatorKey, xmlid)) {
      void dispatch(getFlightBookingStatus(page));
    } else {
      dispatch(resetPayment());
      load(true);
      void saveInSessionStorage('bm', false);
    }
    gaTrackStep(page);
  };
