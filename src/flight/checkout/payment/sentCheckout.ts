import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import { saveInSessionStorage } from '../../config/airStorage';
import { sessionValues } from '../../config/sessionValues';
import type { FlightState, FlightThunk } from '../../store';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import type { AirPayment } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { PriceDetails } from '../../store/payment/priceDetails';
import type { OptionalService } from '../../store/payment/records';
import { selectUserActivity } from '../../store/userActivity';
import { updatePointConsumed } from '../../store/userActivityActions';
import { CAR } from '../car/chosenCar';
import { contractKey, contractName, presentContract } from '../contractNames';
import { readOptionalServices, updateOptionalServiceAction } from '../extras/optionalServices';
import { ROOM } from '../hotel/hotelChoice';
import type { SelectedCar } from '../price/panel/panelProps';
import { priceState } from '../price/priceState';
import { readCar } from '../price/purchases';
import { sentContracts } from '../sentContracts';
import { declinedCards } from './declinedCards';
import { type KeptPurchase, keptPurchases } from './keptBookings';
import { addOns } from './leftovers';
import type { Purchase } from './purchase';
import { type ContractIds, readSentBookings } from './sentBookings';

/**
 * What was sent to be booked, beside persons and cards. From then on it is not open to change: the page of a declined card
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
  const ofFare = contractKey(selectPayment(state));
  const isChoice = (key: string) => [...addOns, CAR, ROOM].includes(key) || key.endsWith(ofFare);
  const [services, car] = await Promise.all([readOptionalServices(state), readCar(state)]);
  return {
    prices: selectPriceDetails(state),
    services: services.filter(({ Selected }) => Selected),
    car: car.sent.SelectedCarDetails,
    choices: sessionValues.readAll(isChoice),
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

const keepOnDevice = (
  contract: string,
  { method, site, sent, isCardInDoubt, protectionPrice }: Omit<KeptPurchase, 'sentAt'>,
): void =>
  keptPurchases.keep(contract, {
    method,
    site,
    sent: sent && withoutCode(sent),
    isCardInDoubt,
    protectionPrice,
    sentAt: Date.now(),
  });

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
export const noteBuyer =
  ({ contract, method, checkout, points, isRebook }: Sale): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    // Another card pays what was sent with the first one.
    if (checkout.sent) return;
    const isHere = notePerson();
    const site = presentPortal();
    const sent = await readSent({ ...getState(), airPayment: checkout });
    const { buyers } = sentContracts(getState);
    // With another card or an accepted price the same attempt goes on; a new one begins without protection.
    const goesOn = isRebook || selectDeclinedCardBooking(getState()).IsCcd;
    const protectionPrice = goesOn ? buyers.get(contract)?.protectionPrice : undefined;
    buyers.set(contract, { method, checkout, points, site, sent, protectionPrice, isHere });
    keepOnDevice(contract, { method, site, sent, protectionPrice });
  };

/** Notes what has happened to a purchase since it was sent: the app may be closed before it ends. */
export const noteSince =
  (contract: string, news: Pick<KeptPurchase, 'isCardInDoubt' | 'protectionPrice'>): FlightThunk =>
  (_dispatch, getState) => {
    const { buyers } = sentContracts(getState);
    const buyer = buyers.get(contract) ?? { site: presentPortal(), isHere: notePerson() };
    if (!buyer.isHere()) return;
    buyers.set(contract, { ...buyer, ...news });
    keepOnDevice(contract, { ...buyer, ...news });
  };

/** Another card is on its way, or its answer is there. */
export const noteCardDoubt =
  (contract: string, isCardInDoubt: boolean): FlightThunk =>
  (dispatch, getState) => {
    declinedCards(getState).cardInDoubt = isCardInDoubt ? contract : null;
    dispatch(noteSince(contract, { isCardInDoubt }));
  };

/** Whether another card was sent for a contract and nobody knows if it was taken, also from before a new start. */
export const mayHaveNewCard =
  (contract: string): FlightThunk<boolean> =>
  (_dispatch, getState) =>
    declinedCards(getState).cardInDoubt === contract ||
    Boolean(sentContracts(getState).buyers.get(contract)?.isCardInDoubt);

/** The traveller accepts what the wait has asked: by now that is what was sent. */
export const noteAccepted = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const contract = presentContract(getState());
  const buyer = sentContracts(getState).buyers.get(contract);
  if (buyer?.method && buyer.isHere())
    await dispatch(noteBuyer({ contract, method: buyer.method, isRebook: true, ...checkoutOf(getState()) }));
};

/**
 * What was sent of a contract, also before a new start of the app. Only the traveller who sent it gets it, on the same
 * site.
 */
export const recallCheckout =
  (contract: string): FlightThunk<Promise<SentCheckout | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(readSentBookings());
    const buyer = sentContracts(getState).buyers.get(contract);
    return buyer?.isHere() && buyer.site === presentPortal() ? buyer.sent : undefined;
  };

/** The card was accepted: nothing will have to be paid again. */
export const forgetPaid = ({ locatorkey, cid }: ContractIds): void =>
  keptPurchases.keep(contractName(locatorkey, cid), null);

function bringBack(sent: SentCheckout | undefined): void {
  for (const [key, value] of sent?.choices ?? []) void saveInSessionStorage(key, value);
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
    const buyer = sentContracts(getState).buyers.get(contract);
    if (!buyer?.checkout || !buyer.isHere()) return false;
    bringBack(buyer.sent);
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...buyer.checkout, addLoadingClass: false } });
    dispatch(updateOptionalServiceAction(buyer.checkout.optionalServices ?? []));
    dispatch(updatePointConsumed(buyer.points ?? null));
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
    const { checkout, sent, isHere } = sentContracts(getState).buyers.get(contract) ?? {};
    if (!checkout || !sent || !isHere?.() || !selectDeclinedCardBooking(getState()).IsCcd) return false;
    const paymentMethods = { ...checkout.paymentMethods, selectedPaymentMethod: 'cardpay' };
    const payload = { ...checkout, ...asSent(sent), paymentMethods, addLoadingClass: false };
    dispatch({ type: T.UPDATE_PAYMENT, payload });
    priceState(getState).priceDoubt = null;
    return true;
  };
