import type { HistoryLocation } from '../../../common/links/createMemoryHistory';
import { getKeyValQueryString } from '../../../common/links/queryString';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { FlightState, FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectSearchQuery } from '../../store/payment/paymentSelectors';
import { forgetWaitPage, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { clearAddedProtection } from '../payment/addedProtection';
import { purchaseState } from '../payment/purchaseState';

/**
 * Closes the message that explains why nothing was booked, and opens the page where the traveller can correct the
 * cause: the book step, or the form with the email address.
 */
export function closePopup(location: Pick<HistoryLocation, 'search'>, status?: string | null): void {
  const { locatorkey, cid } = getKeyValQueryString(location.search);
  const query = `&locatorkey=${locatorkey}&cid=${cid}`;
  if (status === 'INVALIDEMAIL') openPage('/air/editpax', `${query}&paxidx=0`);
  else openPage('/air/book', query);
  forgetWaitPage();
}

const openBookStep = (state: FlightState): void => {
  const { locatorkey, cid } = selectMidScreen(state);
  openPage('/air/book', `locatorKey=${locatorkey}&cid=${cid}`);
};

/** Leaves the wait page for the book step if `choice` is "book", otherwise for the results. */
export const handlePaymentRedirection =
  (choice?: string): FlightThunk =>
  (_dispatch, getState) => {
    const state = getState();
    if (choice === 'book') openBookStep(state);
    else openPage('/air/listing', selectListing(state).search || selectPayment(state).search);
    forgetWaitPage();
  };

export const handlePaymentRedirectionOnSoldOut = (): FlightThunk => (dispatch, getState) => {
  dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'NONE' });
  openPage('/air/listing', `${selectSearchQuery(getState())}&issoldout=true`);
  forgetWaitPage();
};

const TO_BOOK_STEP = 1;

/** Leaves the wait page after the traveller has refused a new price or a similar booking. */
export const rejectRebook =
  (choice: number): FlightThunk =>
  (dispatch, getState) => {
    // An offer that was already accepted is being booked. Leaving now would hide its outcome.
    if (purchaseState(getState).runningAttempt) return;
    logEvent({ ...analyticsEvents.bookingPriceChange, Label: 'declined' });
    const { locatorkey, cid } = selectMidScreen(getState());
    dispatch(clearAddedProtection(contractName(locatorkey, cid)));
    if (choice === TO_BOOK_STEP) openBookStep(getState());
    else openPage('/air/listing', selectSearchQuery(getState()));
    forgetWaitPage();
  };

/**
 * Opens an earlier booking: a confirmation page inside the app, any other URL in the browser. Without a URL from the
 * service, the list of trips opens. Services send URLs with or without a scheme.
 */
export function openEarlierBooking(link: string | null | undefined): void {
  const address = link || globalThis.torvikSetting.LinkSettings.CheckMyBooking;
  if (!address) return;
  if (address.includes('/confirmation'))
    openPage('/confirmationnext', `guid=${address.split('?guid=')[1] ?? ''}`);
  else globalThis.openLink?.(/^[a-z]+:/i.test(address) ? address : `https:${address}`);
}
