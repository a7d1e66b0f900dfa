import { logFailure } from '../../../common/safeLog';
import { flightBookApi } from '../../config/apiClients';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import type { FlightThunk } from '../../store';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { bookingLife, contractName, isUnderWay, sendOnce } from '../bookingLife';
import { openPage } from '../checkoutRoutes';
import { askForBooking, openWait } from './bookingCheck';
import type { BookRequest } from './bookRequest';
import { setLoadingClassLoader } from './paymentActions';
import { restorePurchase } from './purchaseNote';
import { updateCardDetails } from './updateCardDetails';

/** Stands in `BookResponseError` while nobody knows whether the booking was made. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN';

type BookAnswer = { IsSuccess?: boolean; Error?: string | null };

/** What the bot manager's script has seen of the visitor. */
export function getHeaderBmak(): string {
  const { enableBmakScript } = globalThis.torvikSetting.ApplicationSettings;
  if (!enableBmakScript || !globalThis.DEBUG_OPTIONS?.forceEnableBmakScript) return '';
  try {
    return globalThis.bmak?.get_telemetry?.() ?? '';
  } catch {
    return '';
  }
}

const setMessageStatus = (payload: boolean) => ({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload });

/** The page on which the traveller can mend what the service misses. */
const refusals: Partial<Record<string, (query: string) => void>> = {
  PAX_DETAILS_MISSING: (query) => {
    openPage(getPortalAndDevice().isDesktop ? '/air/payment' : '/air/pax', query);
    globalThis.PaxMissingError = true;
  },
  CARD_DETAILS_MISSING: (query) => openPage('/air/book', query),
  CARD_CVV_MISSING: (query) => openPage('/air/book', query),
  INSUFFICIENT_POINTS: (query) => openPage('/air/book', `${query}&irpointerror=true`),
};

/** A wallet's approval is good for one booking. */
export const dropSpentApproval = (): FlightThunk => (dispatch, getState) => {
  if (selectPaymentMethods(getState()).paypalInfo) dispatch({ type: T.UPDATE_PAYPALINFO, payload: null });
};

const takeAnswer =
  (request: BookRequest, answer: BookAnswer): FlightThunk =>
  (dispatch, getState) => {
    const { xmlid, contractLocatorKey, isRecommend } = request;
    const query = `locatorkey=${contractLocatorKey}&cid=${xmlid}`;
    globalThis.BookResponseError = answer.Error;
    if (answer.IsSuccess) {
      bookingLife(getState).noted = null;
      // From here on the contract counts as booked, though the page of the wait is still to open.
      dispatch({ type: T.UPDATE_MIDSCREEN_DETAIL, payload: { locatorkey: contractLocatorKey, cid: xmlid } });
      dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: 'NONE' });
      openWait(xmlid, contractLocatorKey, isRecommend);
      return;
    }
    dispatch(restorePurchase());
    dispatch(dropSpentApproval());
    const openMendingPage = refusals[answer.Error ?? ''];
    if (openMendingPage) {
      openMendingPage(query);
      dispatch(setMessageStatus(true));
    }
    dispatch(setLoadingClassLoader(false));
  };

/**
 * Asks what became of a booking whose answer was lost; one that was found opens the wait. Resolves with whether another
 * attempt may be sent.
 */
const mayBookAnew =
  (contract: string): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { unknown } = bookingLife(getState);
    try {
      const isFound = await dispatch(askForBooking('book'));
      unknown.delete(contract);
      return !isFound;
    } catch (error) {
      logFailure('Nobody could tell what became of the booking', error);
      return false;
    }
  };

const tellUnknown = (): FlightThunk => (dispatch) => {
  globalThis.BookResponseError = OUTCOME_UNKNOWN;
  dispatch(restorePurchase());
  dispatch(setLoadingClassLoader(false));
};

const book =
  (request: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { unknown } = bookingLife(getState);
    const contract = contractName(request.contractLocatorKey, request.xmlid);
    if (unknown.has(contract)) {
      if (!(await dispatch(mayBookAnew(contract)))) {
        if (unknown.has(contract)) dispatch(tellUnknown());
        return;
      }
    } else if (!request.isRebook && isUnderWay(getState(), contract)) {
      openWait(request.xmlid, request.contractLocatorKey, request.isRecommend);
      return;
    }

    let answer: BookAnswer;
    try {
      const client = await flightBookApi();
      const headers = { 'Akamai-BM-Telemetry': getHeaderBmak() };
      const { data } = await client.post<BookAnswer | null>('/book', request, { timeout: 60_000, headers });
      if (!data) throw new Error('The answer was empty');
      answer = data;
    } catch (error) {
      logFailure('The booking was not answered', error);
      // It may have been made all the same. Until the service says so, nothing is booked a second time.
      unknown.add(contract);
      const isFound = await dispatch(askForBooking('book')).catch(() => false);
      if (isFound) unknown.delete(contract);
      else dispatch(tellUnknown());
      return;
    }
    dispatch(takeAnswer(request, answer));
  };

/** Sends a booking, or the new card of one whose card was declined. While something is unanswered, nothing is sent. */
export const callBookingService =
  (request: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCardChange = selectDeclinedCardBooking(getState()).IsCcd;
    await sendOnce(getState, () => dispatch(isCardChange ? updateCardDetails(request) : book(request)));
  };
