import type { AxiosInstance } from 'axios';
import { hasShape } from '../../../common/answerShape';
import { pause } from '../../../common/pause';
import { notePerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { presentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { currentQuery, forgetCheckout, isAtWait, openPage, WAIT_PATH } from '../checkoutRoutes';
import { contractName, isOfContract } from '../contractNames';
import { addedProtection, bookedText, takeProtection } from '../payment/addedProtection';
import { ASKED_ASIDE, fetchBookingStatusCall, isBooked, isCardDeclined } from '../payment/fetchBookingStatus';
import { presentPurchase } from '../payment/presentPurchase';
import { isAcceptanceSent, noteStanding } from '../payment/sentBookings';
import { forgetPaid } from '../payment/sentPurchases';
import { type ContractIds, isSent, sentContracts } from '../sentContracts';
import { CARD_PAGE, wantCard } from './cardsWanted';
import { completeBooking } from './completeBooking';
import { cardPageQuery } from './pageAfterBooking';
import { isOpen, isSessionOver, type StatusAnswer } from './statusAnswer';
import { ASK_AGAIN_MS, LONG_WAIT_MS } from './waitTimes';
import { offerWayOn, type WayOn } from './wayOn';

// A booking runs on when its wait is left. The traveller hears of its end on any page.

export type LeftBooking = ContractIds & {
  isHere: () => boolean;
  /** Set for a booking from the list of what was sent: once it has gone from there, it was refused. */
  sentAt?: number;
  /** Asked for once more, as after a new start, and only for the protection that was added to it. */
  isRecalled?: boolean;
  /** What else is asked of the traveller was told when it came up. */
  isQuestionTold?: boolean;
  /** The wait has heard it, and done what follows from it, but the traveller was gone. */
  end?: StatusAnswer;
};

const nameOf = ({ locatorkey, cid }: ContractIds) => contractName(locatorkey, cid);
const followedBookings = perStore(() => new Set<string>());
const texts = () => globalThis.iLn.PaymentResources;

/** Tells whether this call is the one that follows the booking: its end is told once. */
export const claim =
  (booking: ContractIds): FlightThunk<boolean> =>
  (_dispatch, getState) => {
    const followed = followedBookings(getState);
    const isFree = !followed.has(nameOf(booking));
    followed.add(nameOf(booking));
    return isFree;
  };

const isGone = ({ Message }: StatusAnswer) => ['SOLDOUT', 'NOTBOOKED'].includes(Message);

/** Back at the wait, the traveller hears of it there. */
const isBackAt = (booking: ContractIds) => isAtWait() && nameOf(currentQuery()) === nameOf(booking);
const isAtCardOf = (booking: ContractIds) =>
  airHistory.location.pathname === CARD_PAGE && nameOf(currentQuery()) === nameOf(booking);

const askForEnd =
  (booking: ContractIds, client: Promise<AxiosInstance>): FlightThunk<Promise<StatusAnswer | undefined>> =>
  async (_dispatch, getState) => {
    for (let waited = 0; waited < LONG_WAIT_MS; waited += ASK_AGAIN_MS) {
      await pause(ASK_AGAIN_MS);
      if (isBackAt(booking)) return undefined;
      try {
        const { data } = await fetchBookingStatusCall(booking, ASKED_ASIDE, client);
        const isEnd = data && hasShape(data, { Message: 'string' }) && !isOpen(data);
        if (isEnd && !isAcceptanceSent(getState, data.Message, booking)) return data;
      } catch (error) {
        logFailure('Nobody could tell how the booking stands', error);
      }
    }
    return undefined;
  };

const tellOfEnd =
  ({ isHere, ...booking }: LeftBooking, site: number, answer: StatusAnswer): FlightThunk =>
  (dispatch, getState) => {
    const { AnswerNeeded, BookingHeaderText, NotBookedElsewhere, ProtectionToBuy } = texts();
    if (isGone(answer)) {
      dispatch(takeProtection(nameOf(booking)));
      return alertDialog('', NotBookedElsewhere);
    }
    const isDeclined = isCardDeclined(answer.Data);
    if (booking.isQuestionTold && (!isBooked(answer) || isDeclined)) return;
    if (!isBooked(answer)) {
      // A new price, or a check by the bank: the wait asks for it.
      const page: WayOn['page'] = [WAIT_PATH, `cid=${booking.cid}&locatorkey=${booking.locatorkey}`];
      const elsewhere = () => texts().NotBookedElsewhere;
      return offerWayOn({ site, isHere, text: AnswerNeeded, page, elsewhere });
    }
    if (!booking.end && isOfContract(booking, selectPayment(getState())))
      void dispatch(completeBooking(answer, {}, { isLatest: () => false, askAgain: () => {} }));
    const data = answer.Data ?? {};
    if (isDeclined) {
      const query = cardPageQuery(data, booking);
      return dispatch(wantCard({ site, number: data.BookingNumber, query, isHere }));
    }

    const isToBuy = dispatch(takeProtection(nameOf(booking))) && !data.IsInsuranceAdded;
    forgetPaid(booking);
    // Another flight may have been booked since.
    const title = data.BookingNumber ? `${BookingHeaderText}${data.BookingNumber}` : '';
    if (!isToBuy || !data.BookingGUID) return alertDialog(title, bookedText(isToBuy));
    const page: WayOn['page'] = ['/air/bookingnext', `guid=${data.BookingGUID}&isInsuranceSelected=true`];
    // It still asks for the card that was accepted before a new start of the app.
    if (isAtCardOf(booking)) {
      openPage(...page);
      return forgetCheckout(booking.locatorkey);
    }
    if (data.isFraudReviewBooking) return alertDialog(title, bookedText(true));
    offerWayOn({ site, isHere, title, text: ProtectionToBuy, page, elsewhere: () => bookedText(true) });
  };

/** Nobody knows how the booking stands, and nobody asks any more. */
const tellOfSilence =
  (booking: LeftBooking, isTold: boolean): FlightThunk =>
  (dispatch, getState) => {
    const { LastBookingNotKnownYet, ProtectionNotBoughtYet } = texts();
    const { standing = 'booked' } = sentContracts(getState).bookings.get(nameOf(booking)) ?? {};
    const words = standing === 'booked' || isTold ? [] : [LastBookingNotKnownYet];
    if (dispatch(takeProtection(nameOf(booking)))) words.push(ProtectionNotBoughtYet);
    if (words.length) alertDialog('', words.join(' '));
  };

/** An alert may go without a press. */
const LONGEST_READING_MS = 30_000;

/**
 * Asks the site of a claimed booking until it has an end, and tells of that. `isRead` ends with the message before: the news
 * would open over it, and what is out of date would be read last.
 */
export const follow =
  (
    booking: LeftBooking,
    site: number,
    client: Promise<AxiosInstance>,
    isRead?: Promise<void>,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // While an attempt is being sent, the service still tells how the one before it ended.
    await presentPurchase(getState).unanswered?.catch(() => {});
    const isRefused = Boolean(booking.sentAt) && !isSent(getState, nameOf(booking));
    const known = isRefused ? { Message: 'NOTBOOKED' } : booking.end;
    const answer = known ?? (await dispatch(askForEnd(booking, client)));
    const isNews = answer && !isSessionOver(answer) && booking.isHere();
    if (isNews) {
      dispatch(noteStanding(booking, isBooked(answer) ? 'booked' : null));
      if (isRead) await Promise.race([isRead, pause(LONGEST_READING_MS)]);
    }
    followedBookings(getState).delete(nameOf(booking));
    const isSettled = booking.isRecalled && addedProtection(getState, nameOf(booking)) === undefined;
    if (!booking.isHere() || isBackAt(booking) || isSettled) return;
    dispatch(isNews ? tellOfEnd(booking, site, answer) : tellOfSilence(booking, Boolean(isRead)));
  };

/** For a traveller who leaves the wait, as by a link, before the booking has ended. */
export const followLeft =
  ({ locatorkey, cid }: ContractIds, isRecalled = false, end?: StatusAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { bookings, purchases } = sentContracts(getState);
    const contract = contractName(locatorkey, cid);
    // If the app was closed before the end, nobody has told anything.
    const isQuestionTold = isRecalled && purchases.get(contract)?.isEndTold;
    // Of a booking that was refused only the purchase is left, and somebody else may be there by now.
    const isHere = (bookings.get(contract) ?? purchases.get(contract))?.isHere ?? notePerson();
    const booking = { locatorkey, cid, isHere, isRecalled, isQuestionTold, end };
    if (dispatch(claim(booking))) await dispatch(follow(booking, presentPortal(), flightBookApi()));
  };
