import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import type { BillingInfo, CardInfo, PaypalInfo, ServiceRecord } from '../../store/payment/records';
import { getBillingDataFromStorage } from '../billing';
import type { BookRequest } from './bookRequest';
import { type Payment, type Purchase, sendPurchase, startPurchase } from './purchase';
import { purchaseState } from './purchaseState';

/**
 * Books when the button is pressed, for payment methods that need no further approval. Wallets and lenders call
 * `startPurchase` and `sendPurchase` themselves.
 */
export const book =
  (payment: Payment, isRebook = false): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const purchase = await dispatch(startPurchase(payment.method, isRebook));
    if (purchase) await dispatch(sendPurchase(purchase, payment));
  };

/**
 * Returns the card in the service's format: 05/27 becomes 05/2027, and the name loses the space that keyboards append.
 * The card in the store stays as typed.
 */
const cardToSend = (card: CardInfo): CardInfo => ({
  ...card,
  accountHolder: card.accountHolder?.trim(),
  expiryDate: card.expiryDate.replace('/', '/20'),
});

/**
 * Returns a payment with one new card, or with two that share the amount. Of more than two, only the first is charged.
 */
export function newCardPayment(cards: CardInfo[], billingInfo: BillingInfo | null): Payment {
  const [cardInfo = null, secondCardInfo = null] = cards.map(cardToSend);
  const details = { cardInfo, secondCardInfo: cards.length === 2 ? secondCardInfo : null };
  return { method: 'NewCard', billingInfo, details };
}

export const createNewCardBooking = (isRecommend: boolean, cards: CardInfo[], billingInfo: BillingInfo) =>
  book({ ...newCardPayment(cards, billingInfo), isRecommend });

const savedCardCreator =
  (method: 'savecard' | 'applybuy') =>
  (
    isRecommend: boolean,
    financeServiceCardId: number,
    cardID: number,
    cardInfo: CardInfo,
    billingInfo: BillingInfo,
  ) =>
    book({ method, isRecommend, billingInfo, details: { cardInfo, cardID, financeServiceCardId } });
export const createSavedCardBooking = savedCardCreator('savecard');
export const createApplybuyBooking = savedCardCreator('applybuy');

export const createPayPalBooking = (
  isRecommend: boolean,
  paypalInfo: PaypalInfo | ServiceRecord,
  billingInfo: BillingInfo,
) => book({ method: 'paypal', isRecommend, billingInfo, details: { paypalInfo } });

export const callVenmoBooking =
  (purchase: Purchase, venmoInfo: ServiceRecord): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { billingInfo } = selectPaymentMethods(getState());
    return dispatch(sendPurchase(purchase, { method: 'venmo', billingInfo, details: { venmoInfo } }));
  };

export type ApplePayPayload = Pick<
  BookRequest,
  'applePayPaymentNetwork' | 'applePayTokenId' | 'applePayBuyerId'
> & { billingInfo: BillingInfo; cardInfo: CardInfo };

export const createApplePayBooking = (purchase: Purchase, payload: ApplePayPayload) => {
  const { billingInfo, cardInfo, ...fields } = payload;
  return sendPurchase(purchase, { method: 'applepay', billingInfo, details: { cardInfo }, fields });
};

/**
 * Sends the booking without another press, once a loan was granted. The payment service already knows about the loan.
 */
export const createPayBrightBooking =
  (
    orderNo: string | undefined,
    ammount: string | undefined,
    forcePostPriceChange: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { purchase } = purchaseState(getState);
    if (!purchase) return;
    await saveInSessionStorage('selectedPaymentOption', 'paybright');
    const { billingInfo: stored } = selectPaymentMethods(getState());
    const billingInfo = stored?.email && stored.country ? stored : await getBillingDataFromStorage('CA');
    (globalThis.DEBUG_OPTIONS ??= {}).postpricechange = forcePostPriceChange;
    logEvent({ ...analyticsEvents.isemailexist, Label: `paybright_book_${Boolean(billingInfo.email)}` });
    const details = { payBrightInfo: { orderNo, ammount } };
    const fields = { IsPayBrightSelected: true };
    await dispatch(sendPurchase(purchase, { method: 'paybright', billingInfo, details, fields }));
  };

/** Books the fare that was recommended in place of a sold-out one. The card of the sold-out booking is charged. */
export const createRecommendedBooking = () =>
  book({ method: 'NewCard', isRecommend: true, billingInfo: null });
