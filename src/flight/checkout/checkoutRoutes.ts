import { getKeyValQueryString } from '../../common/queryString';
import { airHistory } from '../config/airHistory';

const stepPaths = ['pax', 'review', 'payment', 'book', 'seatmap', 'addon', 'protect', 'hotels'];
const otherPaths = ['editpax', 'ccdpayment', 'applePayError', 'recommendedpayment', 'bookingmidscreen'];
const pathsOf = (names: string[]) => new Set(names.map((name) => `/air/${name}`));
const stepPages = pathsOf(stepPaths);
const checkoutPages = pathsOf([...stepPaths, ...otherPaths]);

export const WAIT_PATH = '/air/bookingmidscreen';

export const isPaymentPage = (): boolean => stepPages.has(airHistory.location.pathname);
/** The steps, and the pages that belong to a booking on its way. */
export const isInCheckout = (): boolean => checkoutPages.has(airHistory.location.pathname);
export const isAtWait = (): boolean => airHistory.location.pathname === WAIT_PATH;
/** The pages of a booking that was sent: they show, and charge, the card that it was sent with. */
export const isAtBooking = (): boolean => isAtWait() || airHistory.location.pathname === '/air/ccdpayment';

/** What follows a booking: anybody with its address can see the trip, and change it. */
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

/** Closes them, and no step back leads there. */
export function leaveAfterBooking(): void {
  airHistory.forget(isAfter);
  if (isAfter(airHistory.location)) airHistory.goBack();
}

/** The query of the page on show; its keys are in lower case. */
export const currentQuery = () => getKeyValQueryString(airHistory.location.search);

/** Links and lenders spell their flags in many ways. */
export const isFlagOn = (flag: unknown): boolean => String(flag).toLowerCase() === 'true';

/** Opens a page. The one on show is not opened again: a second entry would make the step back seem dead. */
export function openPage(pathname: string, search = ''): void {
  const { location } = airHistory;
  if (location.pathname === pathname && location.search === (search && `?${search}`)) return;
  airHistory.push({ pathname, search });
}

/** The passenger whom the address names as edited; -1 for none. Later pages keep it, and the services ask for it. */
export function namedPassenger(): number {
  const { ispaxchange, paxidx } = currentQuery();
  const index = Number.parseInt(ispaxchange || paxidx || '', 10);
  return Number.isNaN(index) ? -1 : index;
}

/** The passenger whom alone the page on show is to edit; -1 for none. */
export const editedPassenger = (): number =>
  airHistory.location.pathname === '/air/editpax' ? namedPassenger() : -1;

/** They belong to one attempt: the wait, and the fares that were offered in place of a lost one. */
const passingPages = new Set([WAIT_PATH, '/air/recommendedlisting', '/air/recommendedlistingall']);

/** Takes the checkout of a contract out of the history once it has ended, so that nobody steps back into it. */
export function forgetCheckout(locatorKey: string | null | undefined): void {
  airHistory.forget(
    ({ pathname, search }) =>
      passingPages.has(pathname) ||
      (checkoutPages.has(pathname) && getKeyValQueryString(search).locatorkey === locatorKey),
  );
}

export const forgetWait = (): void => airHistory.forget(({ pathname }) => pathname === WAIT_PATH);

/** These steps stand on travellers who are known. */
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
const forgotten = new Set([...laterSteps, TRAVELLERS, WAIT_PATH, '/air/ccdpayment']);

/** From later steps the app goes back to the travellers' page. No step back leads past it, or to a booking. */
export function returnToTravellers(): void {
  const { pathname, search } = airHistory.location;
  airHistory.forget((entry) => forgotten.has(entry.pathname));
  if (laterSteps.has(pathname)) airHistory.replace({ pathname: TRAVELLERS, search });
}

/** Follows an address that a service names: what the app shows opens inside it, the rest in the browser. */
export function redirectToLocation(address: string, ownPages: readonly string[] = ['confirmation']): void {
  const link = address.toLowerCase();
  if (!ownPages.some((word) => link.includes(word))) {
    globalThis.openLink?.(link);
    return;
  }
  const query = link.includes('?') ? link.slice(link.indexOf('?') + 1) : '';
  if (link.includes('bookingnext')) openPage('/air/bookingnext', query);
  else openPage('/confirmationnext', `${query}&source=payment`);
}
