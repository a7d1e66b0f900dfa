import type { AxiosInstance } from 'axios';
import { hasShape } from '../../../common/answerShape';
import { pause } from '../../../common/pause';
import { notePerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { presentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { currentQuery, isAtWait, openPage, WAIT_PATH } from '../checkoutRoutes';
import { contractName, isOfContract } from '../contractNames';
import { ASKED_ASIDE, fetchBookingStatusCall, isBooked, isCardDeclined } from '../payment/fetchBookingStatus';
import { presentPurchase } from '../payment/presentPurchase';
import { type ContractIds, isAcceptanceSent, noteStanding } from '../payment/sentBookings';
import { forgetPaid, isProtectionWanted } from '../payment/sentCheckout';
import { sentContracts } from '../sentContracts';
import { wantCard } from './cardsWanted';
import { completeBooking } from './completeBooking';
import { cardPageQuery } from './pageAfterBooking';
import { isOpen, isSessionOver, type StatusAnswer } from './statusAnswer';
import { ASK_AGAIN_MS, LONG_WAIT_MS } from './waitTimes';

// A booking runs on when its wait is left. The traveller hears of its end on any page.

export type LeftBooking = ContractIds & {
  isHere: () => boolean;
  /** Set for a booking from the list of what was sent: once it has gone from there, it was refused. */
  sentAt?: number;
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

type WayOn = { text: string; page: [path: string, query: string]; elsewhere: string };

/** Offers the page on which the booking goes on. Another site can't open it: `elsewhere` is told there. */
function offerWayOn({ isHere }: LeftBooking, site: number, { text, page, elsewhere }: WayOn): void {
  const open = () => {
    // Somebody else may have signed in since the question came up.
    if (!isHere()) return;
    if (site !== presentPortal()) alertDialog('', elsewhere);
    else openPage(...page);
  };
  const { NotNow, Continue } = texts();
  if (site === presentPortal())
    alertDialog('', text, [
      { text: NotNow, style: 'cancel' },
      { text: Continue, onPress: open },
    ]);
  else alertDialog('', elsewhere);
}

const isGone = ({ Message }: StatusAnswer) => ['SOLDOUT', 'NOTBOOKED'].includes(Message);

/** Back at the wait, the traveller hears of it there. */
const isBackAt = (booking: ContractIds) => isAtWait() && nameOf(currentQuery()) === nameOf(booking);

const askForEnd =
  (booking: ContractIds, client: Promise<AxiosInstance>): FlightThunk<Promise<StatusAnswer | undefined>> =>
  async (dispatch) => {
    for (let waited = 0; waited < LONG_WAIT_MS; waited += ASK_AGAIN_MS) {
      await pause(ASK_AGAIN_MS);
      if (isBackAt(booking)) return undefined;
      try {
        const { data } = await fetchBookingStatusCall(booking, ASKED_ASIDE, client);
        const isEnd = data && hasShape(data, { Message: 'string' }) && !isOpen(data);
        if (isEnd && !dispatch(isAcceptanceSent(data.Message, booking))) return data;
      } catch (error) {
        logFailure('Nobody could tell how the booking stands', error);
      }
    }
    return undefined;
  };

const tellOfEnd =
  (booking: LeftBooking, site: number, answer: StatusAnswer): FlightThunk =>
  (dispatch, getState) => {
    const { AnswerNeeded, BookedWithoutPage, NotBookedElsewhere, ProtectionToBuy } = texts();
    const { locatorkey, cid } = booking;
    if (!isBooked(answer)) {
      // A new price, or a check by the bank: the wait asks for it.
      const page: WayOn['page'] = [WAIT_PATH, `cid=${cid}&locatorkey=${locatorkey}`];
      if (isGone(answer)) alertDialog('', NotBookedElsewhere);
      else offerWayOn(booking, site, { text: AnswerNeeded, page, elsewhere: NotBookedElsewhere });
      return;
    }
    if (isOfContract(booking, selectPayment(getState())))
      void dispatch(completeBooking(answer, {}, { isLatest: () => false, askAgain: () => {} }));
    const data = answer.Data ?? {};
    if (isCardDeclined(data)) {
      const query = cardPageQuery(data, booking);
      dispatch(wantCard({ site, number: data.BookingNumber, query, isHere: booking.isHere }));
    } else {
      forgetPaid(booking);
      const page: WayOn['page'] = ['/air/bookingnext', `guid=${data.BookingGUID}&isInsuranceSelected=true`];
      if (data.BookingGUID && dispatch(isProtectionWanted(nameOf(booking))))
        offerWayOn(booking, site, { text: ProtectionToBuy, page, elsewhere: BookedWithoutPage });
      else alertDialog('', BookedWithoutPage);
    }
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
    const isRefused = Boolean(booking.sentAt) && !sentContracts(getState).sent.has(nameOf(booking));
    const answer = isRefused ? { Message: 'NOTBOOKED' } : await dispatch(askForEnd(booking, client));
    // Without news there is nothing to add: the wait has told that nobody knows yet.
    const isNews = answer && !isSessionOver(answer) && booking.isHere();
    if (isNews) {
      dispatch(noteStanding(booking, isBooked(answer) ? 'booked' : null));
      if (isRead) await Promise.race([isRead, pause(LONGEST_READING_MS)]);
    }
    followedBookings(getState).delete(nameOf(booking));
    if (isNews && booking.isHere() && !isBackAt(booking)) dispatch(tellOfEnd(booking, site, answer));
  };

/** For a traveller who leaves the wait, as by a link, before the booking has ended. */
export const followLeft =
  ({ locatorkey, cid }: ContractIds): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { sent } = sentContracts(getState);
    const sentOne = () => sent.get(contractName(locatorkey, cid));
    const booking = { locatorkey, cid, isHere: sentOne()?.isHere ?? notePerson() };
    if (!dispatch(claim(booking))) return;
    await dispatch(follow(booking, presentPortal(), flightBookApi()));
    const isUnknown = (sentOne()?.standing ?? 'booked') !== 'booked';
    if (isUnknown && !isBackAt(booking) && booking.isHere()) alertDialog('', texts().LastBookingNotKnownYet);
  };
