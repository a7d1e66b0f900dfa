import pick from 'lodash/pick';
import { askExperiment } from '../../../../common/askExperiment';
import { getKeyValQueryString } from '../../../../common/links/queryString';
import { logFailure } from '../../../../common/safeLog';
import { toInteger } from '../../../../common/text/wholeNumber';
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
import { contractName, currentContractName } from '../../contractNames';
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
import { isUpgradePopUpOpen, setUpsellPopup } from '../../review/upgrades/upgradeRules';
import { isVerified } from '../../steps';
import { getPaxDataFromStorage } from '../../travellers/rememberedPassengers';
import { updateUserConsent } from '../methodActions';
import type { PaymentRequest } from '../paymentRequest';
import { keptFields, type PaymentResponse } from '../paymentResponse';
import { chosenMethod, getProfileCards } from '../preselectedMethod';
import { fieldsAsSent, readSentCheckout } from '../sentPurchases';
import { isFromMetaSearch } from './additionalInfo';
import { isLoanGranted } from './grantedLoan';
import { removeStrangers } from './removeStrangers';
import { handleSuccessResponse, initiateFlightSearch } from './verifiedLoads';

async function askRedesign({ VerificationStatus, OmbrixTestList }: PaymentResponse): Promise<string> {
  const bundle = OmbrixTestList?.fullServiceTicket;
  if (VerificationStatus !== 'SUCCESS' || bundle === 'v1' || bundle === 'v2' || isFromMetaSearch()) {
    return 'control';
  }
  return askExperiment('flight_redesign', 'control');
}

const REDESIGN_QUEUE = [1, 4, 6];

const searchIdOf = ({ search }: PaymentResponse): number | null =>
  toInteger(getKeyValQueryString(search).sid) || null;

type PaymentRecord = AirPayment['payment'];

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

/** Builds the whole checkout from a response. The resulting action replaces the current checkout. */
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
    // Keeps the button busy while a granted loan is being booked, since a press would request a second loan.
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

async function addOnsPaidByPoints(): Promise<string[]> {
  const consumed = await getDataFromSessionStorage<PointConsumption>(pointKeys.wallet);
  return (consumed?.ClientRedeemPoints ?? [])
    .filter(({ ProductType, Points }) => ProductType !== 'Air' && Number(Points) > 0)
    .map(({ ProductType }) => ProductType.replace(ADD_ON_PREFIX, ''));
}

/**
 * Saves a link back to the fare, marks the fare as viewed, and stores how much of it points may pay. Resolves to the
 * link.
 */
const saveFareLink =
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

/**
 * Registers the fare's search with the service, for a visitor who came from another site straight to the fare. Does not
 * load any results.
 */
const searchInBackground =
  (answer: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    void askExperiment('deeplink_xmlmeta', 'control').then((variation) => {
      if (variation === 'control') return;
      globalThis.xmlMetaContractVariation = variation;
      void saveInSessionStorage('xmlMetaContractVariation', variation);
    });
    await dispatch(initiateFlightSearch(answer));
  };

/** Saves a link back to the fare. If the fare replaces a sold-out one, adds the add-ons that points have paid for. */
const completeAnswer =
  (response: PaymentResponse, { pageType }: PaymentRequest): FlightThunk<Promise<PaymentResponse>> =>
  async (dispatch) => {
    const answer = { ...response };
    if (answer.Criteria && answer.ContractDetail) {
      answer.deeplink = await dispatch(saveFareLink(answer, answer.ContractDetail));
    }
    const paidAddOns = pageType === 'recommendedpayment' ? await addOnsPaidByPoints() : [];
    if (paidAddOns.length) {
      await dispatch(manageIRAdditionalServiceOnRecommended(paidAddOns));
      answer.IRAncillaries = paidAddOns;
    }
    return answer;
  };

/**
 * On the page of a declined card, restores the price that was sent. The new card pays that price, not the fare's
 * current one.
 */
const keepSentPrice =
  (checkout: AirPayment, request: PaymentRequest): FlightThunk<Promise<AirPayment>> =>
  async (dispatch) => {
    if (request.pageType !== 'ccdpayment') return checkout;
    const sent = await dispatch(readSentCheckout(contractName(request.contractLocatorKey, request.xmlid)));
    return sent ? { ...checkout, ...fieldsAsSent(sent) } : checkout;
  };

const showCheckout =
  (checkout: AirPayment, showUpsellPopup: boolean): FlightThunk =>
  (dispatch, getState) => {
    const upsellDetails = { ...checkout.upsellDetails, showUpsellPopup };
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...checkout, upsellDetails } });
    const pricing = priceState(getState);
    // A checkout that was sent keeps its price, even if a promo code has changed the fare's price since.
    const isOld = !checkout.sent && pricing.changed.has(currentContractName(getState()));
    pricing.priceDoubt = isOld ? 'unknown' : null;
    pricing.fareLoads++;
    // Extras chosen for this fare earlier are still booked, even if they are no longer offered.
    void dispatch(updateSeatPriceFromChoices());
    void dispatch(updateBaggagePrice());
    void dispatch(updateCarPrice());
    void dispatch(updateHotelPrice());
  };

/**
 * Marks the booking as one with a declined card. From now on the book button sends another card for it and books
 * nothing.
 */
export const recordDeclinedCard =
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
    const logUpdateFailure = (error: unknown) =>
      logFailure('Failed to update the checkout after the fare was verified', error);
    dispatch(updatePriceDetails(answer.PriceDetails)).catch(logUpdateFailure);
    const isUpsellOffered = isUpsellShown || setUpsellPopup(request, answer);
    dispatch(handleSuccessResponse(answer, request, isUpsellOffered)).catch(logUpdateFailure);
  };

/**
 * Puts a response of the payment service into the store and starts the loads that follow from it. Resolves to false and
 * keeps the current checkout if `isWanted` says that the traveller has moved on.
 */
export const updatePaymentApiResponse =
  (
    response: PaymentResponse,
    request: PaymentRequest,
    isWanted: () => boolean = () => true,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    sendEventfetchPayment(request);
    globalThis.enableBaggage = globalThis.torvikSetting.ApplicationSettings.EnableBaggage;
    globalThis.compactPayment = response.OmbrixTestList?.compactPayment;
    const completed = await dispatch(completeAnswer(response, request));
    const hasLoan = isLoanGranted(getState, request);
    if (hasLoan) {
      const { billingInfo } = selectPaymentMethods(getState());
      completed.billingInfo = billingInfo && { ...billingInfo };
    }
    const answer = await dispatch(removeStrangers(completed, request));
    const { payload } = await updatePayment(answer, request, hasLoan);
    const checkout = await dispatch(keepSentPrice(payload, request));
    if (!isWanted()) return false;

    const isUpsellShown = isUpgradePopUpOpen(getState(), answer, request);
    dispatch(showCheckout(checkout, isUpsellShown));
    if (request.pageType === 'ccdpayment') dispatch(recordDeclinedCard(answer));
    if (isVerified(answer.VerificationStatus))
      await dispatch(priceVerifiedFare(answer, request, isUpsellShown));
    const hasResults = Boolean(selectContracts(getState())?.length);
    if (request.isLoadedFirstTime && isSearchWanted(request) && !hasResults)
      void dispatch(searchInBackground(answer));
    dispatch(updateLmsPhoneNumber(answer.lmsPhoneNumber ?? ''));
    if (answer.savedEmail) dispatch(updateUserEmail(answer.savedEmail));
    return true;
  };
