import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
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
import { contractName, presentContract } from '../contractNames';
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

// The purchases that `sentContracts.ts` remembers, from the press that sends them until their card is accepted: first how
// they are noted, then what is asked about them, and how they come back for the wait and for another card.

/**
 * What a purchase pays for, beside persons and cards. Once it is sent it is not open to change: the page of a declined card
 * shows it, and the new card pays it, whatever is on offer by now.
 */
export type SentCheckout = {
  /** What it costs, line by line. */
  prices: PriceDetails;
  /** The extras that were chosen. */
  services: OptionalService[];
  car: SelectedCar | null;
  /** The choices as the session holds them. If the wait asks for a new price, it is counted from these. */
  choices: [key: string, value: unknown][];
};

async function readSent(state: FlightState): Promise<SentCheckout> {
  const [services, car] = await Promise.all([readOptionalServices(state), readCar(state)]);
  return {
    prices: selectPriceDetails(state),
    services: services.filter(({ Selected }) => Selected),
    car: car.sent.SelectedCarDetails,
    choices: sessionValues.readAll((key) => isOfFare(state, key)),
  };
}

/**
 * The number of a gift card is as good as money, so the device does not keep it. A sign in its place tells that there
 * was one.
 */
const withoutCode = ({ prices, ...sent }: SentCheckout): SentCheckout => {
  const { giftCardCode } = prices.flightPrice;
  const flightPrice = { ...prices.flightPrice, giftCardCode: giftCardCode && '*', giftCardMessage: null };
  return { ...sent, prices: { ...prices, flightPrice } };
};

/** For the next start of the app, and for the traveller who sent it. */
function keepOnDevice(contract: string, purchase: SentPurchase): void {
  const { method, site, sent, isCardInDoubt, protectionPrice, isEndTold, isHere } = purchase;
  const kept = {
    method,
    site,
    sent: sent && withoutCode(sent),
    isCardInDoubt,
    protectionPrice,
    isEndTold,
    sentAt: Date.now(),
  };
  keptPurchases.keep(contract, kept, isHere());
}

/** The checkout as it stands, without cards. */
export const checkoutOf = (state: FlightState): Pick<Purchase, 'checkout' | 'points'> => {
  const { airPayment } = state;
  return {
    checkout: { ...airPayment, paymentMethods: { ...airPayment.paymentMethods, cardInfo: null } },
    points: selectUserActivity(state).pointConsumptionData,
  };
};

type Sale = Pick<Purchase, 'contract' | 'method' | 'checkout' | 'points' | 'isRebook'>;

/** Notes who sends a contract, by which way to pay, and what is bought. */
export const notePurchase =
  ({ contract, method, checkout, points, isRebook }: Sale): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    // Another card pays what was sent with the first one.
    if (checkout.sent) return;
    const isHere = notePerson();
    const site = presentPortal();
    const sent = await readSent({ ...getState(), airPayment: checkout });
    const { purchases } = sentContracts(getState);
    // With another card or an accepted price the same attempt goes on; a new one begins without protection.
    const goesOn = isRebook || selectDeclinedCardBooking(getState()).IsCcd;
    const { protectionPrice, isCardInDoubt } = (goesOn && purchases.get(contract)) || {};
    const purchase = { method, checkout, points, site, sent, protectionPrice, isCardInDoubt, isHere };
    purchases.set(contract, purchase);
    keepOnDevice(contract, purchase);
  };

/** Notes what has happened to a purchase since it was sent: the app may be closed before it ends. */
export const noteSince =
  (
    contract: string,
    news: Pick<SentPurchase, 'isCardInDoubt' | 'protectionPrice' | 'isEndTold' | 'sent'>,
  ): FlightThunk =>
  (_dispatch, getState) => {
    const { purchases } = sentContracts(getState);
    const known = purchases.get(contract) ?? { site: presentPortal(), isHere: notePerson() };
    const purchase = { ...known, ...news };
    purchases.set(contract, purchase);
    keepOnDevice(contract, purchase);
  };

/** The traveller accepts what the wait has asked: by now that is what was sent. */
export const noteAccepted = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const contract = presentContract(getState());
  const { method, isHere } = sentContracts(getState).purchases.get(contract) ?? {};
  if (method && isHere?.())
    await dispatch(notePurchase({ contract, method, isRebook: true, ...checkoutOf(getState()) }));
};

/** The card was accepted: nothing will have to be paid again. */
export const forgetPaid = ({ locatorkey, cid }: ContractIds): void =>
  keptPurchases.keep(contractName(locatorkey, cid), null);

/** Whether a contract was last sent by a former member. */
export const isOfFormerBuyer = (getState: () => FlightState, contract: string): boolean =>
  sentContracts(getState).purchases.get(contract)?.isHere() === false;

/** How a contract was paid that was sent to be booked, also before the app was started anew. */
export const paidBy =
  ({ locatorkey, cid }: ContractIds): FlightThunk<Promise<MethodCode | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(readSentContracts());
    return sentContracts(getState).purchases.get(contractName(locatorkey, cid))?.method;
  };

/**
 * What was sent of a contract, also before a new start of the app. Only the traveller who sent it gets it, on the same
 * site.
 */
export const recallCheckout =
  (contract: string): FlightThunk<Promise<SentCheckout | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(readSentContracts());
    const purchase = sentContracts(getState).purchases.get(contract);
    return purchase?.isHere() && purchase.site === presentPortal() ? purchase.sent : undefined;
  };

function bringBack(sent: SentCheckout | undefined): void {
  for (const [key, value] of sent?.choices ?? []) void saveInSessionStorage(key, value);
  // Points that were no longer taken stay among the choices, but paid for nothing.
  if (sent && !sent.prices.irPrice.totalIR) void saveInSessionStorage(pointKeys.redeemed, null);
}

/** Before the wait loads a fare that was sent before the app was started anew. */
export const bringBackChoices =
  (contract: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    bringBack(await dispatch(recallCheckout(contract)));
  };

/**
 * Puts a checkout back as it was sent, when its wait is opened from another fare: a new price must not hold what was
 * chosen beside that one. Tells whether it is known.
 */
export const reopenCheckout =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const purchase = sentContracts(getState).purchases.get(contract);
    if (!purchase?.checkout || !purchase.isHere()) return false;
    bringBack(purchase.sent);
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...purchase.checkout, addLoadingClass: false } });
    dispatch(updateOptionalServiceAction(purchase.checkout.optionalServices ?? []));
    dispatch(updatePointConsumed(purchase.points ?? null));
    return true;
  };

/** The part of a checkout that shows what was sent, and keeps its price. */
export const asSent = (
  sent: SentCheckout,
): Pick<AirPayment, 'priceDetails' | 'optionalServices' | 'sent'> => ({
  priceDetails: sent.prices,
  optionalServices: sent.services,
  sent,
});

/**
 * Shows a booking whose card was declined as it was sent, when its fare can't be loaded. Tells whether that is known.
 */
export const showAsSent =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const { checkout, sent, isHere } = sentContracts(getState).purchases.get(contract) ?? {};
    if (!checkout || !sent || !isHere?.() || !selectDeclinedCardBooking(getState()).IsCcd) return false;
    const paymentMethods = { ...checkout.paymentMethods, selectedPaymentMethod: 'cardpay' };
    const payload = { ...checkout, ...asSent(sent), paymentMethods, addLoadingClass: false };
    dispatch({ type: T.UPDATE_PAYMENT, payload });
    priceState(getState).priceDoubt = null;
    return true;
  };
