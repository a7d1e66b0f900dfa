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
import { bookingLife, sendOnce } from '../bookingLife';
import { presentContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { selectDue } from '../price/ledger';
import { toCents } from '../price/money';
import { areTravellersKnown, isConnected, isTotalAgreed, TOTAL_CHANGED } from './agreedTotal';
import {
  type BookRequest,
  type CheckoutFields,
  type MethodCode,
  type PaymentDetails,
  PrepareBookingRequest,
  readCheckout,
} from './bookRequest';
import type { ApplePayPayload } from './bookWithMethod';
import { callBookingService, isWayClear } from './callBookingService';
import { answerQuestion, forgetAttempt } from './leftovers';
import { takeTypedEmail } from './methodActions';
import { checkoutOf, noteBuyer } from './sentCheckout';
import { askAboutUnusedYes, isUnused, type Loss, tellOfUnusedYes, tellOfVainYes } from './unusedYes';

/**
 * One purchase, one yes. A purchase begins with a press on a button that names the sum, and nothing else is ever sent to
 * be booked:
 *
 *     press → begin → open (a wallet or a lender is asked) → approved → sent
 *
 * A yes counts for the purchase that asked for it: the same person, fare and sum. One that was not used stays, and the
 * next press by the same way to pay takes it.
 */
export type Purchase = {
  state: 'open' | 'approved' | 'sent';
  contract: string;
  /** Tells whether it is still the same person's. */
  departures: number;
  method: MethodCode;
  /** It accepts a new price. */
  isRebook: boolean;
  /** The sum that the traveller saw when he pressed. */
  due: number;
  /** The page of the button. */
  page: string;
  openedAt: number;
  /** What is bought, and the checkout as it stood, without cards: a lender's return loads a bare fare. */
  fields: CheckoutFields;
  checkout: AirPayment;
  points: PointConsumption | null;
  /** Books with what was approved. */
  yes?: FlightThunk<Promise<void>>;
  /** What the lender answered, which the payment service hears first. */
  loan?: { orderNo: string; reference: string; amount: string };
  /** What a wallet gave, where a name or an address is missing. */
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

type Asked = Pick<Purchase, 'contract' | 'departures' | 'method' | 'isRebook' | 'due'>;

const isSame = (one: Asked | null, other: Asked): boolean =>
  one?.contract === other.contract &&
  one.departures === other.departures &&
  one.method === other.method &&
  one.isRebook === other.isRebook &&
  toCents(one.due) === toCents(other.due);

/** The sum that the pressed button named; a new price names its own, whatever was pressed before. */
const dueOf = (state: FlightState, isRebook: boolean, pressedSum: number | null): number =>
  (isRebook ? Number(selectMidScreen(state).newPrice) || null : pressedSum) ?? selectDue(state);

/** Whether the fare that is open is that of the purchase, and its buyer still there. */
export const isPresent =
  ({ departures, contract }: Pick<Purchase, 'contract' | 'departures'>): FlightThunk<boolean> =>
  (_dispatch, getState) =>
    departures === countDepartures() && contract === presentContract(getState());

/** Whether a wallet or a lender has been asked, and has not answered. */
export const isPaying = (): FlightThunk<boolean> => (_dispatch, getState) =>
  bookingLife(getState).purchase?.state === 'open';

/**
 * Whether money may move for the sum that the traveller has seen: there is a connection, his flights are not on their way
 * already, the total is still the same, and he has neither left meanwhile nor chosen another way to pay.
 */
export const isStillWanted =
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
      (await dispatch(isConnected())) &&
      (isCardChange || ((await dispatch(isWayClear())) && (await dispatch(areTravellersKnown())))) &&
      isStillHere() &&
      (await dispatch(isTotalAgreed(due, isStillHere)));
    if (!isWanted) dispatch(setLoadingClassLoader(false));
    return isWanted;
  };

/** The same for any purchase. Whoever accepts a new price has all but the connection behind him. */
const mayPay =
  (
    { isRebook, due }: Pick<Purchase, 'isRebook' | 'due'>,
    isCardChange = false,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!isRebook) return dispatch(isStillWanted(due, isCardChange));
    const isWanted = await dispatch(isConnected());
    if (!isWanted) dispatch(setLoadingClassLoader(false));
    return isWanted;
  };

/** Asks for all that must hold before money may move. Gives the purchase, or one whose yes was not used yet. */
const prepare =
  (method: MethodCode, isRebook: boolean): FlightThunk<Promise<Purchase | null>> =>
  async (dispatch, getState) => {
    const life = bookingLife(getState);
    const isCardChange = Boolean(selectDeclinedCardBooking(getState()).IsCcd);
    // The page is about to say that it has grown old. What was sent or approved already must not get stuck.
    const isNew = !isRebook && !isCardChange && !isUnused(life.purchase, life);
    if (isNew && isIdle(getState())) {
      // The notice waits for a wallet that is asked. Nobody waits for one that has left him his button.
      if (life.purchase) dispatch(abandon(life.purchase));
      return null;
    }
    // The time at the lender's must not count as idle.
    dispatch(updateUserTouchTime());
    const asked: Asked = {
      contract: presentContract(getState()),
      departures: countDepartures(),
      method,
      isRebook,
      due: dueOf(getState(), isRebook, life.pressedSum),
    };
    life.pressedSum = null;
    if (!(await dispatch(mayPay(asked, isCardChange)))) return null;
    const { purchase: before } = life;
    if (isUnused(before, life) && isSame(before, asked)) return before;
    if (!isCardChange && dispatch(askAboutUnusedYes(method))) return null;

    dispatch(takeTypedEmail(selectPaymentMethods(getState()).billingInfo?.email));
    life.purchase = {
      ...asked,
      state: 'open',
      page: airHistory.location.pathname,
      openedAt: Date.now(),
      fields: await readCheckout(getState()),
      ...checkoutOf(getState()),
    };
    return life.purchase;
  };

/** As long as a phone needs at most until its wallet covers the button. */
const OPENING_MS = 1000;

/**
 * Begins a purchase. Only a press may call it. It gives nothing when no wallet and no lender may be asked: the press was
 * the second one of a double press, the total has changed, the flight may be booked already, or an earlier yes was used.
 */
export const begin =
  (method: MethodCode, isRebook = false): FlightThunk<Promise<Purchase | undefined>> =>
  async (dispatch, getState) => {
    const { purchase: before, unanswered } = bookingLife(getState);
    const isSecondPress = before?.state === 'open' && Math.abs(Date.now() - before.openedAt) < OPENING_MS;
    if (isSecondPress && before.method === method) return undefined;
    // Whoever has gone on to another fare sees that he has to wait for the answer, which ends this.
    if (unanswered) dispatch(setLoadingClassLoader(true));
    const purchase = await sendOnce(getState, () => dispatch(prepare(method, isRebook)));
    if (!purchase?.yes) return purchase ?? undefined;
    await dispatch(purchase.yes);
    return undefined;
  };

/** The rule: a yes counts for the purchase that asked for it, and for no other. */
const counts =
  (purchase: Purchase): FlightThunk<boolean> =>
  (dispatch, getState) =>
    bookingLife(getState).purchase === purchase && dispatch(isPresent(purchase));

/** Keeps a yes with which nothing could be booked. Only its owner is told. */
export const keepYes =
  (purchase: Purchase, loss?: Loss): FlightThunk =>
  (dispatch, getState) => {
    const life = bookingLife(getState);
    if (!purchase.yes || purchase.departures !== countDepartures()) return;
    purchase.state = 'approved';
    // Booked in another way meanwhile: it is not needed any more.
    if (life.sent.has(purchase.contract)) return;
    // What he pays in another way by now, or has paid already, goes before it.
    if (life.purchase?.state !== 'open' && !isUnused(life.purchase, life)) life.purchase = purchase;
    dispatch(loss ? tellOfVainYes(purchase, loss) : tellOfUnusedYes(purchase));
  };

/** A wallet or a lender says yes to what it was asked; `yes` books with it. Told twice, it counts once. */
export const approve =
  (purchase: Purchase, yes: FlightThunk<Promise<void>>): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const life = bookingLife(getState);
    // Whoever pressed again for the same, since no answer came, is answered by the first one.
    if (life.purchase !== purchase && isSame(life.purchase, purchase)) {
      if (life.purchase?.state !== 'open') return;
      life.purchase = purchase;
    }
    if (purchase.state !== 'open') return;
    Object.assign(purchase, { state: 'approved', yes });
    // He may be paying in another way meanwhile.
    await life.unanswered?.catch(() => {});
    const isHere = () => airHistory.location.pathname === purchase.page && dispatch(counts(purchase));
    const isWanted = isHere() && (await dispatch(mayPay(purchase)));
    if (isWanted) await dispatch(yes);
    else if (!isHere()) dispatch(keepYes(purchase));
  };

/** The wallet or the lender has not paid, and nobody waits for him any more. */
export const abandon =
  (purchase: Purchase): FlightThunk =>
  (_dispatch, getState) => {
    const life = bookingLife(getState);
    if (life.purchase === purchase && purchase.state === 'open') life.purchase = null;
  };

/**
 * The attempt is answered. After a lender's return the checkout stands there again as it was booked; a yes that was not
 * used can be used again.
 */
export const end =
  (purchase: Purchase, isYesUsed: boolean): FlightThunk =>
  (dispatch, getState) => {
    purchase.state = !isYesUsed && purchase.yes ? 'approved' : 'sent';
    if (purchase.method !== 'paybright' || !dispatch(counts(purchase))) return;
    const { addLoadingClass } = getState().airPayment;
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...purchase.checkout, addLoadingClass } });
  };

/**
 * The one way to a booking: adds what the way to pay brings, and sends it. Resolves once it was answered; the second press
 * of a double one does nothing.
 */
export const send =
  (purchase: Purchase, { details, fields, ...payment }: Payment): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await sendOnce(getState, async () => {
      if (purchase.state === 'sent') return;
      if (!dispatch(counts(purchase))) {
        dispatch(keepYes(purchase));
        dispatch(setLoadingClassLoader(false));
        return;
      }
      const { isRebook, due } = purchase;
      dispatch(takeTypedEmail(payment.billingInfo?.email));
      const shown = payment.method === 'paybright' ? purchase.fields : await readCheckout(getState());
      if (!isRebook && toCents(shown.oldSelectedPrice) !== toCents(due)) {
        dispatch(tellBookError(TOTAL_CHANGED));
        dispatch(setLoadingClassLoader(false));
        return;
      }
      // A lender's customer may pay with a card of his own, which is asked for anew like any other.
      if (payment.method !== purchase.method) purchase.yes = undefined;
      Object.assign(purchase, { state: 'sent', method: payment.method });
      if (payment.method !== 'paybright') Object.assign(purchase, checkoutOf(getState()));
      await dispatch(noteBuyer(purchase));
      dispatch(isRebook ? answerQuestion() : forgetAttempt());
      const request = await dispatch(PrepareBookingRequest({ ...payment, isRebook }, shown));
      const paymentDetails = { ...request.paymentDetails, ...details };
      const answered = (isYesUsed: boolean) => dispatch(end(purchase, isYesUsed));
      await dispatch(callBookingService({ ...request, ...fields, paymentDetails }, answered));
    });
  };
