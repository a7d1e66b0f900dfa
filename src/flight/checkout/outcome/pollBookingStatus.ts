import { hasShape } from '../../../common/http/answerShape';
import { rememberPerson } from '../../../common/person';
import { describeFailure, logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent, logGA4Event } from '../../analytics/logEvent';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { setBookError } from '../bookError';
import { currentQuery, forgetWaitPage, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { reportPageTime } from '../pageTime';
import { OUTCOME_UNKNOWN } from '../payment/callBookingService';
import { closeQuestion } from '../payment/checkoutCleanup';
import { fetchBookingStatusCall } from '../payment/fetchBookingStatus';
import { purchaseState } from '../payment/purchaseState';
import { isAcceptanceSent, recordBookingStatus } from '../payment/sentBookings';
import { waitState } from '../payment/waitState';
import { setLoadingClassLoader } from '../paymentActions';
import { followBookingInBackground } from './followBooking';
import { handleBookingStatus } from './handleBookingStatus';
import { isWaitedFor, loadProtectionOffer, restoreAddedProtection } from './protectionOffer';
import { isInProgress, newFarePrice, type StatusAnswer, type WaitQuery } from './statusAnswer';
import { ASK_AGAIN_MS } from './waitTimes';

const priceQuestions = ['CHANGEPRICE', 'UPSELLSOLDOUT'];

/** False for a malformed response, and for one that asks to accept a new price but does not contain it. */
const isReadable = (answer: StatusAnswer): boolean =>
  hasShape(answer, { Message: 'string' }) &&
  !(priceQuestions.includes(answer.Message) && newFarePrice(answer) === undefined);

/**
 * Returns whether a newer status request has replaced the one that `isLatest` belongs to. If the wait page now shows
 * another booking, also follows `booking`, so that the traveller is notified of its outcome.
 */
const isSuperseded =
  (isLatest: () => boolean, booking: WaitQuery): FlightThunk<boolean> =>
  (dispatch, getState) => {
    if (isLatest()) return false;
    if (!isWaitedFor(getState(), booking)) void dispatch(followBookingInBackground(booking));
    return true;
  };

/** Requests the status after a pause, unless a newer step of the wait has started by then. */
export const checkStatusLater =
  (isLatest: () => boolean, booking: WaitQuery = currentQuery()): FlightThunk =>
  (dispatch, getState) => {
    setTimeout(() => {
      if (dispatch(isSuperseded(isLatest, booking))) return;
      void dispatch(
        isWaitedFor(getState(), currentQuery()) ? getBookingStatus() : followBookingInBackground(booking),
      );
    }, ASK_AGAIN_MS);
  };

/** Starts polling the status of the booking named in the wait page's address. Stops any earlier polling. */
export const getBookingMidscreenData = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  globalThis.startBookTime = Date.now();
  const { locatorkey, cid } = currentQuery();
  if (!locatorkey || !cid) {
    openPage('/');
    forgetWaitPage();
    return;
  }
  const { isLatest } = waitState(getState).wait.start();
  const xmlId = Number.parseInt(cid, 10);
  dispatch(closeQuestion());
  dispatch({ type: T.UPDATE_MIDSCREEN_DETAIL, payload: { locatorkey, cid: xmlId } });
  dispatch(setLoadingClassLoader(false));
  dispatch(loadProtectionOffer(locatorkey, xmlId)).catch((error) =>
    logFailure('Failed to load the protection offer', error),
  );
  await dispatch(restoreAddedProtection(contractName(locatorkey, cid)));
  // While a new attempt is being sent, the service still returns the outcome of the previous one.
  await purchaseState(getState).runningAttempt?.catch(() => {});
  if (isLatest()) dispatch(checkStatusLater(isLatest, { locatorkey, cid }));
};

/** Requests the status of the booking on the wait page and handles it. Repeated until the booking has an outcome. */
export const getBookingStatus = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const query = currentQuery();
  const { locatorkey, cid } = query;
  if (!locatorkey || !cid) return;
  const { signal, isLatest } = waitState(getState).wait.start();
  const isSameTraveller = rememberPerson();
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
  if (dispatch(isSuperseded(isLatest, query))) return;
  // The traveller has opened another page meanwhile, which stays open.
  if (!isWaitedFor(getState(), currentQuery())) {
    void dispatch(followBookingInBackground(query));
    return;
  }
  // An HTML error page or an expired session says nothing about the booking, which continues regardless.
  if (
    status !== 200 ||
    (answer && (!isReadable(answer) || isAcceptanceSent(getState, answer.Message, query)))
  ) {
    dispatch(checkStatusLater(isLatest, query));
    globalThis.aiLogger?.log({ Message: `Payment getBookingStatus failed:: ${status ?? ''}` });
    return;
  }
  if (!answer) {
    globalThis.aiLogger?.log({ Message: 'Payment getBookingStatus response null' });
    dispatch(recordBookingStatus({ locatorkey, cid }, 'unknown'));
    dispatch(setBookError(OUTCOME_UNKNOWN));
    openPage('/air/book', `locatorKey=${locatorkey}&cid=${cid}`);
    forgetWaitPage();
    return;
  }
  const { Message } = answer;
  if (!isInProgress(answer)) {
    reportPageTime('startBookTime', 'book_page_time', analyticsEvents.bookTimeLoaded);
    logEvent({ ...analyticsEvents.bookingMessageEvent, Label: Message });
    logGA4Event('booking', 'status', Message);
  }
  // A traveller who signs in meanwhile must not be taken to the pages of this booking.
  const next = {
    isLatest: () => isLatest() && isSameTraveller(),
    askAgain: () => dispatch(checkStatusLater(isLatest, query)),
    notifyInBackground: () => void dispatch(followBookingInBackground(query, false, answer)),
  };
  const handled = dispatch(handleBookingStatus(answer, query, next));
  // Handling the status may take long, for example to upload screenshots. By then the wait page may belong to another
  // booking.
  void handled.then(() => dispatch(isSuperseded(isLatest, query)));
  dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: Message });
};
