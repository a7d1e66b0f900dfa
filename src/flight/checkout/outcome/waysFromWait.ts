import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { getKeyValQueryString } from '../../../common/queryString';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { FlightState, FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { forgetWait, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { takeProtection } from '../payment/addedProtection';
import { presentPurchase } from '../payment/presentPurchase';

// Where the wait's questions and messages lead.

/**
 * After a message why nothing was booked: opens the page where the traveller can correct that. It is the book step, or
 * the traveller with the e-mail address.
 */
export function closePopup(location: Pick<HistoryLocation, 'search'>, status?: string | null): void {
  const { locatorkey, cid } = getKeyValQueryString(location.search);
  const query = `&locatorkey=${locatorkey}&cid=${cid}`;
  if (status === 'INVALIDEMAIL') openPage('/air/editpax', `${query}&paxidx=0`);
  else openPage('/air/book', query);
  forgetWait();
}

const openBookStep = (state: FlightState): void => {
  const { locatorkey, cid } = selectMidScreen(state);
  openPage('/air/book', `locatorKey=${locatorkey}&cid=${cid}`);
};

/** Where the wait leads when its offer is refused: back to the book step, or to the results. */
export const handlePaymentRedirection =
  (choice?: string): FlightThunk =>
  (_dispatch, getState) => {
    const state = getState();
    if (choice === 'book') openBookStep(state);
    else openPage('/air/listing', selectListing(state).search || selectPayment(state).search);
    forgetWait();
  };

export const handlePaymentRedirectionOnSoldOut = (): FlightThunk => (dispatch, getState) => {
  dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'NONE' });
  openPage('/air/listing', `${selectPayment(getState()).search}&issoldout=true`);
  forgetWait();
};

const TO_BOOK_STEP = 1;

/** After a new price, or a second booking like the first, that the traveller refuses. */
export const rejectRebook =
  (choice: number): FlightThunk =>
  (dispatch, getState) => {
    // What is accepted already is being booked: leaving now would lose sight of it.
    if (presentPurchase(getState).unanswered) return;
    logEvent({ ...analyticsEvents.bookingPriceChange, Label: 'declined' });
    const { locatorkey, cid } = selectMidScreen(getState());
    dispatch(takeProtection(contractName(locatorkey, cid)));
    if (choice === TO_BOOK_STEP) openBookStep(getState());
    else openPage('/air/listing', selectPayment(getState()).search);
    forgetWait();
  };

/**
 * Opens an earlier booking: one with a confirmation page inside the app, any other address in the browser, and the list
 * of trips where the service names none. Addresses of services come with and without a scheme.
 */
export function openEarlierBooking(link: string | null | undefined): void {
  const address = link || globalThis.torvikSetting.LinkSettings.CheckMyBooking;
  if (!address) return;
  if (address.includes('/confirmation'))
    openPage('/confirmationnext', `guid=${address.split('?guid=')[1] ?? ''}`);
  else globalThis.openLink?.(/^[a-z]+:/i.test(address) ? address : `https:${address}`);
}
