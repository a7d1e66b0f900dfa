import { askExperiment } from '../../../../common/askExperiment';
import { describeFailure, logFailure } from '../../../../common/safeLog';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { gaViewItemDetails } from '../../../analytics/ga4';
import { paymentApi } from '../../../config/apiClients';
import { validateSearch } from '../../../fare/registerSearch';
import type { FlightThunk } from '../../../store';
import { selectContracts } from '../../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import type { FlightSearchDetails } from '../../../store/types';
import { getFsdFromSearchCriteria } from '../../../webcommon/flightSearch';
import { isAtWaitPage } from '../../checkoutRoutes';
import { rememberContract } from '../../contractNames';
import { getBaggageDataPrebookingSDK } from '../../extras/baggageSdk';
import { BAGS, POINTS, SEATS } from '../../extras/boughtExtras';
import { getBaggageAllowance, getBaggageData } from '../../extras/loadBaggage';
import { getAmenities } from '../../getAmenities';
import { reportPageTime } from '../../pageTime';
import { showIRLoyaltyPopUp } from '../../price/points/offerKinds';
import { getPointsEarnAfterBooking } from '../../price/points/pointsEarned';
import { appliyIROnLoad } from '../../price/points/pointsInPrice';
import { initializeRedemptionFlow } from '../../price/points/pointsOffered';
import { trackRepricing } from '../../price/priceState';
import { applyPromisedCode } from '../../price/promo/promisedCode';
import { checkSeatMapAvailability } from '../../seatmap/loadSeatMaps';
import { redirectFirstStep } from '../../steps';
import { wasBoughtBefore } from '../../travellers/FormerExtras';
import { createPayBrightBooking } from '../bookWithMethod';
import type { PaymentRequest } from '../paymentRequest';
import type { PaymentResponse } from '../paymentResponse';
import { getPaymentAdditioanlInfo, getPaymentTopThreeContracts, isFromMetaSearch } from './additionalInfo';
import { isLoanGranted } from './grantedLoan';

const applicationSettings = () => globalThis.torvikSetting.ApplicationSettings;

export const sendPageTimeEvents = (): void =>
  reportPageTime('startPaymentTime', 'payment_page_time', analyticsEvents.paymentTimeLoaded);

export const getTaxBreakupDetails = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameFare = rememberContract(getState);
  const { locatorkey, cid } = selectPayment(getState());
  const body = { ContractLocatorKey: locatorkey, XmlID: Number.parseInt(String(cid), 10) };
  const client = await paymentApi();
  const { data } = await client.post<object | null>('/TaxBreakupDetails', body, { timeout: 60_000 });
  if (!isSameFare()) return;
  dispatch({ type: T.GET_TAX_BREAKDOWN_DETAILS, payload: data ? { ...data } : null });
};

export const getPaymentXmlContracts =
  (...values: Parameters<typeof getPaymentTopThreeContracts>): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: T.SET_XMLLOADER, payload: true });
    await dispatch(getPaymentTopThreeContracts(...values));
  };

export const initSearch =
  (contractLocatorKey: string, xmlid: number): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (globalThis.xmlMetaContractVariation === 'v1') {
      await dispatch(getPaymentXmlContracts(contractLocatorKey, xmlid, 'control', 'v1'));
      return;
    }
    const variation = await askExperiment('deeplink_xmlmeta_traffic', 'control');
    if (variation === 'control') return;
    await dispatch(getPaymentXmlContracts(contractLocatorKey, xmlid, variation, 'control'));
  };

export const initiateFlightSearch =
  ({ Criteria }: Pick<PaymentResponse, 'Criteria'>): FlightThunk<Promise<void>> =>
  async () => {
    try {
      await validateSearch(getFsdFromSearchCriteria(Criteria!) as unknown as FlightSearchDetails);
    } catch (error) {
      logFailure('Failed to start a flight search for the opened fare', error);
    }
  };

/** Logs a failed load. Each load should handle its own failure, but if one does not, the others must continue. */
const logLoadFailure = (error: unknown) =>
  logFailure('Failed to load a part of the checkout', describeFailure(error).message);

/**
 * Starts the loads that need a verified fare. If a lender has granted a loan, sends the booking and skips most of them.
 */
export const handleSuccessResponse =
  (answer: PaymentResponse, request: PaymentRequest, isUpsellShown: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const start = (load: FlightThunk<unknown>): Promise<unknown> => {
      const loaded = Promise.resolve(dispatch(load));
      loaded.catch(logLoadFailure);
      return loaded;
    };
    /**
     * Starts a load that restores an earlier choice, such as seats. Its price is known only afterwards, so a press on
     * the book button waits for the load.
     */
    const restoreChoice = (name: string, load: FlightThunk<unknown>): void => {
      const loaded = start(load);
      if (wasBoughtBefore(getState, name)) void trackRepricing(getState, loaded);
    };
    const { contractLocatorKey, xmlid, pageType } = request;
    const contract = answer.ContractDetail;
    restoreChoice(SEATS, checkSeatMapAvailability());

    const { sid, cntIndex, loadBaggageSDK } = selectPayment(getState());
    const hasResults = Boolean(selectContracts(getState())?.length);
    const isSearchWanted =
      applicationSettings().EnableSearchFromPayment && isFromMetaSearch() && !request.isFromListing;
    if (isSearchWanted && !hasResults) start(initSearch(contractLocatorKey, xmlid));
    else {
      const fare = { sid, priceDetails: contract?.PriceDetails, contractLocatorKey, xmlid };
      start(getPaymentAdditioanlInfo(fare));
    }
    if (isLoanGranted(getState, request)) {
      const { orderNo, ammount, forcePostpricechange } = request;
      start(createPayBrightBooking(orderNo, ammount, forcePostpricechange));
      return;
    }

    // Points are not offered for a booking that was already sent, but points that paid for it also count towards a new
    // price.
    if (pageType === 'bookingmidscreen')
      trackRepricing(getState, dispatch(appliyIROnLoad(contractLocatorKey, xmlid))).catch(logLoadFailure);
    else if (pageType !== 'ccdpayment') {
      const maxRedeemable = contract?.PriceDetails?.MaxAllowedRedeemAmount ?? 0;
      const isSubscribed = Boolean(answer.isRedeemSubscribed);
      const offerPoints = initializeRedemptionFlow(
        maxRedeemable,
        isSubscribed,
        isUpsellShown,
        showIRLoyaltyPopUp,
      );
      restoreChoice(POINTS, async () => {
        await dispatch(offerPoints).catch(logLoadFailure);
        await dispatch(applyPromisedCode());
      });
    }
    start(getPointsEarnAfterBooking());
    start(getAmenities(contract?.trips ?? []));
    if (applicationSettings().CallTaxPriceBreakupAPI) start(getTaxBreakupDetails());
    const loadBags = loadBaggageSDK ? getBaggageDataPrebookingSDK() : getBaggageData();
    if (pageType === 'bookingmidscreen') trackRepricing(getState, dispatch(loadBags)).catch(logLoadFailure);
    else restoreChoice(BAGS, loadBags);
    start(getBaggageAllowance());
    sendPageTimeEvents();
    if (contract) void gaViewItemDetails(answer.Criteria, { ...answer, ContractDetail: contract });
    // Only the outcome of a booking may close the wait page.
    if (pageType === 'bookingmidscreen' || isAtWaitPage()) return;
    const contractIds = { locatorkey: contractLocatorKey, cid: xmlid, cntIndex };
    redirectFirstStep(answer.PaxData.isTravelerValidated, pageType, contractIds, answer.VerificationStatus);
  };
