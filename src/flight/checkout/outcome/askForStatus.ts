import { hasShape } from '../../../common/answerShape';
import { notePerson } from '../../../common/person';
import { describeFailure, logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent, logGA4Event } from '../../analytics/logEvent';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { tellBookError } from '../bookError';
import { currentQuery, forgetWait, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { reportPageTime } from '../pageTime';
import { OUTCOME_UNKNOWN } from '../payment/callBookingService';
import { fetchBookingStatusCall } from '../payment/fetchBookingStatus';
import { closeQuestion } from '../payment/leftovers';
import { presentPurchase } from '../payment/presentPurchase';
import { isAcceptanceSent, noteStanding } from '../payment/sentBookings';
import { waitState } from '../payment/waitState';
import { setLoadingClassLoader } from '../paymentActions';
import { followLeft } from './followBooking';
import { handleBookingStatus } from './handleBookingStatus';
import { isWaitedFor, loadOffer, recallAdded } from './protectionOffer';
import { isOpen, newFarePrice, type StatusAnswer, type WaitQuery } from './statusAnswer';
import { ASK_AGAIN_MS } from './waitTimes';

const pricesAsked = ['CHANGEPRICE', 'UPSELLSOLDOUT'];

/** Nobody can accept another price that is not told. */
const isReadable = (answer: StatusAnswer): boolean =>
  hasShape(answer, { Message: 'string' }) &&
  !(pricesAsked.includes(answer.Message) && newFarePrice(answer) === undefined);

/** Whether a step of the wait counts no more. If the wait is another booking's by now, the end of this one is told aside. */
const isOver =
  (isLatest: () => boolean, booking: WaitQuery): FlightThunk<boolean> =>
  (dispatch, getState) => {
    if (isLatest()) return false;
    if (!isWaitedFor(getState(), booking)) void dispatch(followLeft(booking));
    return true;
  };

/** Asks for the status after a pause, unless the wait has gone on or begun anew by then. */
export const askLater =
  (isLatest: () => boolean, booking: WaitQuery = currentQuery()): FlightThunk =>
  (dispatch, getState) => {
    setTimeout(() => {
      if (dispatch(isOver(isLatest, booking))) return;
      void dispatch(isWaitedFor(getState(), currentQuery()) ? getBookingStatus() : followLeft(booking));
    }, ASK_AGAIN_MS);
  };

/** Starts the wait for the booking that the address names. An earlier wait ends with it. */
export const getBookingMidscreenData = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  globalThis.startBookTime = Date.now();
  const { locatorkey, cid } = currentQuery();
  if (!locatorkey || !cid) {
    // A link that names no booking: there is nothing to wait for.
    openPage('/');
    forgetWait();
    return;
  }
  const { isLatest } = waitState(getState).wait.start();
  const xmlId = Number.parseInt(cid, 10);
  dispatch(closeQuestion());
  dispatch({ type: T.UPDATE_MIDSCREEN_DETAIL, payload: { locatorkey, cid: xmlId } });
  dispatch(setLoadingClassLoader(false));
  dispatch(loadOffer(locatorkey, xmlId)).catch((error) => logFailure('No protection was offered', error));
  await dispatch(recallAdded(contractName(locatorkey, cid)));
  // While a new attempt is being sent the service still tells how the last one ended.
  await presentPurchase(getState).unanswered?.catch(() => {});
  if (isLatest()) dispatch(askLater(isLatest, { locatorkey, cid }));
};

/** Asks what became of the booking, again and again until that is settled. */
export const getBookingStatus = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const query = currentQuery();
  const { locatorkey, cid } = query;
  if (!locatorkey || !cid) return;
  const { signal, isLatest } = waitState(getState).wait.start();
  const isHere = notePerson();
  dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });

  let status: number | undefined;
  let answer: StatusAnswer | null = null;
  try {
    const response = await fetchBookingStatusCall(query, { signal });
    status = response.status;
    answer = response.data;
  } catch (error) {
    status = describeFailure(error).status;
  }
  if (dispatch(isOver(isLatest, query))) return;
  // A page that was opened meanwhile stays.
  if (!isWaitedFor(getState(), currentQuery())) {
    void dispatch(followLeft(query));
    return;
  }
  // An error page, or an ended session, tells nothing of the booking, which goes on all the same.
  if (
    status !== 200 ||
    (answer && (!isReadable(answer) || isAcceptanceSent(getState, answer.Message, query)))
  ) {
    dispatch(askLater(isLatest, query));
    globalThis.aiLogger?.log({ Message: `Payment getBookingStatus failed:: ${status ?? ''}` });
    return;
  }
  if (!answer) {
    globalThis.aiLogger?.log({ Message: 'Payment getBookingStatus response null' });
    dispatch(noteStanding({ locatorkey, cid }, 'unknown'));
    dispatch(tellBookError(OUTCOME_UNKNOWN));
    openPage('/air/book', `locatorKey=${locatorkey}&cid=${cid}`);
    forgetWait();
    return;
  }
  const { Message } = answer;
  if (!isOpen(answer)) {
    reportPageTime('startBookTime', 'book_page_time', analyticsEvents.bookTimeLoaded);
    logEvent({ ...analyticsEvents.bookingMessageEvent, Label: Message });
    logGA4Event('booking', 'status', Message);
  }
  // Whoever signs in meanwhile must not be led to the pages of this booking.
  const next = {
    isLatest: () => isLatest() && isHere(),
    askAgain: () => dispatch(askLater(isLatest, query)),
    tellAside: () => void dispatch(followLeft(query, false, answer)),
  };
  const handled = dispatch(handleBookingStatus(answer, query, next));
  // It may have taken so long, as to send pictures, that another booking is waited for.
  void handled.then(() => dispatch(isOver(isLatest, query)));
  dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: Message });
};
