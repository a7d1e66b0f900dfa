import { hasShape } from '../../../common/http/answerShape';
import { sessionHasEnded } from '../../../common/http/createHttpHooks';
import { logFailure } from '../../../common/safeLog';
import { parameterizedString } from '../../../common/text/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightState, FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { selectPayment, selectPriceDetails } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { showFailure } from '../../ui/showFailure';
import { currentQuery, isInCheckout, openPage } from '../checkoutRoutes';
import { isOfContract, rememberContract } from '../contractNames';
import { renewOffers } from '../extras/loadExtras';
import { selectLedger } from '../price/ledger';
import { toAmountText, toCents } from '../price/money';
import { priceState, trackRepricing, waitForPrices } from '../price/priceState';
import { isCodeShown, pointsConflict, REMOVE } from '../price/promo/promoCodeRules';
import { tryCode } from '../price/promo/tryPromoCode';
import { repriceInTurn, requestPrice } from '../price/repriceInTurn';
import { updatePriceDetails } from '../price/serverPrice';
import { applyBrand } from '../review/upgrades/changeBrand';
import { isVerified } from '../steps';
import { createPaymentRequest, readVisitFields, requestPaymentData } from './paymentRequest';
import { purchaseState } from './purchaseState';
import { isBeingVerified, readPayment } from './readPayment';

/** Returns to the results, because the service no longer sends what is needed to book the fare. */
const leaveCheckout = (): FlightThunk => (_dispatch, getState) => {
  if (!isInCheckout()) return;
  openPage('/air/listing', selectListing(getState()).search || selectPayment(getState()).search);
  showFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
};

/**
 * Loads the brand and the price that the service holds for the fare. The rest of the checkout is not reloaded, so typed
 * values stay.
 */
const loadPrice: FlightThunk<Promise<void>> = async (dispatch, getState) => {
  // The response to another change may have brought the price meanwhile.
  if (priceState(getState).priceDoubt !== 'unknown') return;
  const isSameFare = rememberContract(getState);
  const { locatorkey, cid } = selectPayment(getState());
  const query = { ...currentQuery(), locatorkey: String(locatorkey), cid: String(cid) };
  const isRecommended = airHistory.location.pathname === '/air/recommendedpayment';
  const request = {
    ...(await createPaymentRequest(getState(), query, isRecommended ? 'recommendedpayment' : 'book')),
    ...(await readVisitFields(false)),
  };
  const fetchFare = async () => {
    const { data } = await requestPaymentData(request);
    const fare = await readPayment(data);
    // A valid response without a fare is final. An error page or an expired session says nothing about the fare.
    const isAnswered = hasShape(data, {}) && !sessionHasEnded(data) && !isBeingVerified(data);
    if (!fare && isAnswered && isSameFare()) dispatch(leaveCheckout());
    // A sold-out fare is a valid result, too. The traveller is informed when booking.
    if (
      fare &&
      (isVerified(fare.VerificationStatus) ? fare.ContractDetail : fare.VerificationStatus !== 'INPROGRESS')
    )
      return fare;
    throw new Error('The price is not known yet');
  };
  const fare = await dispatch(requestPrice(fetchFare, ({ PriceDetails }) => PriceDetails));
  if (!isSameFare()) return;
  const { BrandOrder, ContractDetail, PriceDetails } = fare;
  if (!ContractDetail || BrandOrder === selectPayment(getState()).brandOrder)
    await dispatch(updatePriceDetails(PriceDetails));
  else {
    const brand = {
      SelectedBrandOrder: BrandOrder,
      SelectedContractDTO: ContractDetail,
      PriceDetail: PriceDetails,
    };
    await dispatch(applyBrand(brand, fare.IsUpgradedToUpperClass ? 1 : 0));
  }
  // Points were redeemed since then. They can't be combined with the promo code that the service still holds.
  if (isCodeShown(PriceDetails) && pointsConflict('', selectPriceDetails(getState())))
    await dispatch(tryCode(REMOVE, {}));
};

export const writeTotal = (state: FlightState): string =>
  writePrice(toAmountText(selectLedger(state).total), selectCurrency(state));

/**
 * Shows an alert if the total has changed without a press, because the total may be scrolled out of view. After that
 * the next press books. A press that is waiting for the price reports the change itself.
 */
const notifyNewTotal = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const pricing = priceState(getState);
  const isSameFare = rememberContract(getState);
  await waitForPrices(pricing);
  if (pricing.priceDoubt !== 'unseen' || purchaseState(getState).runningAttempt) return;
  if (!isSameFare() || !isInCheckout()) return;
  const onPress = () => {
    if (pricing.priceDoubt === 'unseen') pricing.priceDoubt = null;
  };
  const text = parameterizedString(globalThis.iLn.PaymentResources.PriceChecked, writeTotal(getState()));
  alertDialog('', text, [{ text: 'OK', onPress }]);
};

/**
 * Loads the price from the service if the response to a price change was lost, since the app may show another one.
 * Resolves to whether the price is known. Nothing is booked before that.
 */
export const ensurePriceKnown = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const pricing = priceState(getState);
  const isKnown = () => pricing.priceDoubt !== 'unknown';
  const payment = selectPayment(getState());
  // A fare that is still loading brings its own price.
  const isOpen = payment.isPaymentData && isOfContract(currentQuery(), payment);
  if (!isOpen || (isKnown() && !pricing.areOffersOld)) return isKnown();
  const isSameFare = rememberContract(getState);
  /** Returns the total without seats, bags and partner offers, which may be selected meanwhile. */
  const total = () => {
    const { fare, off, services } = selectLedger(getState());
    return toCents(fare - off + services);
  };
  const before = total();
  const refreshPrice = async () => {
    if (!isKnown())
      await dispatch(repriceInTurn(loadPrice)).catch((error) =>
        logFailure('Failed to load the price of the fare', error),
      );
    await dispatch(renewOffers());
    if (pricing.priceDoubt || !isSameFare() || total() === before) return;
    pricing.priceDoubt = 'unseen';
    void dispatch(notifyNewTotal());
  };
  await trackRepricing(getState, refreshPrice());
  return isKnown();
};
