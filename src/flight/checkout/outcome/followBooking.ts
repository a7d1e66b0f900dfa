import type { AxiosInstance } from 'axios';
import { pause } from '../../../common/async/pause';
import { hasShape } from '../../../common/http/answerShape';
import { rememberPerson } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { currentPortal } from '../../../common/tables/portals';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { currentQuery, forgetCheckout, isAtWaitPage, openPage, WAIT_PATH } from '../checkoutRoutes';
import { contractName, isOfContract } from '../contractNames';
import { addedProtection, bookedText, clearAddedProtection } from '../payment/addedProtection';
import {
  BACKGROUND_OPTIONS,
  fetchBookingStatusCall,
  isBooked,
  isCardDeclined,
} from '../payment/fetchBookingStatus';
import { purchaseState } from '../payment/purchaseState';
import { isAcceptanceSent, recordBookingStatus } from '../payment/sentBookings';
import { forgetPaidPurchase } from '../payment/sentPurchases';
import { type ContractIds, isSent, sentContracts } from '../sentContracts';
import { completeBooking } from './completeBooking';
import { type BookingPageOffer, offerBookingPage } from './offerBookingPage';
import { cardPageQuery } from './pageAfterBooking';
import { isInProgress, isSessionOver, type StatusAnswer } from './statusAnswer';
import { CARD_PAGE, requestNewCard } from './unpaidBookings';
import { ASK_AGAIN_MS, LONG_WAIT_MS } from './waitTimes';

// A booking continues after the traveller has left its wait page. They are notified of its outcome on whichever page is
// open.

export type FollowedBooking = ContractIds & {
  isSameTraveller: () => boolean;
  /** Set for bookings from `sentContracts`. Once such a booking is no longer listed there, it was refused. */
  sentAt?: number;
  /**
   * True if the booking is followed again, for example after an app restart, only because of the protection added to
   * it.
   */
  isResumed?: boolean;
  /** True if the traveller already knows what else the booking needs from them, such as another card. */
  isQuestionKnown?: boolean;
  /** Outcome that was received and processed on the wait page, but not shown because the traveller had left. */
  end?: StatusAnswer;
};

const nameOf = ({ locatorkey, cid }: ContractIds) => contractName(locatorkey, cid);
const followedBookings = perStore(() => new Set<string>());
const texts = () => globalThis.iLn.PaymentResources;

/**
 * Claims a booking to follow. Returns false if it is being followed already, so that its outcome is announced only
 * once.
 */
export const claimBooking =
  (booking: ContractIds): FlightThunk<boolean> =>
  (_dispatch, getState) => {
    const followed = followedBookings(getState);
    const isFree = !followed.has(nameOf(booking));
    followed.add(nameOf(booking));
    return isFree;
  };

const isNotBooked = ({ Message }: StatusAnswer) => ['SOLDOUT', 'NOTBOOKED'].includes(Message);

/** True if the traveller is back on the booking's wait page, which shows the outcome itself. */
const isBackAt = (booking: ContractIds) => isAtWaitPage() && nameOf(currentQuery()) === nameOf(booking);
const isAtCardOf = (booking: ContractIds) =>
  airHistory.location.pathname === CARD_PAGE && nameOf(currentQuery()) === nameOf(booking);

const waitForOutcome =
  (booking: ContractIds, client: Promise<AxiosInstance>): FlightThunk<Promise<StatusAnswer | undefined>> =>
  async (_dispatch, getState) => {
    for (let waited = 0; waited < LONG_WAIT_MS; waited += ASK_AGAIN_MS) {
      await pause(ASK_AGAIN_MS);
      if (isBackAt(booking)) return undefined;
      try {
        const { data } = await fetchBookingStatusCall(booking, BACKGROUND_OPTIONS, client);
        const isEnd = data && hasShape(data, { Message: 'string' }) && !isInProgress(data);
        if (isEnd && !isAcceptanceSent(getState, data.Message, booking)) return data;
      } catch (error) {
        logFailure('Booking status could not be determined', error);
      }
    }
    return undefined;
  };

const notifyOutcome =
  ({ isSameTraveller, ...booking }: FollowedBooking, site: number, answer: StatusAnswer): FlightThunk =>
  (dispatch, getState) => {
    const { AnswerNeeded, BookingHeaderText, NotBookedElsewhere, ProtectionToBuy } = texts();
    if (isNotBooked(answer)) {
      dispatch(clearAddedProtection(nameOf(booking)));
      return alertDialog('', NotBookedElsewhere);
    }
    const isDeclined = isCardDeclined(answer.Data);
    if (booking.isQuestionKnown && (!isBooked(answer) || isDeclined)) return;
    if (!isBooked(answer)) {
      // The booking needs an answer, for example to a new price or a bank's check. The wait page asks for it.
      const page: BookingPageOffer['page'] = [
        WAIT_PATH,
        `cid=${booking.cid}&locatorkey=${booking.locatorkey}`,
      ];
      const otherSiteText = () => texts().NotBookedElsewhere;
      return offerBookingPage({ site, isSameTraveller, text: AnswerNeeded, page, otherSiteText });
    }
    if (!booking.end && isOfContract(booking, selectPayment(getState())))
      void dispatch(completeBooking(answer, {}, { isLatest: () => false, askAgain: () => {} }));
    const data = answer.Data ?? {};
    if (isDeclined) {
      const query = cardPageQuery(data, booking);
      return dispatch(requestNewCard({ site, number: data.BookingNumber, query, isSameTraveller }));
    }

    const isToBuy = dispatch(clearAddedProtection(nameOf(booking))) && !data.IsInsuranceAdded;
    forgetPaidPurchase(booking);
    // The booking number is shown because another flight may have been booked since.
    const title = data.BookingNumber ? `${BookingHeaderText}${data.BookingNumber}` : '';
    if (!isToBuy || !data.BookingGUID) return alertDialog(title, bookedText(isToBuy));
    const page: BookingPageOffer['page'] = [
      '/air/bookingnext',
      `guid=${data.BookingGUID}&isInsuranceSelected=true`,
    ];
    // After an app restart the card page may still be open, although the new card was accepted before.
    if (isAtCardOf(booking)) {
      openPage(...page);
      return forgetCheckout(booking.locatorkey);
    }
    if (data.isFraudReviewBooking) return alertDialog(title, bookedText(true));
    offerBookingPage({
      site,
      isSameTraveller,
      title,
      text: ProtectionToBuy,
      page,
      otherSiteText: () => bookedText(true),
    });
  };

/** Notifies the traveller that the outcome of the booking is still unknown. Its status is not requested any more. */
const notifyOutcomeUnknown =
  (booking: FollowedBooking, isNotified: boolean): FlightThunk =>
  (dispatch, getState) => {
    const { LastBookingNotKnownYet, ProtectionNotBoughtYet } = texts();
    const { status = 'booked' } = sentContracts(getState).bookings.get(nameOf(booking)) ?? {};
    const messages = status === 'booked' || isNotified ? [] : [LastBookingNotKnownYet];
    if (dispatch(clearAddedProtection(nameOf(booking)))) messages.push(ProtectionNotBoughtYet);
    if (messages.length) alertDialog('', messages.join(' '));
  };

/** Maximum time to wait until a message is read, in ms. An alert may disappear without a press. */
const LONGEST_READING_MS = 30_000;

/**
 * Requests the status of a claimed booking from its site until there is an outcome or `LONG_WAIT_MS` has passed, and
 * notifies the traveller. `isRead` resolves when the previous message is closed, so that the outcome does not open
 * above an outdated message.
 */
export const followClaimedBooking =
  (
    booking: FollowedBooking,
    site: number,
    client: Promise<AxiosInstance>,
    isRead?: Promise<void>,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // While an attempt is being sent, the service still returns the outcome of the previous one.
    await purchaseState(getState).runningAttempt?.catch(() => {});
    const isRefused = Boolean(booking.sentAt) && !isSent(getState, nameOf(booking));
    const knownOutcome = isRefused ? { Message: 'NOTBOOKED' } : booking.end;
    const answer = knownOutcome ?? (await dispatch(waitForOutcome(booking, client)));
    const isNews = answer && !isSessionOver(answer) && booking.isSameTraveller();
    if (isNews) {
      dispatch(recordBookingStatus(booking, isBooked(answer) ? 'booked' : null));
      if (isRead) await Promise.race([isRead, pause(LONGEST_READING_MS)]);
    }
    followedBookings(getState).delete(nameOf(booking));
    const isSettled = booking.isResumed && addedProtection(getState, nameOf(booking)) === undefined;
    if (!booking.isSameTraveller() || isBackAt(booking) || isSettled) return;
    dispatch(isNews ? notifyOutcome(booking, site, answer) : notifyOutcomeUnknown(booking, Boolean(isRead)));
  };

export const followBookingInBackground =
  ({ locatorkey, cid }: ContractIds, isResumed = false, end?: StatusAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { bookings, purchases } = sentContracts(getState);
    const contract = contractName(locatorkey, cid);
    // If the app was closed before the outcome, the traveller has not been notified of anything.
    const isQuestionKnown = isResumed && purchases.get(contract)?.isEndTold;
    // A refused booking is only listed among the purchases. Another traveller may have signed in by now.
    const isSameTraveller =
      (bookings.get(contract) ?? purchases.get(contract))?.isSameTraveller ?? rememberPerson();
    const booking = { locatorkey, cid, isSameTraveller, isResumed, isQuestionKnown, end };
    if (dispatch(claimBooking(booking)))
      await dispatch(followClaimedBooking(booking, currentPortal(), flightBookApi()));
  };
