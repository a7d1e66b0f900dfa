import { rememberRequest } from '../../../common/async/rememberRequest';
import { countSignOuts } from '../../../common/person';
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
import { setBookError } from '../bookError';
import { currentContractName } from '../contractNames';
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
import { closeQuestion, forgetAttempt } from './checkoutCleanup';
import { applyTypedEmail } from './methodActions';
import { purchaseState, runOneAttempt } from './purchaseState';
import { checkoutOf, recordPurchase } from './sentPurchases';
import {
  askAboutUnusedApproval,
  isApprovalUnused,
  notifyUnusableApproval,
  notifyUnusedApproval,
  type UnusableReason,
} from './unusedApproval';

/**
 * One attempt to pay. Every new booking goes through the functions of this file, starting with a press on a button that
 * shows the price:
 *
 * `startPurchase` → open (a wallet or a lender is asked) → `approvePurchase` → approved → `sendPurchase` → sent
 *
 * A card payment is sent at once (`bookWithMethod.ts`). The approval of a wallet or a lender pays only for the purchase
 * that requested it: same traveller, fare and price. If nothing could be booked with an approval, it is kept, and the
 * next press with the same payment method uses it.
 */
export type Purchase = {
  state: 'open' | 'approved' | 'sent';
  contract: string;
  /** Value of `countSignOuts()` at the start. If it has changed, the buyer has signed out. */
  signOutCount: number;
  method: MethodCode;
  /** True if the traveller accepts a new price for a booking that was already sent. */
  isRebook: boolean;
  /** Price on the pressed button. */
  due: number;
  /** Path of the page with the pressed button. */
  page: string;
  openedAt: number;
  /**
   * What is bought, and the checkout at the time of the press, without card data. Returning from a lender loads the
   * fare without its extras.
   */
  fields: CheckoutFields;
  checkout: AirPayment;
  points: PointConsumption | null;
  /** Sends the booking with the approved payment. Undefined until there is an approval. */
  bookWithApproval?: FlightThunk<Promise<void>>;
  /** Lender's response. It is sent to the payment service before the booking. */
  loan?: { orderNo: string; reference: string; amount: string };
  /** Payment details from the wallet, kept while the traveller types the missing name or address. */
  incompletePayment?: ApplePayPayload;
};

/** Fields that a payment method adds to the common booking request. */
export type Payment = {
  method: MethodCode;
  billingInfo: BillingInfo | null;
  isRecommend?: boolean;
  details?: Partial<PaymentDetails>;
  fields?: Partial<BookRequest>;
};

type PurchaseTerms = Pick<Purchase, 'contract' | 'signOutCount' | 'method' | 'isRebook' | 'due'>;

const isSamePurchase = (one: PurchaseTerms | null, other: PurchaseTerms): boolean =>
  one?.contract === other.contract &&
  one.signOutCount === other.signOutCount &&
  one.method === other.method &&
  one.isRebook === other.isRebook &&
  toCents(one.due) === toCents(other.due);

/** Returns the price on the pressed button. A rebooking uses the new price instead, whatever was pressed before. */
const dueOf = (state: FlightState, isRebook: boolean, pressedSum: number | null): number =>
  (isRebook ? Number(selectMidScreen(state).newPrice) || null : pressedSum) ?? selectDue(state);

/** True if the fare of the purchase is still open, for the same traveller. */
export const isFareStillOpen = (
  state: FlightState,
  { signOutCount, contract }: Pick<Purchase, 'contract' | 'signOutCount'>,
): boolean => signOutCount === countSignOuts() && contract === currentContractName(state);

/** True if a wallet or a lender was asked and has not responded yet. */
export const isPaying = (getState: () => FlightState): boolean =>
  purchaseState(getState).purchase?.state === 'open';

/**
 * Resolves to whether the traveller may be charged the price on the button: the phone is online, the same flights are
 * not already being booked, the travellers are saved, the total has not changed, and the traveller is still on the page
 * with the same payment method. If not, a traveller who is still on the page sees the reason.
 */
export const checkCharge =
  (due: number, isCardChange = false): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isStillHere = rememberRequest(() => [
      airHistory.location.pathname,
      selectPaymentMethods(getState()).selectedPaymentMethod,
      currentContractName(getState()),
      countSignOuts(),
    ]);
    dispatch(setLoadingClassLoader(true));
    const isAllowed =
      (await dispatch(requireConnection())) &&
      (isCardChange || (!(await dispatch(showEarlierBooking())) && (await dispatch(requireTravellers())))) &&
      isStillHere() &&
      (await dispatch(requireAgreedTotal(due, isStillHere)));
    if (!isAllowed) dispatch(setLoadingClassLoader(false));
    return isAllowed;
  };

/** Resolves to whether a purchase may continue. For an accepted new price only the connection is checked. */
const checkPurchase =
  (
    { isRebook, due }: Pick<Purchase, 'isRebook' | 'due'>,
    isCardChange = false,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!isRebook) return dispatch(checkCharge(due, isCardChange));
    const isAllowed = await dispatch(requireConnection());
    if (!isAllowed) dispatch(setLoadingClassLoader(false));
    return isAllowed;
  };

/**
 * Checks everything that must hold before money moves. Resolves to a new purchase, to an approved one that was not sent
 * yet, or to null.
 */
const preparePurchase =
  (method: MethodCode, isRebook: boolean): FlightThunk<Promise<Purchase | null>> =>
  async (dispatch, getState) => {
    const current = purchaseState(getState);
    const isCardChange = Boolean(selectDeclinedCardBooking(getState()).IsCcd);
    // If the page has been idle for too long, a notice is about to appear, so no new purchase starts. Sent or approved
    // ones continue.
    const isNew = !isRebook && !isCardChange && !isApprovalUnused(current.purchase, getState);
    if (isNew && isIdle(getState())) {
      // The idle notice waits while a purchase is open. A press means that the wallet was closed without a response, so
      // its purchase is dropped.
      if (current.purchase) dispatch(dropPurchase(current.purchase));
      return null;
    }
    // Time spent at a lender must not count as idle time.
    dispatch(updateUserTouchTime());
    const terms: PurchaseTerms = {
      contract: currentContractName(getState()),
      signOutCount: countSignOuts(),
      method,
      isRebook,
      due: dueOf(getState(), isRebook, current.pressedPrice),
    };
    current.pressedPrice = null;
    if (!(await dispatch(checkPurchase(terms, isCardChange)))) return null;
    const { purchase: before } = current;
    if (isApprovalUnused(before, getState) && isSamePurchase(before, terms)) return before;
    if (!isCardChange && dispatch(askAboutUnusedApproval(method))) return null;

    dispatch(applyTypedEmail(selectPaymentMethods(getState()).billingInfo?.email));
    current.purchase = {
      ...terms,
      state: 'open',
      page: airHistory.location.pathname,
      openedAt: Date.now(),
      fields: await readCheckout(getState()),
      ...checkoutOf(getState()),
    };
    return current.purchase;
  };

/**
 * Time in which a second press counts as part of a double press, in ms. After that, a phone's wallet covers the button.
 */
const DOUBLE_PRESS_MS = 1000;

/**
 * Starts a purchase. Call it only when a button is pressed. Resolves to undefined if no wallet or lender may be asked,
 * for example because the press was the second of a double press, the total has changed, the flight may already be
 * booked, or an earlier approval was used.
 */
export const startPurchase =
  (method: MethodCode, isRebook = false): FlightThunk<Promise<Purchase | undefined>> =>
  async (dispatch, getState) => {
    const { purchase: before, runningAttempt } = purchaseState(getState);
    const isSecondPress =
      before?.state === 'open' && Math.abs(Date.now() - before.openedAt) < DOUBLE_PRESS_MS;
    if (isSecondPress && before.method === method) return undefined;
    // An earlier purchase still has no response, so show the loader on this page, too.
    if (runningAttempt) dispatch(setLoadingClassLoader(true));
    const purchase = await runOneAttempt(getState, () => dispatch(preparePurchase(method, isRebook)));
    if (!purchase?.bookWithApproval) return purchase ?? undefined;
    await dispatch(purchase.bookWithApproval);
    return undefined;
  };

/** True if an approval may still pay for this purchase: it is the current one, and its fare is still open. */
const isCurrent = (getState: () => FlightState, purchase: Purchase): boolean =>
  purchaseState(getState).purchase === purchase && isFareStillOpen(getState(), purchase);

/** Keeps an approval with which nothing could be booked, and informs the traveller who gave it. */
export const keepApproval =
  (purchase: Purchase, why?: UnusableReason): FlightThunk =>
  (dispatch, getState) => {
    const current = purchaseState(getState);
    if (!purchase.bookWithApproval || purchase.signOutCount !== countSignOuts()) return;
    purchase.state = 'approved';
    // The fare was booked in another way meanwhile.
    if (isSent(getState, purchase.contract)) return;
    // A purchase started since then, or another unused approval, takes precedence.
    if (current.purchase?.state !== 'open' && !isApprovalUnused(current.purchase, getState))
      current.purchase = purchase;
    dispatch(why ? notifyUnusableApproval(purchase, why) : notifyUnusedApproval(purchase));
  };

/** Books a purchase that a wallet or a lender has approved. An approval that arrives twice books only once. */
export const approvePurchase =
  (purchase: Purchase, bookWithApproval: FlightThunk<Promise<void>>): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const current = purchaseState(getState);
    // The traveller pressed again for the same purchase because no response came. The first approval counts for both
    // presses.
    if (current.purchase !== purchase && isSamePurchase(current.purchase, purchase)) {
      if (current.purchase?.state !== 'open') return;
      current.purchase = purchase;
    }
    if (purchase.state !== 'open') return;
    Object.assign(purchase, { state: 'approved', bookWithApproval });
    // Another purchase may still be waiting for its response.
    await current.runningAttempt?.catch(() => {});
    const isStillOpen = () => airHistory.location.pathname === purchase.page && isCurrent(getState, purchase);
    const isAllowed = isStillOpen() && (await dispatch(checkPurchase(purchase)));
    if (isAllowed) await dispatch(bookWithApproval);
    else if (!isStillOpen()) dispatch(keepApproval(purchase));
  };

/** Discards an open purchase after the wallet or the lender was closed or has refused. */
export const dropPurchase =
  (purchase: Purchase): FlightThunk =>
  (_dispatch, getState) => {
    const current = purchaseState(getState);
    if (current.purchase === purchase && purchase.state === 'open') current.purchase = null;
  };

/**
 * Updates the purchase after the response to its booking. An approval that was not charged can be used again. Returning
 * from PayBright has loaded the fare without its extras, so the checkout is restored as it was booked.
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
 * Sends the booking of a purchase, and resolves after the response. Does nothing on the second press of a double press.
 */
export const sendPurchase =
  (purchase: Purchase, { details, fields, ...payment }: Payment): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await runOneAttempt(getState, async () => {
      if (purchase.state === 'sent') return;
      if (!isCurrent(getState, purchase)) {
        dispatch(keepApproval(purchase));
        dispatch(setLoadingClassLoader(false));
        return;
      }
      const { isRebook, due } = purchase;
      dispatch(applyTypedEmail(payment.billingInfo?.email));
      const checkout = payment.method === 'paybright' ? purchase.fields : await readCheckout(getState());
      if (!isRebook && toCents(checkout.oldSelectedPrice) !== toCents(due)) {
        dispatch(dropPurchase(purchase));
        dispatch(setBookError(TOTAL_CHANGED));
        dispatch(setLoadingClassLoader(false));
        return;
      }
      // The traveller paid at the lender with an ordinary card, so there is no loan that another attempt could use.
      if (payment.method !== purchase.method) purchase.bookWithApproval = undefined;
      Object.assign(purchase, { state: 'sent', method: payment.method });
      if (payment.method !== 'paybright') Object.assign(purchase, checkoutOf(getState()));
      await dispatch(recordPurchase(purchase));
      dispatch(isRebook ? closeQuestion() : forgetAttempt());
      const request = await dispatch(PrepareBookingRequest({ ...payment, isRebook }, checkout));
      const paymentDetails = { ...request.paymentDetails, ...details };
      const whenAnswered = (isApprovalUsed: boolean) => dispatch(endPurchase(purchase, isApprovalUsed));
      await dispatch(callBookingService({ ...request, ...fields, paymentDetails }, whenAnswered));
      // If the traveller has pressed the button of another fare since, its loader was waiting for this response.
      if (!isFareStillOpen(getState(), purchase)) dispatch(setLoadingClassLoader(false));
    });
  };
