import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import type { BillingInfo, CardInfo, PaypalInfo, ServiceRecord } from '../../store/payment/records';
import { getBillingDataFromStorage } from '../billing';
import { sendOnce } from '../bookingLife';
import { answerQuestion, forgetAttempt, takeTypedEmail } from './attempt';
import { type BookRequest, type MethodCode, type PaymentDetails, PrepareBookingRequest } from './bookRequest';
import { callBookingService, isWayClear } from './callBookingService';
import { pazePayError } from './methodActions';
import { isTotalAsShown, notedFor } from './shownTotal';

/** What a method of payment adds to the request that all bookings share. */
type Booking = {
  method: MethodCode;
  billingInfo: BillingInfo | null;
  isRecommend?: boolean;
  isRebook?: boolean;
  details?: Partial<PaymentDetails>;
  fields?: Partial<BookRequest>;
};

/** What is sent on a press: the total that was seen, for a flight that is not being booked already. */
const mayBegin =
  ({ method }: Booking): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Both were asked when the wallet or the lender was opened; but his answer may come late.
    if (!dispatch(notedFor(method)) && !(await dispatch(isTotalAsShown()))) return false;
    return selectDeclinedCardBooking(getState()).IsCcd || dispatch(isWayClear());
  };

/**
 * The one way to a booking: prepares it, adds the method's own fields and sends it. Resolves once it was answered; the
 * second press of a double one does nothing.
 */
export const sendBooking =
  ({ details, fields, ...booking }: Booking): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await sendOnce(getState, async () => {
      if (booking.isRebook) dispatch(answerQuestion());
      else if (await dispatch(mayBegin(booking))) dispatch(forgetAttempt());
      else return;
      dispatch(takeTypedEmail(booking.billingInfo?.email));
      const request = await dispatch(PrepareBookingRequest(booking));
      const paymentDetails = { ...request.paymentDetails, ...details };
      await dispatch(callBookingService({ ...request, ...fields, paymentDetails }));
    });
  };

const storedBilling = (getState: Parameters<FlightThunk>[1]) => selectPaymentMethods(getState()).billingInfo;

/** 05/27 becomes 05/2027. The card in the store keeps its two digits. */
const withWholeYear = (card: CardInfo): CardInfo => ({
  ...card,
  expiryDate: card.expiryDate.replace('/', '/20'),
});

/** Two cards share the amount; of any other number only the first is charged. */
export const createNewCardBooking = (
  isRecommend: boolean,
  cards: CardInfo[],
  billingInfo: BillingInfo,
  isRebook = false,
) => {
  const [cardInfo = null, secondCardInfo = null] = cards.map(withWholeYear);
  const details = { cardInfo, secondCardInfo: cards.length === 2 ? secondCardInfo : null };
  return sendBooking({ method: 'NewCard', isRecommend, billingInfo, isRebook, details });
};

const savedCardCreator =
  (method: 'savecard' | 'applybuy') =>
  (
    isRecommend: boolean,
    financeServiceCardId: number,
    cardID: number,
    cardInfo: CardInfo,
    billingInfo: BillingInfo,
  ) =>
    sendBooking({ method, isRecommend, billingInfo, details: { cardInfo, cardID, financeServiceCardId } });
export const createSavedCardBooking = savedCardCreator('savecard');
export const createApplybuyBooking = savedCardCreator('applybuy');

export const createPayPalBooking = (
  isRecommend: boolean,
  paypalInfo: PaypalInfo | ServiceRecord,
  billingInfo: BillingInfo,
) => sendBooking({ method: 'paypal', isRecommend, billingInfo, details: { paypalInfo } });

export const callVenmoBooking =
  (isRecommend: boolean, venmoInfo: ServiceRecord): FlightThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      sendBooking({
        method: 'venmo',
        isRecommend,
        billingInfo: storedBilling(getState),
        details: { venmoInfo },
      }),
    );

export type ApplePayPayload = Pick<
  BookRequest,
  'applePayPaymentNetwork' | 'applePayTokenId' | 'applePayBuyerId'
> & { billingInfo: BillingInfo; cardInfo: CardInfo };

export const createApplePayBooking = (isRecommend: boolean, payload: ApplePayPayload, isRebook = false) => {
  const { billingInfo, cardInfo, applePayPaymentNetwork, applePayTokenId, applePayBuyerId } = payload;
  const fields = { applePayPaymentNetwork, applePayTokenId, applePayBuyerId };
  return sendBooking({
    method: 'applepay',
    isRecommend,
    billingInfo,
    isRebook,
    details: { cardInfo },
    fields,
  });
};

export type PazePayload = {
  billingInfo: BillingInfo;
  cardInfo: CardInfo;
  pazePayCompleteToken: unknown;
  paymentCardNetwork: string;
};

export const createPazePayBooking = (isRecommend: boolean, payload: PazePayload, isRebook = false) => {
  const { billingInfo, cardInfo, pazePayCompleteToken, paymentCardNetwork } = payload;
  const fields = {
    pazePayTokenId: JSON.stringify(pazePayCompleteToken),
    pazePayPaymentNetwork: paymentCardNetwork.toLowerCase(),
  };
  return sendBooking({ method: 'paze', isRecommend, billingInfo, isRebook, details: { cardInfo }, fields });
};

type PazeCheckout = (
  first: unknown,
  second: unknown,
  onSuccess: (payload: PazePayload) => void,
  onFailure: (error: unknown) => void,
) => void;

export const createPazePayBookingPriceChange =
  (
    checkout: PazeCheckout,
    first: unknown,
    second: unknown,
    onFailure: (error: unknown) => void,
  ): FlightThunk =>
  (dispatch) =>
    checkout(
      first,
      second,
      (payload) => {
        dispatch(pazePayError(false));
        void dispatch(createPazePayBooking(false, payload, true));
      },
      (error) => {
        onFailure(error);
        dispatch(pazePayError(true));
      },
    );

/** The lender has granted the loan: the booking goes out without another press. */
export const createPayBrightBooking =
  (
    orderNo: string | undefined,
    ammount: string | undefined,
    isRebook: boolean,
    forcePostPriceChange: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await saveInSessionStorage('selectedPaymentOption', 'paybright');
    const stored = storedBilling(getState);
    const billingInfo = stored?.email && stored.country ? stored : await getBillingDataFromStorage('CA');
    (globalThis.DEBUG_OPTIONS ??= {}).postpricechange = forcePostPriceChange;
    logEvent({ ...analyticsEvents.isemailexist, Label: `paybright_book_${Boolean(billingInfo.email)}` });
    const details = { payBrightInfo: { orderNo, ammount } };
    await dispatch(
      sendBooking({
        method: 'paybright',
        billingInfo,
        isRebook,
        details,
        fields: { IsPayBrightSelected: true },
      }),
    );
  };

/** Books the fare that was recommended in place of a sold-out one, with the card of that booking. */
export const createRecommendedBooking = () =>
  sendBooking({ method: 'NewCard', isRecommend: true, billingInfo: null });
