import { hasShape } from '../../../common/answerShape';
import { sessionHasEnded } from '../../../common/createHttpHooks';
import { parameterizedString } from '../../../common/placeholders';
import { logFailure } from '../../../common/safeLog';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightState, FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { selectPayment, selectPriceDetails } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { tellFailure } from '../../ui/tellFailure';
import { currentQuery, isInCheckout, openPage } from '../checkoutRoutes';
import { isOfContract, noteContract } from '../contractNames';
import { renewOffers } from '../extras/loadExtras';
import { selectLedger } from '../price/ledger';
import { toAmountText, toCents } from '../price/money';
import { noteRepricing, priceState, waitForPrices } from '../price/priceState';
import { isCodeShown, pointsConflict, REMOVE } from '../price/promo/promoCodeRules';
import { tryCode } from '../price/promo/tryPromoCode';
import { askForPrice, repriceInTurn } from '../price/repriceInTurn';
import { updatePriceDetails } from '../price/serverPrice';
import { takeBrand } from '../review/upgrades/changeBrand';
import { isVerified } from '../steps';
import { askPayment, createPaymentRequest, readVisitFields } from './paymentRequest';
import { presentPurchase } from './presentPurchase';
import { isBeingVerified, readPayment } from './readPayment';

/** The service does not tell any more what is needed to book the fare: back to the results. */
const leaveCheckout = (): FlightThunk => (_dispatch, getState) => {
  if (!isInCheckout()) return;
  openPage('/air/listing', selectListing(getState()).search || selectPayment(getState()).search);
  tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
};

/**
 * Loads the brand and the price that the service holds for the fare. The rest of the checkout is not loaded again, so
 * what was typed stays.
 */
const loadPrice: FlightThunk<Promise<void>> = async (dispatch, getState) => {
  // Another change may have been answered meanwhile, with the price.
  if (priceState(getState).priceDoubt !== 'unknown') return;
  const isSameFare = noteContract(getState);
  const { locatorkey, cid } = selectPayment(getState());
  const query = { ...currentQuery(), locatorkey: String(locatorkey), cid: String(cid) };
  const isRecommended = airHistory.location.pathname === '/air/recommendedpayment';
  const request = {
    ...(await createPaymentRequest(getState(), query, isRecommended ? 'recommendedpayment' : 'book')),
    ...(await readVisitFields(false)),
  };
  const ask = async () => {
    const { data } = await askPayment(request);
    const fare = await readPayment(data);
    // An answer without a fare is final. An error page, or the end of a session, tells nothing of the fare.
    const isAnswered = hasShape(data, {}) && !sessionHasEnded(data) && !isBeingVerified(data);
    if (!fare && isAnswered && isSameFare()) dispatch(leaveCheckout());
    // A fare that has sold out counts as an answer: the booking will tell it.
    if (
      fare &&
      (isVerified(fare.VerificationStatus) ? fare.ContractDetail : fare.VerificationStatus !== 'INPROGRESS')
    )
      return fare;
    throw new Error('The price is not known yet');
  };
  const fare = await dispatch(askForPrice(ask, ({ PriceDetails }) => PriceDetails));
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
    await dispatch(takeBrand(brand, fare.IsUpgradedToUpperClass ? 1 : 0));
  }
  // Points were used since, and they exclude the code that the service still holds.
  if (isCodeShown(PriceDetails) && pointsConflict('', selectPriceDetails(getState())))
    await dispatch(tryCode(REMOVE, {}));
};

export const writeTotal = (state: FlightState): string =>
  writePrice(toAmountText(selectLedger(state).total), selectCurrency(state));

/**
 * Tells a total that has changed without a press, since it may stand far below what is on the screen. After that the
 * next press books. A press that is waiting for the price tells of it itself.
 */
const tellTotal = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const pricing = priceState(getState);
  const isSameFare = noteContract(getState);
  await waitForPrices(pricing);
  if (pricing.priceDoubt !== 'unseen' || presentPurchase(getState).unanswered) return;
  if (!isSameFare() || !isInCheckout()) return;
  const onPress = () => {
    if (pricing.priceDoubt === 'unseen') pricing.priceDoubt = null;
  };
  const text = parameterizedString(globalThis.iLn.PaymentResources.PriceChecked, writeTotal(getState()));
  alertDialog('', text, [{ text: 'OK', onPress }]);
};

/**
 * After a change of the price whose answer got lost, the service may hold another price than the app. Asks for it, and
 * resolves with whether it is known. Nothing is booked before that.
 */
export const settlePrice = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const pricing = priceState(getState);
  const isKnown = () => pricing.priceDoubt !== 'unknown';
  const payment = selectPayment(getState());
  // A fare that is still being loaded comes with its price.
  const isOpen = payment.isPaymentData && isOfContract(currentQuery(), payment);
  if (!isOpen || (isKnown() && !pricing.areOffersOld)) return isKnown();
  const isSameFare = noteContract(getState);
  /** Without seats and the like, which may be chosen meanwhile. */
  const total = () => {
    const { fare, off, services } = selectLedger(getState());
    return toCents(fare - off + services);
  };
  const before = total();
  const settle = async () => {
    if (!isKnown())
      await dispatch(repriceInTurn(loadPrice)).catch((error) =>
        logFailure('The price is still unknown', error),
      );
    await dispatch(renewOffers());
    if (pricing.priceDoubt || !isSameFare() || total() === before) return;
    pricing.priceDoubt = 'unseen';
    void dispatch(tellTotal());
  };
  await noteRepricing(getState, settle());
  return isKnown();
};
