import pick from 'lodash/pick';
import { askExperiment } from '../../../../common/askExperiment';
import { getKeyValQueryString } from '../../../../common/queryString';
import { logFailure } from '../../../../common/safeLog';
import { toInteger } from '../../../../common/wholeNumber';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent, quietly } from '../../../analytics/logEvent';
import {
  getDataFromSessionStorage,
  saveInLocalStorage,
  saveInSessionStorage,
} from '../../../config/airStorage';
import { listOfFlights } from '../../../config/helpers/itinerary';
import { saveRecentlyViewedContract } from '../../../config/helpers/viewedContracts';
import type { FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { selectContracts } from '../../../store/listing/listingSelectors';
import { type AirPayment, initialState } from '../../../store/payment';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import type { PaymentMethod } from '../../../store/payment/records';
import type { PointConsumption } from '../../../store/redemptionPoints';
import type { Contract } from '../../../store/types';
import { updateLmsPhoneNumber, updateUserEmail } from '../../../store/userActivityActions';
import { getDefaultBillingDetails } from '../../billing';
import { contractName, presentContract } from '../../contractNames';
import { updateOSOnRecommended } from '../../extras/newOffers';
import { savePaymentDeeplink } from '../../paymentDeeplink';
import { pointKeys } from '../../price/choiceKeys';
import {
  updateBaggagePrice,
  updateCarPrice,
  updateHotelPrice,
  updateSeatPriceFromChoices,
} from '../../price/lines';
import { manageIRAdditionalServiceOnRecommended } from '../../price/points/payableWithPoints';
import { priceState } from '../../price/priceState';
import { readPrice, updatePriceDetails } from '../../price/serverPrice';
import { isBrandOffered, setUpsellPopup } from '../../review/upgrades/upgradeRules';
import { isVerified } from '../../steps';
import { getPaxDataFromStorage } from '../../travellers/rememberedPassengers';
import { updateUserConsent } from '../methodActions';
import { keptFields, type PaymentResponse } from '../paymentAnswer';
import type { PaymentRequest } from '../paymentRequest';
import { chosenMethod, getProfileCards } from '../preselectedMethod';
import { asSent, recallCheckout } from '../sentPurchases';
import { isFromMetaSearch } from './additionalInfo';
import { isLoanGranted } from './grantedLoan';
import { leaveOutStrangers } from './leaveOutStrangers';
import { handleSuccessResponse, initiateFlightSearch } from './verifiedLoads';

async function askRedesign({ VerificationStatus, OmbrixTestList }: PaymentResponse): Promise<string> {
  const bundle = OmbrixTestList?.fullServiceTicket;
  if (VerificationStatus !== 'SUCCESS' || bundle === 'v1' || bundle === 'v2' || isFromMetaSearch()) {
    return 'control';
  }
  return askExperiment('flight_redesign', 'control');
}

const REDESIGN_QUEUE = [1, 4, 6];

/** Of a running search the query of its results names the number. */
const searchIdOf = ({ search }: PaymentResponse): number | null =>
  toInteger(getKeyValQueryString(search).sid) || null;

type PaymentRecord = AirPayment['payment'];

/** The fare itself, with what the page tests of this visit decide on it. */
const paymentRecord = (
  answer: PaymentResponse,
  request: PaymentRequest,
  tests: Pick<PaymentRecord, 'loadSeatmapSDK' | 'loadBaggageSDK' | 'flightRedesignVar'>,
): PaymentRecord => ({
  ...initialState.payment,
  ...pick(answer, keptFields),
  sid: request.sid ?? searchIdOf(answer),
  cid: request.xmlid,
  locatorkey: request.contractLocatorKey,
  cntIndex: request.cntIndex,
  brandOrder: answer.BrandOrder,
  search: answer.search,
  searchKey: answer.searchKey,
  deeplink: answer.deeplink ?? '',
  isPaymentData: true,
  isFromListing: false,
  verificationStatus: answer.VerificationStatus,
  flightBookingStatus: answer.flightBookingStatus,
  criteria: answer.Criteria ?? null,
  changePriceDetail: answer.ChangePrice ?? null,
  isPriceChanged: answer.IsPriceChanged,
  airlines: answer.Airlines ?? null,
  isKayakAffiliate: answer.IsKayakAffiliate ?? false,
  isHideFreeCancellation: answer.IsHideFreeCancellation ?? false,
  socialNudgePrice: answer.SocialNudgePrice ?? 0,
  IsNearbyAndSameCountry: answer.IsNearbyAndSameCountry ?? false,
  ombrixTestList: answer.OmbrixTestList ?? null,
  engine: answer.Engine,
  firstTripLastArrivalTime: answer.FirstTripLastArrivalTime,
  brandName: answer.ContractDetail?.trips[0]?.ListOfFlight[0]?.CurrentBrandName ?? null,
  isDunvellMembershipApplied: answer.IsDunvellMemberValidated ?? false,
  dunvellMembershipPurchasedInfo: { isDunvellMembershipPurchased: answer.IsDunvellMemberSubscribed },
  ...tests,
  flightRedesignQueue: tests.flightRedesignVar === 'control' ? [] : REDESIGN_QUEUE,
});

/** The whole checkout as an answer makes it: what was there before is gone. */
export async function updatePayment(answer: PaymentResponse, request: PaymentRequest, isBooking = false) {
  const { PaxData, PriceDetails, ContractDetail: contract, Airlines: airlines } = answer;
  const cards = getProfileCards(answer.ProfileCardsList, PriceDetails.CardFeeList);
  const country = answer.DefaultCountryCode ?? initialState.payment.DefaultCountryCode;
  const [method, seatKit, bagKit, flightRedesignVar, travelerList, billingInfo] = await Promise.all([
    getDataFromSessionStorage<PaymentMethod>('selectedPaymentOption'),
    askExperiment('load_seatmap_sdk_on_payment', 'control'),
    askExperiment('load_baggage_sdk_on_payment', 'control'),
    askRedesign(answer),
    getPaxDataFromStorage(
      PaxData.travelers,
      airlines,
      answer.IsFareAlertCheckByDefault,
      PaxData.isTravelerValidated,
    ),
    getDefaultBillingDetails(answer.billingInfo, country),
  ]);
  const flightPrice = readPrice(PriceDetails);
  const payload: AirPayment = {
    ...initialState,
    payment: paymentRecord(answer, request, {
      loadSeatmapSDK: seatKit === 'true',
      loadBaggageSDK: bagKit === 'true',
      flightRedesignVar,
    }),
    priceDetails: {
      ...initialState.priceDetails,
      flightPrice,
      totalPrice: flightPrice.totalPrice,
      totalPriceWithDisount: flightPrice.totalPriceWithDisount,
    },
    upsellDetails: {
      ...initialState.upsellDetails,
      exitIntentContract: answer.ExitIntentContract ?? null,
      contractDetail: contract ?? null,
      listOfFlights: listOfFlights(contract?.trips) ?? null,
      isUAAAUpgrade: answer.IsUAAAUpgrade ?? false,
      upsellInfo: answer.DynamicUpsellInfo ?? null,
      isFareUpgraded: answer.IsUpgradedToUpperClass ?? false,
      showUpsellPopup: setUpsellPopup(request, answer),
    },
    travelerData: {
      ...initialState.travelerData,
      ...pick(PaxData, [
        'isTravelerValidated',
        'isPassportRequired',
        'isPassportCountryMandatory',
        'cubaDestinationDetail',
        'paxDates',
        'savedTravelerList',
      ]),
      travelerList,
      isTitleMandatory: PaxData.isTitleRequired,
      isCubaDestinationAllowed: PaxData.isCubaRequired,
    },
    paymentMethods: {
      ...initialState.paymentMethods,
      paymentMethodSettings: answer.PaymentMethodSettings,
      profileCreditCardList: cards,
      selectedPaymentMethod: chosenMethod(method, cards),
      billingInfo,
    },
    pellmoraData: answer.AdditionalProducts?.[0] ?? null,
    // The loan that was granted is about to be booked: a press would ask for a second one.
    addLoadingClass: isBooking,
  };
  return { type: T.UPDATE_PAYMENT, payload };
}

export const sendEventfetchPayment = ({ xmlid, contractLocatorKey }: PaymentRequest): void =>
  quietly(() => {
    addAttribute('xmlid', xmlid);
    addAttribute('locatorKey', contractLocatorKey);
    logEvent(analyticsEvents.fetchPaymentEvent);
  });

const ADD_ON_PREFIX = 'AirAncillary_';

/** The add-ons that points have paid for. */
async function addOnsPaidByPoints(): Promise<string[]> {
  const consumed = await getDataFromSessionStorage<PointConsumption>(pointKeys.wallet);
  return (consumed?.ClientRedeemPoints ?? [])
    .filter(({ ProductType, Points }) => ProductType !== 'Air' && Number(Points) > 0)
    .map(({ ProductType }) => ProductType.replace(ADD_ON_PREFIX, ''));
}

/** Keeps the way back to the fare, and what is known of it outside the checkout. */
const noteFare =
  (answer: PaymentResponse, contract: Contract): FlightThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const deeplink = savePaymentDeeplink(answer.Criteria, contract);
    if (deeplink) void saveInLocalStorage('payment_deeplink', deeplink);
    void saveRecentlyViewedContract(`${contract.XmlId}${contract.ContractLocatorKey}`);
    const most = contract.PriceDetails?.MaxAllowedRedeemAmount;
    dispatch({ type: L.UPDATE_MAX_ALLOWED_AMOUNT, payload: most });
    return deeplink;
  };

const isSearchWanted = (request: PaymentRequest): boolean =>
  Boolean(globalThis.torvikSetting.ApplicationSettings.EnableSearchFromPayment) &&
  isFromMetaSearch() &&
  !request.isFromListing;

/** A visitor whom another site has sent straight to a fare finds results behind it. */
const searchBehind =
  (answer: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    void askExperiment('deeplink_xmlmeta', 'control').then((variation) => {
      if (variation === 'control') return;
      globalThis.xmlMetaContractVariation = variation;
      void saveInSessionStorage('xmlMetaContractVariation', variation);
    });
    await dispatch(initiateFlightSearch(answer));
  };

/** Notes the fare. One that takes the place of a lost fare gets the add-ons that points have paid for. */
const noteAnswer =
  (given: PaymentResponse, { pageType }: PaymentRequest): FlightThunk<Promise<PaymentResponse>> =>
  async (dispatch) => {
    const answer = { ...given };
    if (answer.Criteria && answer.ContractDetail) {
      answer.deeplink = await dispatch(noteFare(answer, answer.ContractDetail));
    }
    const paidAddOns = pageType === 'recommendedpayment' ? await addOnsPaidByPoints() : [];
    if (paidAddOns.length) {
      await dispatch(manageIRAdditionalServiceOnRecommended(paidAddOns));
      answer.IRAncillaries = paidAddOns;
    }
    return answer;
  };

/** Another card pays what was sent, and not what the fare would cost today. */
const keepSentPrice =
  (checkout: AirPayment, request: PaymentRequest): FlightThunk<Promise<AirPayment>> =>
  async (dispatch) => {
    if (request.pageType !== 'ccdpayment') return checkout;
    const sent = await dispatch(recallCheckout(contractName(request.contractLocatorKey, request.xmlid)));
    return sent ? { ...checkout, ...asSent(sent) } : checkout;
  };

const showCheckout =
  (checkout: AirPayment, showUpsellPopup: boolean): FlightThunk =>
  (dispatch, getState) => {
    const upsellDetails = { ...checkout.upsellDetails, showUpsellPopup };
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...checkout, upsellDetails } });
    const pricing = priceState(getState);
    // What was sent has its price, whatever a code makes of the fare now.
    const isOld = !checkout.sent && pricing.changed.has(presentContract(getState()));
    pricing.priceDoubt = isOld ? 'unknown' : null;
    pricing.fareLoads++;
    // What was chosen beside this fare earlier is still booked, also where it is no longer offered.
    void dispatch(updateSeatPriceFromChoices());
    void dispatch(updateBaggagePrice());
    void dispatch(updateCarPrice());
    void dispatch(updateHotelPrice());
  };

/** From here on a press sends another card for this booking, and books nothing. */
export const noteDeclinedCard =
  ({ BookingGuid, BookingNumber, IsMobileConsent }: Partial<PaymentResponse>): FlightThunk =>
  (dispatch) => {
    if (!BookingGuid || !BookingNumber) return;
    const payload = { BookingNumber, BookingGUID: BookingGuid, IsCcd: true };
    dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload });
    if (IsMobileConsent) dispatch(updateUserConsent());
  };

const priceVerifiedFare =
  (answer: PaymentResponse, request: PaymentRequest, isUpsellShown: boolean): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (answer.IRAncillaries?.length && request.pageType === 'recommendedpayment') {
      await dispatch(updateOSOnRecommended(answer.IRAncillaries));
    }
    const tell = (error: unknown) => logFailure('What follows a verified fare failed', error);
    dispatch(updatePriceDetails(answer.PriceDetails)).catch(tell);
    const isAsked = isUpsellShown || setUpsellPopup(request, answer);
    dispatch(handleSuccessResponse(answer, request, isAsked)).catch(tell);
  };

/**
 * Puts an answer of the payment service into the store and starts what follows from it, unless `isWanted` tells that
 * the traveller has gone on. Resolves with whether it did.
 */
export const updatePaymentApiResponse =
  (
    given: PaymentResponse,
    request: PaymentRequest,
    isWanted: () => boolean = () => true,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    sendEventfetchPayment(request);
    globalThis.enableBaggage = globalThis.torvikSetting.ApplicationSettings.EnableBaggage;
    globalThis.compactPayment = given.OmbrixTestList?.compactPayment;
    const noted = await dispatch(noteAnswer(given, request));
    const isLent = isLoanGranted(getState, request);
    if (isLent) {
      const { billingInfo } = selectPaymentMethods(getState());
      noted.billingInfo = billingInfo && { ...billingInfo };
    }
    const answer = await dispatch(leaveOutStrangers(noted, request));
    const { payload } = await updatePayment(answer, request, isLent);
    const checkout = await dispatch(keepSentPrice(payload, request));
    if (!isWanted()) return false;

    const isUpsellShown = isBrandOffered(getState(), answer, request);
    dispatch(showCheckout(checkout, isUpsellShown));
    if (request.pageType === 'ccdpayment') dispatch(noteDeclinedCard(answer));
    if (isVerified(answer.VerificationStatus))
      await dispatch(priceVerifiedFare(answer, request, isUpsellShown));
    const hasResults = Boolean(selectContracts(getState())?.length);
    if (request.isLoadedFirstTime && isSearchWanted(request) && !hasResults)
      void dispatch(searchBehind(answer));
    dispatch(updateLmsPhoneNumber(answer.lmsPhoneNumber ?? ''));
    if (answer.savedEmail) dispatch(updateUserEmail(answer.savedEmail));
    return true;
  };
