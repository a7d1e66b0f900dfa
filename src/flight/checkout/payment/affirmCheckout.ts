import { creditCardValidator } from '../../../common/cards/creditCardValidator';
import { isProductionBuild, logFailure } from '../../../common/safeLog';
import { formatDate } from '../../../common/time/dates';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent, logGA4Event } from '../../analytics/logEvent';
import { flightBookApi } from '../../config/apiClients';
import { getRangeInHundred } from '../../config/helpers/userSegments';
import type { FlightState, FlightThunk } from '../../store';
import {
  selectContract,
  selectPayment,
  selectPaymentMethods,
  selectTravelers,
} from '../../store/payment/paymentSelectors';
import type { CardInfo } from '../../store/payment/records';
import { billingToSend } from '../billing';
import { setLoadingClassLoader } from '../paymentActions';
import { toAmount, toCents } from '../price/money';
import { newCardPayment } from './bookWithMethod';
import { managePayMethod, updateAffirmAbort, updateAffirmCancel, updateCardInfo } from './methodActions';
import { approvePurchase, dropPurchase, type Purchase, sendPurchase, startPurchase } from './purchase';

/**
 * Card returned by the lender's checkout: a one-time card issued by the lender, or an ordinary card that the traveller
 * typed there.
 */
export type VirtualCard = {
  cardholder_name: string;
  number: string;
  cvv: string;
  /** Month and year, two digits each. */
  expiration: string;
  checkout_token: string;
};
export type LenderCard = Pick<
  CardInfo,
  'cardType' | 'accountHolder' | 'cardNumber' | 'cvvNumber' | 'expiryDate'
>;
export type AffirmBooking = { cardInfo: LenderCard; affirmCheckoutToken: string };

const CHECKOUT_MINUTES = 19;
const LENDER = 'AffirmInc';

function itineraryOf(state: FlightState) {
  const flights = selectContract(state)?.trips.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  const date = flights[0]?.departDate;
  if (!flights.length) return [{ type: 'flight', date }];
  return flights.map(
    ({ DepartureAirport: origin, ArrivalAirport: destination, departDate, arrivalDate }) => ({
      type: 'flight',
      date,
      display_name: `${origin}-${destination}-${departDate}`,
      origin,
      destination,
      date_start: departDate,
      date_end: arrivalDate,
    }),
  );
}

function personOf(state: FlightState) {
  const billingInfo = billingToSend(selectPaymentMethods(state).billingInfo);
  const contact = selectTravelers(state)?.[0];
  return {
    name: { first: contact?.FirstName, last: contact?.LastName },
    address: {
      line1: billingInfo?.address1,
      line2: (billingInfo as { address2?: string } | null)?.address2 ?? '',
      city: billingInfo?.city,
      state: billingInfo?.state,
      zipcode: billingInfo?.postalCode,
    },
    phone_number: billingInfo?.billingPhone,
    email: billingInfo?.email,
  };
}

function financingProgram() {
  const { ApplicationSettings, NativeSettings } = globalThis.torvikSetting;
  const program = NativeSettings.AffirmCheckoutCode;
  const isOn = ApplicationSettings.EnabledOmbrixCodes?.includes('affirm_zero_apr');
  return isOn && program ? { financing_program: program } : undefined;
}

function checkoutData(state: FlightState, amount: number) {
  const total = toCents(amount);
  const end = new Date(Date.now() + CHECKOUT_MINUTES * 60_000);
  const person = personOf(state);
  return {
    checkout_expiration: end.toISOString().replace(/\.\d+Z$/, 'Z'),
    items: [
      {
        display_name: 'Flight Booking',
        unit_price: total,
        qty: 1,
        sku: '',
        item_image_url: '',
        item_url: '',
      },
    ],
    metadata: { mode: 'modal', itinerary: itineraryOf(state) },
    order_id: selectPayment(state).locatorkey,
    shipping: person,
    billing: person,
    shipping_amount: 0,
    tax_amount: 0,
    total,
    ...financingProgram(),
  };
}

export type AffirmCheckoutRecord = {
  checkout_data: ReturnType<typeof checkoutData>;
  success(card: VirtualCard): void;
  error(failure: { reason: string }): void;
};

declare global {
  /** Runs the lender's checkout. Set only while a view of the lender is mounted. */
  var AffirmCheckout: ((record: AffirmCheckoutRecord) => void) | null | undefined;
}

// Log of the lender's checkout, for the agency's support team

const secrets = new Set([
  'number',
  'cvv',
  'cardNumber',
  'cvvNumber',
  'checkout_token',
  'affirmCheckoutToken',
]);
const labels = {
  IsSessionTimeOutWithApproval: 'Affirmloanapproved-but-sessionTime-out',
  IsSessionTimeOutWithOutApproval: 'Affirmloan-is-notapproved-but-sessionTime-out',
  LoanApprovedWithoutSessionTimeOut: 'Affirmloanapproved-withoutsessionTime-out',
  LoanNotApprovedWithoutSessionTimeOut: 'Affirmloan-is-notapproved-cancle-withoutsessionTime-out',
} as const;
type LogAnswer = { Data?: Partial<Record<keyof typeof labels, boolean>> | null } | null;

export const SendServerRequestToLogTheResponse =
  (record: object, isSuccess: boolean, isRequest: boolean): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { cid, locatorkey } = selectPayment(getState());
    const body = {
      xmlId: Number.parseInt(String(cid), 10),
      contractLocatorKey: locatorkey,
      jsonData: JSON.stringify(record, (key, value) => (secrets.has(key) ? undefined : value)),
      isSuccess,
      isRequest,
    };
    try {
      const client = await flightBookApi();
      const { data } = await client.post<LogAnswer>('/sendserverrequesttologtheresponse', body);
      const flag = (Object.keys(labels) as (keyof typeof labels)[]).find((name) => data?.Data?.[name]);
      if (flag && !isRequest) logEvent({ ...analyticsEvents.affirmBookingEvent, Label: labels[flag] });
    } catch (error) {
      logFailure('Failed to send the log of the lender checkout', error);
    }
  };

export const callAffirmBooking =
  (purchase: Purchase, { cardInfo, affirmCheckoutToken }: AffirmBooking): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { billingInfo } = selectPaymentMethods(getState());
    logEvent({ ...analyticsEvents.isemailexist, Label: `affirm_book_${Boolean(billingInfo?.email)}` });
    return dispatch(
      sendPurchase(purchase, {
        method: 'affirmpay',
        billingInfo,
        // The lender's card is valid for one booking only, so it is never saved.
        details: { cardInfo, isSaveCard: false },
        fields: { affirmCheckoutToken },
      }),
    );
  };

/** Charges the ordinary card that the traveller used at the lender's instead of taking a loan. */
export const bookWithNonAffirmCard =
  (purchase: Purchase, { cardInfo }: AffirmBooking): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    logEvent({ ...analyticsEvents.affirmBookingEvent, Label: 'declined_cc_pay' });
    const expiry = new Date(cardInfo.expiryDate);
    const card: CardInfo = {
      ...cardInfo,
      isDebitCard: false,
      amount: toAmount(purchase.due),
      expiryDate: Number.isNaN(expiry.getTime()) ? '' : formatDate(expiry, 'mm/yy'),
    };
    dispatch(updateCardInfo([card]));
    dispatch(managePayMethod('cardpay'));
    const { billingInfo } = selectPaymentMethods(getState());
    await dispatch(sendPurchase(purchase, newCardPayment([card], billingInfo)));
  };

const isUsable = ({ number, cvv, expiration, checkout_token }: Given): boolean =>
  [number, cvv, checkout_token].every(Boolean) && /^\d{4}$/.test(expiration ?? '');

type Given = { [Field in keyof VirtualCard]?: VirtualCard[Field] | null };

function bookingOf({ cardholder_name, number, cvv, expiration, checkout_token }: VirtualCard): AffirmBooking {
  const cardInfo = {
    cardType: creditCardValidator.validate(number).card_type?.code ?? '',
    accountHolder: cardholder_name.replace(`${LENDER} `, ''),
    cardNumber: number,
    cvvNumber: cvv,
    expiryDate: `20${expiration.slice(2)}-${expiration.slice(0, 2)}-01T00:00:00`,
  };
  return { cardInfo, affirmCheckoutToken: checkout_token };
}

const handleFailure =
  (purchase: Purchase, reason: string, amount: number): FlightThunk =>
  (dispatch) => {
    dispatch(dropPurchase(purchase));
    dispatch(setLoadingClassLoader(false));
    logEvent({ ...analyticsEvents.affirmBookingEvent, Label: reason });
    logGA4Event('payment', 'affirm_error', reason, getRangeInHundred(amount));
    void dispatch(SendServerRequestToLogTheResponse({ reason }, false, false));
    dispatch(reason === 'canceled' ? updateAffirmAbort(true) : updateAffirmCancel());
  };

const handleLenderCard =
  (purchase: Purchase, lenderCard: Given): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isUsable(lenderCard)) {
      dispatch(handleFailure(purchase, 'unusable_card', purchase.due));
      return;
    }
    // Names of the lender's own cards start with `LENDER`, and a missing name is filled in that way. Any other name
    // means that the traveller typed a card at the lender's.
    const { first, last } = personOf(getState()).name;
    const card = {
      ...lenderCard,
      cardholder_name: lenderCard.cardholder_name || `${LENDER} ${first} ${last}`,
    } as VirtualCard;
    const booking = bookingOf(card);
    logEvent({ ...analyticsEvents.affirmBookingEvent, Label: 'sucess' });
    logGA4Event('payment', 'affirm_success', getRangeInHundred(purchase.due));
    if (!card.cardholder_name.includes(LENDER)) {
      return dispatch(approvePurchase(purchase, bookWithNonAffirmCard(purchase, booking)));
    }
    const sent = dispatch(approvePurchase(purchase, callAffirmBooking(purchase, booking)));
    void dispatch(SendServerRequestToLogTheResponse(card, true, false));
    await sent;
  };

/** Opens the lender's checkout for the total that the traveller sees now, and books once the loan is granted. */
export const createAffirmBooking =
  (isRebook = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateAffirmAbort(false));
    const purchase = await dispatch(startPurchase('affirmpay', isRebook));
    if (!purchase) return;
    dispatch(setLoadingClassLoader(true));
    const state = getState();
    const amount = purchase.due;
    const hasEmail = Boolean(selectPaymentMethods(state).billingInfo?.email);
    logEvent({ ...analyticsEvents.isemailexist, Label: `affirm_${hasEmail}` });
    const checkout_data = checkoutData(state, amount);
    void dispatch(SendServerRequestToLogTheResponse({ checkout_data }, true, true));
    // Release builds do not report the buyer's name, address and contact details.
    const { shipping, billing, ...impersonal } = checkout_data;
    const Value = isProductionBuild() ? impersonal : checkout_data;
    logEvent({ ...analyticsEvents.affirmPayload, Label: 'payload', Value });
    if (!globalThis.AffirmCheckout) return dispatch(handleFailure(purchase, 'not_available', amount));
    globalThis.AffirmCheckout({
      checkout_data,
      success: (card) => void dispatch(handleLenderCard(purchase, card)),
      error: ({ reason }) => dispatch(handleFailure(purchase, reason, amount)),
    });
    logGA4Event('payment', 'affirm_checkout');
  };
