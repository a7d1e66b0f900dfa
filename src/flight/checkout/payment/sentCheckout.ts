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
import { bookingLife } from '../bookingLife';
import { CAR } from '../car/chosenCar';
import { contractKey, contractName, presentContract } from '../contractNames';
import { readOptionalServices, updateOptionalServiceAction } from '../extras/optionalServices';
import { ROOM } from '../hotel/hotelChoice';
import type { SelectedCar } from '../price/panel/panelProps';
import { readCar } from '../price/purchases';
import { keptMethods } from './keptBookings';
import { addOns } from './leftovers';
import type { Purchase } from './purchase';
import { type ContractIds, recallSent } from './sentBookings';

/**
 * What was sent to be booked, beside persons and cards. From then on it is not open to change: the page of a declined card
 * shows it, and the new card pays it, whatever is on offer by now.
 */
export type SentCheckout = {
  /** What it costs, line by line. */
  prices: PriceDetails;
  /** The chosen ones. */
  services: OptionalService[];
  car: SelectedCar | null;
  /** What the session held of it. When the wait asks for another price, that is made of these. */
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

/** A gift card is money. Its page tells only that there was one. */
const withoutCode = ({ prices, ...sent }: SentCheckout): SentCheckout => {
  const { giftCardCode } = prices.flightPrice;
  const flightPrice = { ...prices.flightPrice, giftCardCode: giftCardCode && '*', giftCardMessage: null };
  return { ...sent, prices: { ...prices, flightPrice } };
};

/** The checkout as it stands, without cards. */
export const checkoutOf = (state: FlightState): Pick<Purchase, 'checkout' | 'points'> => {
  const { airPayment } = state;
  return {
    checkout: { ...airPayment, paymentMethods: { ...airPayment.paymentMethods, cardInfo: null } },
    points: selectUserActivity(state).pointConsumptionData,
  };
};

type Sale = Pick<Purchase, 'contract' | 'method' | 'checkout' | 'points'>;

/** Notes who sends a contract, how he pays and what he buys. */
export const noteBuyer =
  ({ contract, method, checkout, points }: Sale): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    // Another card pays what was sent with the first one.
    if (checkout.sent) return;
    const isHere = notePerson();
    const site = presentPortal();
    const sent = await readSent({ ...getState(), airPayment: checkout });
    bookingLife(getState).buyers.set(contract, { method, checkout, points, site, sent, isHere });
    keptMethods.keep(contract, { method, site, sent: withoutCode(sent), sentAt: Date.now() });
  };

/** Notes that another card is on its way, or what came of it: the app may be closed before there is an answer. */
export const noteCardDoubt =
  (contract: string, isCardInDoubt: boolean): FlightThunk =>
  (_dispatch, getState) => {
    const buyer = bookingLife(getState).buyers.get(contract);
    if (!buyer?.isHere() || !buyer.sent) return;
    buyer.isCardInDoubt = isCardInDoubt;
    const { method, site, sent } = buyer;
    keptMethods.keep(contract, { method, site, sent: withoutCode(sent), isCardInDoubt, sentAt: Date.now() });
  };

/** He accepts what the wait has asked him: by now that is what was sent. */
export const noteAccepted = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const contract = presentContract(getState());
  const buyer = bookingLife(getState).buyers.get(contract);
  if (buyer?.isHere())
    await dispatch(noteBuyer({ contract, method: buyer.method, ...checkoutOf(getState()) }));
};

/** What was sent of a contract, also before the app was started anew; nothing for anybody else, and on another site. */
export const recallCheckout =
  (contract: string): FlightThunk<Promise<SentCheckout | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(recallSent());
    const buyer = bookingLife(getState).buyers.get(contract);
    return buyer?.isHere() && buyer.site === presentPortal() ? buyer.sent : undefined;
  };

/** Its card is good: nobody asks any more what it has paid for. */
export const forgetPaid = ({ locatorkey, cid }: ContractIds): void =>
  keptMethods.keep(contractName(locatorkey, cid), null);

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
 * Puts a checkout back as it was sent, for whoever comes to its wait from another fare: a new price of the one must not hold
 * what was chosen beside the other. Tells whether it is known.
 */
export const reopenCheckout =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const buyer = bookingLife(getState).buyers.get(contract);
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

/** For a booking that lacks its card while nothing can be loaded of its fare. Tells whether it is known. */
export const showAsSent =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const life = bookingLife(getState);
    const { checkout, sent, isHere } = life.buyers.get(contract) ?? {};
    if (!checkout || !sent || !isHere?.() || !selectDeclinedCardBooking(getState()).IsCcd) return false;
    const paymentMethods = { ...checkout.paymentMethods, selectedPaymentMethod: 'cardpay' };
    const payload = { ...checkout, ...asSent(sent), paymentMethods, addLoadingClass: false };
    dispatch({ type: T.UPDATE_PAYMENT, payload });
    life.priceDoubt = null;
    return true;
  };
