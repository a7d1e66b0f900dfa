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
import { bookingLife, noteRepricing, waitForPrices } from '../bookingLife';
import { currentQuery, isInCheckout, openPage } from '../checkoutRoutes';
import { isOfContract, noteContract } from '../contractNames';
import { renewOffers } from '../extras/loadExtras';
import { selectLedger } from '../price/ledger';
import { toAmountText, toCents } from '../price/money';
import { isCodeShown, pointsConflict, REMOVE } from '../price/promo/promoCodeRules';
import { tryCode } from '../price/promo/tryPromoCode';
import { askForPrice, repriceInTurn } from '../price/repriceInTurn';
import { updatePriceDetails } from '../price/serverPrice';
import { takeBrand } from '../review/upgrades/changeBrand';
import { isVerified } from '../steps';
import { askPayment, createPaymentRequest, readVisitFields } from './paymentRequest';
import { readPayment } from './readPayment';

/** As when a fare is opened of which the service does not tell what is needed. */
const leaveFare = (): FlightThunk => (_dispatch, getState) => {
  if (!isInCheckout()) return;
  openPage('/air/listing', selectListing(getState()).search || selectPayment(getState()).search);
  tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
};

/** Takes in how the service holds the fare. Nothing else of the checkout is loaded anew: what was typed stays. */
const loadPrice: FlightThunk<Promise<void>> = async (dispatch, getState) => {
  // What was asked for meanwhile may have brought the price.
  if (bookingLife(getState).priceDoubt !== 'unknown') return;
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
    // Asked again, the service would tell no more. An error page is no answer of its own.
    const isAnswered = hasShape(data, {}) && !sessionHasEnded(data);
    if (!fare && isAnswered && isSameFare()) dispatch(leaveFare());
    // A fare that is gone is told by its booking.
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
  // Points were put on the fare since.
  if (isCodeShown(PriceDetails) && pointsConflict('', selectPriceDetails(getState())))
    await dispatch(tryCode(REMOVE, {}));
};

export const writeTotal = (state: FlightState): string =>
  writePrice(toAmountText(selectLedger(state).total), selectCurrency(state));

/**
 * Names a total that has changed by itself, which may stand far below what is in front of the traveller: the next press then
 * books. A press that has waited for the price tells of it itself.
 */
const tellTotal = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const life = bookingLife(getState);
  await waitForPrices(life);
  if (life.priceDoubt !== 'unseen' || life.unanswered || !isInCheckout()) return;
  const onPress = () => {
    if (life.priceDoubt === 'unseen') life.priceDoubt = null;
  };
  const text = parameterizedString(globalThis.iLn.PaymentResources.PriceChecked, writeTotal(getState()));
  alertDialog('', text, [{ text: 'OK', onPress }]);
};

/**
 * A change of the price that got no answer may have been made all the same. Asks for the price then, and resolves with
 * whether it is known. Nobody pays before that.
 */
export const settlePrice = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const life = bookingLife(getState);
  const isKnown = () => life.priceDoubt !== 'unknown';
  const payment = selectPayment(getState());
  // A fare that is being opened brings its price along.
  const isOpen = payment.isPaymentData && isOfContract(currentQuery(), payment);
  if (!isOpen || (isKnown() && !life.areOffersOld)) return isKnown();
  const isSameFare = noteContract(getState);
  /** What the service tells the price of: he may choose a seat meanwhile. */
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
    if (life.priceDoubt || !isSameFare() || total() === before) return;
    life.priceDoubt = 'unseen';
    void dispatch(tellTotal());
  };
  await noteRepricing(getState, settle());
  return isKnown();
};
