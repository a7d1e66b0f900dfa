import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import { createHttpHooks } from '../../common/createHttpHooks';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from './airHistory';
import { airStorage } from './airStorage';
import { service } from './appServices';

const WAY_BACK = '/air/clienthandler';
const HOME_AFTER_END = '?SESSIONTIMEOUT=sessiontimeout';
/** While a flight is being booked, or lacks its card, only the outcome leads on: another checkout could book it again. */
const BOOKING_PATHS = ['/air/bookingmidscreen', '/air/ccdpayment'];
const CHECKOUT_PATHS = ['/review', '/pax', '/seatmap', '/book'];

/** A session that ends so soon after the last renewal was not renewed. */
const RENEWED_FOR_MS = 120_000;
let renewedAt = Number.NEGATIVE_INFINITY;
const sentAt = new WeakMap<object, { time: number; page: string }>();

/**
 * Leads back into the flight flow through the link that the traveller last came by. Several answers may tell of one
 * end. Where that did not help once, it would not help again: then the search form is the way on.
 */
export async function onNativeSessionExpire(answer?: AxiosResponse): Promise<void> {
  const { time: asked, page } = (answer && sentAt.get(answer.config)) ?? { time: Date.now(), page: '/' };
  if (asked < renewedAt) return;
  let link: string | null | undefined;
  let fareLink: typeof link;
  try {
    const listingLink = await airStorage.getDataFromLocalStorage<string>('listing_deeplink');
    fareLink = await airStorage.getDataFromLocalStorage<string>('payment_deeplink');
    const inCheckout = CHECKOUT_PATHS.some((path) => airHistory.location.pathname.includes(path));
    link = (inCheckout && fareLink) || listingLink;
  } catch {
    // Without a readable link the search form is the way back.
  }
  const { pathname, search } = airHistory.location;
  if (pathname === WAY_BACK || BOOKING_PATHS.includes(pathname)) return;
  // Whoever has left for the search form in the meantime needs no way back.
  if (pathname === '/' && page !== '/') return;
  if (link && asked - renewedAt > RENEWED_FOR_MS) {
    renewedAt = Date.now();
    airHistory.push(`${WAY_BACK}?${link}`);
    // A fare that was still being opened has no link yet: the results alone would not say why they are back.
    if (pathname === '/air/review' && !fareLink)
      alertDialog('', globalThis.iLn.ListingResources.FareNotOpened);
    return;
  }
  if (pathname === '/' && search === HOME_AFTER_END) return;
  airHistory.push(`/${HOME_AFTER_END}`);
  alertDialog('', globalThis.iLn.ListingResources.SearchSessionOver);
}

const hooks = createHttpHooks({ spinner: () => service('spinner'), onSessionExpire: onNativeSessionExpire });
export const { responseInterCeptor, removeAjaxLoader, showHideAnimationLoader } = hooks;

export function requestInterceptor<Settings extends InternalAxiosRequestConfig>(
  settings: Settings,
): Settings {
  sentAt.set(settings, { time: Date.now(), page: airHistory.location.pathname });
  return hooks.requestInterceptor(settings);
}

export default { responseInterCeptor, requestInterceptor, removeAjaxLoader };
