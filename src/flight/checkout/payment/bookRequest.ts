import { analyticsEvents } from '../../analytics/flightEvents';
import { setPaymentMethodGA } from '../../analytics/ga4';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { getRangeInHundred } from '../../config/helpers/userSegments';
import type { FlightState, FlightThunk } from '../../store';
import { selectForter } from '../../store/fraud';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import {
  selectPayment,
  selectPaymentMethods,
  selectPriceDetails,
  selectTravelerData,
} from '../../store/payment/paymentSelectors';
import type { BillingInfo, CardInfo, PaymentMethod, ServiceRecord } from '../../store/payment/records';
import { selectCurrency } from '../../store/session';
import { selectUserActivity } from '../../store/userActivity';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { billingToSend } from '../billing';
import { currentQuery, isFlagOn } from '../checkoutRoutes';
import { setLoadingClassLoader } from '../paymentActions';
import { selectDue, selectLedger } from '../price/ledger';
import { toAmount } from '../price/money';
import { readPurchases } from '../price/purchases';

export type MethodCode = Exclude<PaymentMethod, 'cardpay'> | 'NewCard';

export type PaymentDetails = {
  billingInfo: BillingInfo | null;
  cardInfo: CardInfo | null;
  secondCardInfo: CardInfo | null;
  cardID: number;
  synchronyCardInfo: null;
  isSaveCard: boolean;
  financeServiceCardId: number;
  paypalInfo?: ServiceRecord;
  venmoInfo?: ServiceRecord;
  payBrightInfo?: { orderNo?: string; ammount?: string };
};

export function createBookRequestTemplate(
  isRecommend: boolean,
  contractId: number | string | null,
  contractLocatorKey: string | null,
) {
  const paymentDetails: PaymentDetails = {
    billingInfo: null,
    cardInfo: null,
    secondCardInfo: null,
    cardID: 0,
    synchronyCardInfo: null,
    isSaveCard: false,
    financeServiceCardId: 0,
  };
  return {
    isRecommend,
    contractLocatorKey,
    xmlid: Number.parseInt(String(contractId), 10),
    isMobileConsent: false,
    paymentMethod: '' as MethodCode | '',
    isPriceChange: false,
    pageComponent: 'r-mWeb',
    btnRefToken: globalThis.bttnio?.('getReferrerToken') || '',
    applePayPaymentNetwork: '',
    applePayTokenId: '',
    applePayBuyerId: '',
    googlePayTokenId: '',
    accertifySessionId: '',
    siftSessionId: '',
    riskFieldSessionId: '',
    forterTokenId: '',
    anuraKey: 0,
    selectedAncillaryList: [] as unknown[],
    selectedAncillaryItems: [] as string[],
    cfarPrice: '' as unknown,
    oldSelectedPrice: 0,
    refundOrderId: -1 as unknown,
    conversationKey: '',
    crossSellItemKey: '',
    RoomRateID: '',
    paymentDetails,
    purposeOfTravel: '',
  };
}

const applicationSettings = () => globalThis.torvikSetting.ApplicationSettings;

/**
 * Reads everything in a booking request that the traveller was shown, from the store and the session. Payment and fraud
 * checks are added elsewhere.
 */
export async function readCheckout(state: FlightState) {
  const { isZTRPlusSubscribed, isZTRPlusPurchased } = selectUserActivity(state);
  const { travelerList, cubaDestinationDetail } = selectTravelerData(state);
  const { isMobileConsent, isUmnrBooking } = selectPaymentMethods(state);
  const { couponlocatorKey, promoCode } = selectPriceDetails(state).flightPrice;
  const [purchases, purpose, ChatIconClicked, tab] = await Promise.all([
    readPurchases(state),
    getDataFromSessionStorage<string>('savepurposeoftravel'),
    getDataFromSessionStorage('ChatIconClicked'),
    getDataFromSessionStorage<string>('stab'),
  ]);
  return {
    ...purchases,
    purposeOfTravel: purpose ?? '',
    isMobileConsent,
    isPurchaseSubscription: isZTRPlusSubscribed && !isZTRPlusPurchased,
    isSubscribedUser: isZTRPlusPurchased,
    oldSelectedPrice: toAmount(selectDue(state)),
    currencyRatio: selectCurrency(state)?.ratio || 1,
    RecommendedContractIndex: selectPayment(state).RecommendedContractIndex,
    ChatIconClicked,
    SelectedTab: tab ?? '',
    IsDealAlert: travelerList?.[0]?.IsDealAlert,
    isChargeInLocalCurrency: state.airPayment.chargeInLocalCurrency === true,
    CouponLocatorKey: couponlocatorKey,
    CouponCode: promoCode,
    // Always false: the app has no page of its own for booking a similar fare.
    IsRecommendedSimilarContract: false,
    ...(applicationSettings().savePaxFallBack
      ? { isUmnrBooking, cubaDestinationDetail, passengerDetails: travelerList }
      : undefined),
  };
}
export type CheckoutFields = Awaited<ReturnType<typeof readCheckout>>;

/** The query's keys are in lower case. */
function readTestSwitches() {
  const query = currentQuery();
  const isForced = (name: string) =>
    isFlagOn(query[name.toLowerCase()]) || Boolean(globalThis.DEBUG_OPTIONS?.[name]);
  return {
    forcePostSoldOut: isForced('postsoldout'),
    forcePostPriceChange: isForced('postpricechange'),
    forcePostCcd: isForced('forcePostCcd'),
    forceFakeBooking: isForced('isfakebooking'),
    isTestPixel: isForced('isTestPixel'),
  };
}

function soldOutContract(state: FlightState) {
  const contract = state.airListing.recommendedlisting.soldoutContract;
  return { contractLocatorKey: contract?.ContractLocatorKey, xmlid: contract?.XmlId };
}

async function GetBookingRequest(state: FlightState, isRecommend: boolean) {
  const { cid, locatorkey } = selectPayment(state);
  const { enableBeaconScript, EnableNewScreenCapture } = applicationSettings();
  const template = createBookRequestTemplate(isRecommend, cid, locatorkey);
  const forterTokenId =
    selectForter(state).token || (await getDataFromSessionStorage<string>('fortertoken')) || '';
  return {
    ...template,
    ...(isRecommend ? { soldoutContractData: soldOutContract(state) } : undefined),
    accertifySessionId: globalThis.ACCERTIFY_TID ?? '',
    forterTokenId,
    riskFieldSessionId: (enableBeaconScript && globalThis.RiskifiedCardOrderId) || '',
    enableNewScreenCapture: EnableNewScreenCapture,
  };
}

function reportStart(state: FlightState, method: MethodCode): void {
  const { flight } = selectLedger(state);
  if (selectPaymentMethods(state).isPayBrigthSelected) {
    addAttribute('paybright_selected_Booked_withOther', method !== 'paybright');
  }
  addAttribute('BookingAmount', getRangeInHundred(flight));
  addAttribute('bookingtotalprice', flight);
  logEvent({ ...analyticsEvents.paymentMethodEvent, Label: method });
  logGA4Event('payment', 'book_start', method);
  setPaymentMethodGA(method);
}

type BookingOptions = {
  isRecommend?: boolean;
  method: MethodCode;
  billingInfo: BillingInfo | null;
  isRebook?: boolean;
};

/** Shows the booking loader and fills the request with what the traveller was shown. */
export const PrepareBookingRequest =
  (
    { isRecommend = false, method, billingInfo, isRebook = false }: BookingOptions,
    checkout: CheckoutFields,
  ): FlightThunk<Promise<BookRequest>> =>
  async (dispatch, getState) => {
    const { country, city, state: region } = billingInfo ?? {};
    addAttribute('bookingInfo', { country, city, state: region });
    logEvent({ Category: 'air_payment', Action: 'preparebookingrequest', Label: 'process' });
    dispatch(updateUserTouchTime());
    dispatch(setLoadingClassLoader(true));

    const state = getState();
    const request = await GetBookingRequest(state, isRecommend);
    const isSaveCard = selectPaymentMethods(state).isCardSaveForFuture;
    dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
    reportStart(state, method);
    return {
      ...request,
      ...checkout,
      ...readTestSwitches(),
      paymentMethod: method,
      isRebook: isRebook === true,
      paymentDetails: { ...request.paymentDetails, isSaveCard, billingInfo: billingToSend(billingInfo) },
    };
  };

/** Fields that only some payment methods send are optional. */
export type BookRequest = Awaited<ReturnType<typeof GetBookingRequest>> &
  CheckoutFields &
  ReturnType<typeof readTestSwitches> & {
    isRebook: boolean;
    IsPayBrightSelected?: boolean;
    affirmCheckoutToken?: string;
    pazePayTokenId?: string;
    pazePayPaymentNetwork?: string;
  };
