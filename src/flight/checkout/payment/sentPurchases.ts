import { rememberPerson } from '../../../common/person';
import { currentPortal } from '../../../common/tables/portals';
import { saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import type { AirPayment } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { PriceDetails } from '../../store/payment/priceDetails';
import type { OptionalService } from '../../store/payment/records';
import { selectUserActivity } from '../../store/userActivity';
import { updatePointConsumed } from '../../store/userActivityActions';
import { contractName, currentContractName } from '../contractNames';
import { readOptionalServices, updateOptionalServiceAction } from '../extras/optionalServices';
import { isOfFare, pointKeys } from '../price/choiceKeys';
import type { SelectedCar } from '../price/panel/panelProps';
import { priceState } from '../price/priceState';
import { readCar } from '../price/purchases';
import {
  type ContractIds,
  keptPurchases,
  readSentContracts,
  type SentPurchase,
  sentContracts,
} from '../sentContracts';
import type { MethodCode } from './bookRequest';
import type { Purchase } from './purchase';

// The purchases that `sentContracts.ts` stores, from the press that sends them until their card is accepted.

/**
 * What a purchase pays for, without personal or card data. Fixed once it is sent: the page of a declined card shows it,
 * and the new card pays for it, whatever is on offer by then.
 */
export type SentCheckout = {
  prices: PriceDetails;
  services: OptionalService[];
  car: SelectedCar | null;
  /** Selections as stored in the session. A new price on the wait page is calculated from them. */
  choices: [key: string, value: unknown][];
};

async function captureSentCheckout(state: FlightState): Promise<SentCheckout> {
  const [services, car] = await Promise.all([readOptionalServices(state), readCar(state)]);
  return {
    prices: selectPriceDetails(state),
    services: services.filter(({ Selected }) => Selected),
    car: car.sent.SelectedCarDetails,
    choices: sessionValues.readAll((key) => isOfFare(state, key)),
  };
}

/**
 * Removes the gift card number, which is as good as money and must not be stored on the device. A "*" shows that there
 * was one.
 */
const withoutGiftCardCode = ({ prices, ...sent }: SentCheckout): SentCheckout => {
  const { giftCardCode } = prices.flightPrice;
  const flightPrice = { ...prices.flightPrice, giftCardCode: giftCardCode && '*', giftCardMessage: null };
  return { ...sent, prices: { ...prices, flightPrice } };
};

function keepOnDevice(contract: string, purchase: SentPurchase): void {
  const { method, site, sent, isCardInDoubt, protectionPrice, isEndTold, isSameTraveller } = purchase;
  const storedPurchase = {
    method,
    site,
    sent: sent && withoutGiftCardCode(sent),
    isCardInDoubt,
    protectionPrice,
    isEndTold,
    sentAt: Date.now(),
  };
  keptPurchases.keep(contract, storedPurchase, isSameTraveller());
}

/** Returns the current checkout without card data. */
export const checkoutOf = (state: FlightState): Pick<Purchase, 'checkout' | 'points'> => {
  const { airPayment } = state;
  return {
    checkout: { ...airPayment, paymentMethods: { ...airPayment.paymentMethods, cardInfo: null } },
    points: selectUserActivity(state).pointConsumptionData,
  };
};

type PurchaseToRecord = Pick<Purchase, 'contract' | 'method' | 'checkout' | 'points' | 'isRebook'>;

export const recordPurchase =
  ({ contract, method, checkout, points, isRebook }: PurchaseToRecord): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    // A new card pays for what was sent with the declined one, which is already recorded.
    if (checkout.sent) return;
    const isSameTraveller = rememberPerson();
    const site = currentPortal();
    const sent = await captureSentCheckout({ ...getState(), airPayment: checkout });
    const { purchases } = sentContracts(getState);
    // A new card or an accepted price continues the same attempt. A new attempt starts without the protection of the
    // previous one.
    const isSameAttempt = isRebook || selectDeclinedCardBooking(getState()).IsCcd;
    const { protectionPrice, isCardInDoubt } = (isSameAttempt && purchases.get(contract)) || {};
    const purchase = {
      method,
      checkout,
      points,
      site,
      sent,
      protectionPrice,
      isCardInDoubt,
      isSameTraveller,
    };
    purchases.set(contract, purchase);
    keepOnDevice(contract, purchase);
  };

/**
 * Records what has happened to a purchase since it was sent, because the app may be closed before the purchase ends.
 */
export const updateSentPurchase =
  (
    contract: string,
    news: Pick<SentPurchase, 'isCardInDoubt' | 'protectionPrice' | 'isEndTold' | 'sent'>,
  ): FlightThunk =>
  (_dispatch, getState) => {
    const { purchases } = sentContracts(getState);
    const known = purchases.get(contract) ?? { site: currentPortal(), isSameTraveller: rememberPerson() };
    const purchase = { ...known, ...news };
    purchases.set(contract, purchase);
    keepOnDevice(contract, purchase);
  };

/** Records what is bought after the traveller has accepted a new price or a similar booking on the wait page. */
export const recordAcceptedPurchase = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const contract = currentContractName(getState());
  const { method, isSameTraveller } = sentContracts(getState).purchases.get(contract) ?? {};
  if (method && isSameTraveller?.())
    await dispatch(recordPurchase({ contract, method, isRebook: true, ...checkoutOf(getState()) }));
};

export const forgetPaidPurchase = ({ locatorkey, cid }: ContractIds): void =>
  keptPurchases.keep(contractName(locatorkey, cid), null);

/** True if a contract was last sent by a member who is no longer signed in. */
export const isOfFormerBuyer = (getState: () => FlightState, contract: string): boolean =>
  sentContracts(getState).purchases.get(contract)?.isSameTraveller() === false;

/** Resolves to the payment method that a contract was sent with, also after an app restart. */
export const readSentPaymentMethod =
  ({ locatorkey, cid }: ContractIds): FlightThunk<Promise<MethodCode | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(readSentContracts());
    return sentContracts(getState).purchases.get(contractName(locatorkey, cid))?.method;
  };

/**
 * Resolves to a checkout as it was sent, also after an app restart. Only for the traveller who sent it, and on the same
 * site.
 */
export const readSentCheckout =
  (contract: string): FlightThunk<Promise<SentCheckout | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(readSentContracts());
    const purchase = sentContracts(getState).purchases.get(contract);
    return purchase?.isSameTraveller() && purchase.site === currentPortal() ? purchase.sent : undefined;
  };

function storeSentChoices(sent: SentCheckout | undefined): void {
  for (const [key, value] of sent?.choices ?? []) void saveInSessionStorage(key, value);
  // Redeemed points that are missing from the sent price did not pay for anything, so they are not restored.
  if (sent && !sent.prices.irPrice.totalIR) void saveInSessionStorage(pointKeys.redeemed, null);
}

/** Restores what was selected for a sent contract, before the wait page loads its fare after an app restart. */
export const restoreSentChoices =
  (contract: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    storeSentChoices(await dispatch(readSentCheckout(contract)));
  };

/**
 * Restores a checkout as it was sent, when its wait page is opened from another fare. Otherwise a new price would
 * include what was selected for that other fare. Returns false if the checkout is unknown.
 */
export const reopenCheckout =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const purchase = sentContracts(getState).purchases.get(contract);
    if (!purchase?.checkout || !purchase.isSameTraveller()) return false;
    storeSentChoices(purchase.sent);
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...purchase.checkout, addLoadingClass: false } });
    dispatch(updateOptionalServiceAction(purchase.checkout.optionalServices ?? []));
    dispatch(updatePointConsumed(purchase.points ?? null));
    return true;
  };

export const fieldsAsSent = (
  sent: SentCheckout,
): Pick<AirPayment, 'priceDetails' | 'optionalServices' | 'sent'> => ({
  priceDetails: sent.prices,
  optionalServices: sent.services,
  sent,
});

/**
 * Shows a booking with a declined card as it was sent, when its fare can't be loaded. Returns false if the sent
 * checkout is unknown.
 */
export const showSentCheckout =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const { checkout, sent, isSameTraveller } = sentContracts(getState).purchases.get(contract) ?? {};
    if (!checkout || !sent || !isSameTraveller?.() || !selectDeclinedCardBooking(getState()).IsCcd)
      return false;
    const paymentMethods = { ...checkout.paymentMethods, selectedPaymentMethod: 'cardpay' };
    const payload = { ...checkout, ...fieldsAsSent(sent), paymentMethods, addLoadingClass: false };
    dispatch({ type: T.UPDATE_PAYMENT, payload });
    priceState(getState).priceDoubt = null;
    return true;
  };
