import { getKeyValQueryString } from '../../common/links/queryString';
import { airHistory } from '../config/airHistory';

const stepPaths = ['pax', 'review', 'payment', 'book', 'seatmap', 'addon', 'protect', 'hotels'];
const otherPaths = ['editpax', 'ccdpayment', 'applePayError', 'recommendedpayment', 'bookingmidscreen'];
const pathsOf = (names: string[]) => new Set(names.map((name) => `/air/${name}`));
const stepPages = pathsOf(stepPaths);
const checkoutPages = pathsOf([...stepPaths, ...otherPaths]);

export const WAIT_PATH = '/air/bookingmidscreen';

export const isPaymentPage = (): boolean => stepPages.has(airHistory.location.pathname);
/** True on the steps of the checkout, and on the pages of a booking in progress. */
export const isInCheckout = (): boolean => checkoutPages.has(airHistory.location.pathname);
export const isAtWaitPage = (): boolean => airHistory.location.pathname === WAIT_PATH;
/** True on the pages of a booking that was already sent: the wait page, and the page that replaces a declined card. */
export const isAtBooking = (): boolean =>
  isAtWaitPage() || airHistory.location.pathname === '/air/ccdpayment';

/** Pages after a booking. Anyone who has their address can view and change the trip. */
const pagesAfterBooking = new Set([
  '/air/bookingnext',
  '/confirmation',
  '/confirmationnext',
  '/changemytrip',
  '/managemytrip',
  '/tripnext/',
]);

const isAfter = ({ pathname }: { pathname: string }) => pagesAfterBooking.has(pathname);
export const isAfterBooking = (): boolean => isAfter(airHistory.location);

export function closeAfterBookingPages(): void {
  airHistory.removeEntries(isAfter);
  if (isAfter(airHistory.location)) airHistory.goBack();
}

/** Keys are in lower case. */
export const currentQuery = () => getKeyValQueryString(airHistory.location.search);

/** True for a boolean or a text that says "true" in any spelling, because links and lenders write flags differently. */
export const isFlagOn = (flag: unknown): boolean => String(flag).toLowerCase() === 'true';

/** Opens a page unless it is already open. A second history entry would make the back button seem to do nothing. */
export function openPage(pathname: string, search = ''): void {
  const { location } = airHistory;
  if (location.pathname === pathname && location.search === (search && `?${search}`)) return;
  airHistory.push({ pathname, search });
}

/**
 * Returns the index of the passenger that the address marks as edited, or -1. Later pages keep the mark, because the
 * services ask for it.
 */
export function passengerIndexInAddress(): number {
  const { ispaxchange, paxidx } = currentQuery();
  const index = Number.parseInt(ispaxchange || paxidx || '', 10);
  return Number.isNaN(index) ? -1 : index;
}

/** Returns the index of the only passenger that the current page edits, or -1 if it is not limited to one. */
export const editedPassengerIndex = (): number =>
  airHistory.location.pathname === '/air/editpax' ? passengerIndexInAddress() : -1;

/** Pages that belong to a single attempt to book: the wait page, and the fares offered instead of one that sold out. */
const attemptPages = new Set([WAIT_PATH, '/air/recommendedlisting', '/air/recommendedlistingall']);

/** Removes the checkout of a contract from the history once it has ended, so that going back cannot reopen it. */
export function forgetCheckout(locatorKey: string | null | undefined): void {
  airHistory.removeEntries(
    ({ pathname, search }) =>
      attemptPages.has(pathname) ||
      (checkoutPages.has(pathname) && getKeyValQueryString(search).locatorkey === locatorKey),
  );
}

export const forgetWaitPage = (): void => airHistory.removeEntries(({ pathname }) => pathname === WAIT_PATH);

/** Steps that require saved travellers. */
const laterSteps = pathsOf([
  'editpax',
  'seatmap',
  'hotels',
  'addon',
  'protect',
  'book',
  'applePayError',
  'recommendedpayment',
]);

const TRAVELLERS = '/air/pax';
const pagesToForget = new Set([...laterSteps, TRAVELLERS, WAIT_PATH, '/air/ccdpayment']);

/**
 * Returns from a later step to the passenger page. Removes these steps, and the pages of a booking, from the history.
 */
export function returnToTravellers(): void {
  const { pathname, search } = airHistory.location;
  airHistory.removeEntries((entry) => pagesToForget.has(entry.pathname));
  if (laterSteps.has(pathname)) airHistory.replace({ pathname: TRAVELLERS, search });
}

/** Opens an address returned by a service: pages that the app has itself inside the app, all others in the browser. */
export function redirectToLocation(address: string, ownPages: readonly string[] = ['confirmation']): void {
  const link = address.toLowerCase();
  if (!ownPages.some((page) => link.includes(page))) {
    globalThis.openLink?.(link);
    return;
  }
  const query = link.includes('?') ? link.slice(link.indexOf('?') + 1) : '';
  if (link.includes('bookingnext')) openPage('/air/bookingnext', query);
  else openPage('/confirmationnext', `${query}&source=payment`);
}
