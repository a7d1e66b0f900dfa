import { noteQuestion } from '../../../common/noteQuestion';
import { countDepartures } from '../../../common/person';
import { airHistory } from '../../config/airHistory';
import type { FlightState, FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import type { AirPayment } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import type { BillingInfo } from '../../store/payment/records';
import type { PointConsumption } from '../../store/redemptionPoints';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { isIdle } from '../../timeout/idle';
import { tellBookError } from '../bookError';
import { presentContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { selectDue } from '../price/ledger';
import { toCents } from '../price/money';
import { isSent } from '../sentContracts';
import { requireAgreedTotal, requireConnection, requireTravellers, TOTAL_CHANGED } from './agreedTotal';
import {
  type BookRequest,
  type CheckoutFields,
  type MethodCode,
  type PaymentDetails,
  PrepareBookingRequest,
  readCheckout,
} from './bookRequest';
import type { ApplePayPayload } from './bookWithMethod';
import { callBookingService, showEarlierBooking } from './callBookingService';
import { closeQuestion, forgetAttempt } from './leftovers';
import { takeTypedEmail } from './methodActions';
import { presentPurchase, sendOnce } from './presentPurchase';
import { checkoutOf, notePurchase } from './sentPurchases';
import {
  askAboutUnusedApproval,
  isApprovalUnused,
  tellOfUnusedApproval,
  tellOfUselessApproval,
  type WhyUseless,
} from './unusedApproval';

/**
 * The one way to a booking. A purchase starts with a press on a button that names the sum:
 *
 *     startPurchase → open (a wallet or a lender is asked) → approvePurchase → approved → sendPurchase → sent
 *
 * A card is sent at once (`bookWithMethod.ts`). An approval of a wallet or a lender pays only for the purchase that asked
 * for it: the same traveller, fare and sum. One with which nothing could be booked is kept, and the next press by the same
 * way to pay uses it.
 */
export type Purchase = {
  state: 'open' | 'approved' | 'sent';
  contract: string;
  /** How many had signed out when it started: another number means that the buyer has left. */
  departures: number;
  method: MethodCode;
  /** The traveller accepts a new price of a booking that was sent before. */
  isRebook: boolean;
  /** The sum on the button that was pressed. */
  due: number;
  /** The page of the button. */
  page: string;
  openedAt: number;
  /** What is bought, and the checkout as it stood, without cards: a lender's return loads a bare fare. */
  fields: CheckoutFields;
  checkout: AirPayment;
  points: PointConsumption | null;
  /** Sends the purchase with what was approved. There is none before the approval. */
  bookWithApproval?: FlightThunk<Promise<void>>;
  /** What the lender answered. The payment service is told of it before the booking is sent. */
  loan?: { orderNo: string; reference: string; amount: string };
  /** What a wallet gave, while the traveller types a name or an address that it lacks. */
  lacking?: ApplePayPayload;
};

/** What a way to pay adds to the request that all bookings share. */
export type Payment = {
  method: MethodCode;
  billingInfo: BillingInfo | null;
  isRecommend?: boolean;
  details?: Partial<PaymentDetails>;
  fields?: Partial<BookRequest>;
};

type PurchaseTerms = Pick<Purchase, 'contract' | 'departures' | 'method' | 'isRebook' | 'due'>;

const isSamePurchase = (one: PurchaseTerms | null, other: PurchaseTerms): boolean =>
  one?.contract === other.contract &&
  one.departures === other.departures &&
  one.method === other.method &&
  one.isRebook === other.isRebook &&
  toCents(one.due) === toCents(other.due);

/** The sum that the pressed button named; a new price names its own, whatever was pressed before. */
const dueOf = (state: FlightState, isRebook: boolean, pressedSum: number | null): number =>
  (isRebook ? Number(selectMidScreen(state).newPrice) || null : pressedSum) ?? selectDue(state);

/** Whether the fare of the purchase is still open, and its buyer still signed in. */
export const isFareStillOpen = (
  state: FlightState,
  { departures, contract }: Pick<Purchase, 'contract' | 'departures'>,
): boolean => departures === countDepartures() && contract === presentContract(state);

/** Whether a wallet or a lender has been asked, and has not answered. */
export const isPaying = (getState: () => FlightState): boolean =>
  presentPurchase(getState).purchase?.state === 'open';

/**
 * Checks whether the traveller may be charged the sum on the button: there is a connection, the same flights are not being
 * booked already, the total has not changed, and the traveller is still on the page, with the same way to pay. Whoever is
 * there reads what stands in the way.
 */
export const checkCharge =
  (due: number, isCardChange = false): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isStillHere = noteQuestion(() => [
      airHistory.location.pathname,
      selectPaymentMethods(getState()).selectedPaymentMethod,
      presentContract(getState()),
      countDepartures(),
    ]);
    dispatch(setLoadingClassLoader(true));
    const isWanted =
      (await dispatch(requireConnection())) &&
      (isCardChange || (!(await dispatch(showEarlierBooking())) && (await dispatch(requireTravellers())))) &&
      isStillHere() &&
      (await dispatch(requireAgreedTotal(due, isStillHere)));
    if (!isWanted) dispatch(setLoadingClassLoader(false));
    return isWanted;
  };

/** Checks whether a purchase may go on. When a new price is accepted, only the connection is still to be checked. */
const checkPurchase =
  (
    { isRebook, due }: Pick<Purchase, 'isRebook' | 'due'>,
    isCardChange = false,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!isRebook) return dispatch(checkCharge(due, isCardChange));
    const isWanted = await dispatch(requireConnection());
    if (!isWanted) dispatch(setLoadingClassLoader(false));
    return isWanted;
  };

/** Checks all that must hold before money moves. Gives a new purchase, or an approved one that was not sent yet. */
const preparePurchase =
  (method: MethodCode, isRebook: boolean): FlightThunk<Promise<Purchase | null>> =>
  async (dispatch, getState) => {
    const present = presentPurchase(getState);
    const isCardChange = Boolean(selectDeclinedCardBooking(getState()).IsCcd);
    // The page is about to say that it was idle for too long. What was sent or approved already goes on.
    const isNew = !isRebook && !isCardChange && !isApprovalUnused(present.purchase, getState);
    if (isNew && isIdle(getState())) {
      // The notice waits while a wallet is open. This one was closed without an answer, or its button could not be pressed.
      if (present.purchase) dispatch(dropPurchase(present.purchase));
      return null;
    }
    // The time at the lender's must not count as idle.
    dispatch(updateUserTouchTime());
    const asked: PurchaseTerms = {
      contract: presentContract(getState()),
      departures: countDepartures(),
      method,
      isRebook,
      due: dueOf(getState(), isRebook, present.pressedSum),
    };
    present.pressedSum = null;
    if (!(await dispatch(checkPurchase(asked, isCardChange)))) return null;
    const { purchase: before } = present;
    if (isApprovalUnused(before, getState) && isSamePurchase(before, asked)) return before;
    if (!isCardChange && dispatch(askAboutUnusedApproval(method))) return null;

    dispatch(takeTypedEmail(selectPaymentMethods(getState()).billingInfo?.email));
    present.purchase = {
      ...asked,
      state: 'open',
      page: airHistory.location.pathname,
      openedAt: Date.now(),
      fields: await readCheckout(getState()),
      ...checkoutOf(getState()),
    };
    return present.purchase;
  };

/** As long as a phone needs at most until its wallet covers the button. */
const OPENING_MS = 1000;

/**
 * Starts a purchase; only a press may call it. It gives nothing when no wallet and no lender may be asked: it was the
 * second press of a double press, the total has changed, the flight may be booked already, or an earlier approval was
 * used.
 */
export const startPurchase =
  (method: MethodCode, isRebook = false): FlightThunk<Promise<Purchase | undefined>> =>
  async (dispatch, getState) => {
    const { purchase: before, unanswered } = presentPurchase(getState);
    const isSecondPress = before?.state === 'open' && Math.abs(Date.now() - before.openedAt) < OPENING_MS;
    if (isSecondPress && before.method === method) return undefined;
    // An earlier purchase has no answer yet: this page waits for it, too, and shows that.
    if (unanswered) dispatch(setLoadingClassLoader(true));
    const purchase = await sendOnce(getState, () => dispatch(preparePurchase(method, isRebook)));
    if (!purchase?.bookWithApproval) return purchase ?? undefined;
    await dispatch(purchase.bookWithApproval);
    return undefined;
  };

/** An approval pays only for the present purchase, while its fare is open. */
const isCurrent = (getState: () => FlightState, purchase: Purchase): boolean =>
  presentPurchase(getState).purchase === purchase && isFareStillOpen(getState(), purchase);

/** Keeps an approval with which nothing could be booked, and tells the traveller who gave it. */
export const keepApproval =
  (purchase: Purchase, why?: WhyUseless): FlightThunk =>
  (dispatch, getState) => {
    const present = presentPurchase(getState);
    if (!purchase.bookWithApproval || purchase.departures !== countDepartures()) return;
    purchase.state = 'approved';
    // The fare was booked in another way meanwhile.
    if (isSent(getState, purchase.contract)) return;
    // A purchase that has been started since, or another approval, goes before it.
    if (present.purchase?.state !== 'open' && !isApprovalUnused(present.purchase, getState))
      present.purchase = purchase;
    dispatch(why ? tellOfUselessApproval(purchase, why) : tellOfUnusedApproval(purchase));
  };

/** A wallet or a lender has approved the purchase: books it. An approval that is told twice books once. */
export const approvePurchase =
  (purchase: Purchase, bookWithApproval: FlightThunk<Promise<void>>): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const present = presentPurchase(getState);
    // No answer came, and the traveller pressed again for the same: the first approval answers both.
    if (present.purchase !== purchase && isSamePurchase(present.purchase, purchase)) {
      if (present.purchase?.state !== 'open') return;
      present.purchase = purchase;
    }
    if (purchase.state !== 'open') return;
    Object.assign(purchase, { state: 'approved', bookWithApproval });
    // Another purchase may be waiting for its answer.
    await present.unanswered?.catch(() => {});
    const isHere = () => airHistory.location.pathname === purchase.page && isCurrent(getState, purchase);
    const isWanted = isHere() && (await dispatch(checkPurchase(purchase)));
    if (isWanted) await dispatch(bookWithApproval);
    else if (!isHere()) dispatch(keepApproval(purchase));
  };

/** The wallet or the lender was closed, or has refused. */
export const dropPurchase =
  (purchase: Purchase): FlightThunk =>
  (_dispatch, getState) => {
    const present = presentPurchase(getState);
    if (present.purchase === purchase && purchase.state === 'open') present.purchase = null;
  };

/**
 * The booking is answered. An approval that was not charged can be used again. A return from PayBright has loaded a
 * bare fare: the checkout becomes again what was booked.
 */
export const endPurchase =
  (purchase: Purchase, isApprovalUsed: boolean): FlightThunk =>
  (dispatch, getState) => {
    purchase.state = !isApprovalUsed && purchase.bookWithApproval ? 'approved' : 'sent';
    if (purchase.method !== 'paybright' || !isCurrent(getState, purchase)) return;
    const { addLoadingClass } = getState().airPayment;
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...purchase.checkout, addLoadingClass } });
  };

/**
 * Sends the purchase to be booked, with what the way to pay adds. Resolves once that is answered; the second press of a
 * double press does nothing.
 */
export const sendPurchase =
  (purchase: Purchase, { details, fields, ...payment }: Payment): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await sendOnce(getState, async () => {
      if (purchase.state === 'sent') return;
      if (!isCurrent(getState, purchase)) {
        dispatch(keepApproval(purchase));
        dispatch(setLoadingClassLoader(false));
        return;
      }
      const { isRebook, due } = purchase;
      dispatch(takeTypedEmail(payment.billingInfo?.email));
      const shown = payment.method === 'paybright' ? purchase.fields : await readCheckout(getState());
      if (!isRebook && toCents(shown.oldSelectedPrice) !== toCents(due)) {
        dispatch(dropPurchase(purchase));
        dispatch(tellBookError(TOTAL_CHANGED));
        dispatch(setLoadingClassLoader(false));
        return;
      }
      // The traveller paid at the lender's with an ordinary card: there is no loan that another try could use.
      if (payment.method !== purchase.method) purchase.bookWithApproval = undefined;
      Object.assign(purchase, { state: 'sent', method: payment.method });
      if (payment.method !== 'paybright') Object.assign(purchase, checkoutOf(getState()));
      await dispatch(notePurchase(purchase));
      dispatch(isRebook ? closeQuestion() : forgetAttempt());
      const request = await dispatch(PrepareBookingRequest({ ...payment, isRebook }, shown));
      const paymentDetails = { ...request.paymentDetails, ...details };
      const answered = (isApprovalUsed: boolean) => dispatch(endPurchase(purchase, isApprovalUsed));
      await dispatch(callBookingService({ ...request, ...fields, paymentDetails }, answered));
      // Whoever has pressed the button of another fare since was kept waiting by this one.
      if (!isFareStillOpen(getState(), purchase)) dispatch(setLoadingClassLoader(false));
    });
  };
