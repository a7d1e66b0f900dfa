import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import { createHttpHooks } from '../../common/http/createHttpHooks';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from './airHistory';
import { airStorage } from './airStorage';
import { service } from './appServices';

const LINK_HANDLER_PATH = '/air/clienthandler';
const HOME_AFTER_END = '?SESSIONTIMEOUT=sessiontimeout';
/**
 * Pages where a flight is being booked or still lacks its card. An expired session must not lead away from them,
 * because another checkout could book the flight again.
 */
const BOOKING_PATHS = ['/air/bookingmidscreen', '/air/ccdpayment'];
const CHECKOUT_PATHS = ['/review', '/pax', '/seatmap', '/book'];

/** If a session ends this soon after its renewal, the renewal has failed. */
const RENEWED_FOR_MS = 120_000;
let renewedAt = Number.NEGATIVE_INFINITY;
const sentAt = new WeakMap<object, { time: number; page: string }>();

/**
 * Renews an expired session by reopening the link that the traveller last used. Ignores responses to requests that were
 * sent before the last renewal. Without a link, or if a renewal has just failed, opens the search form instead.
 */
export async function onNativeSessionExpire(answer?: AxiosResponse): Promise<void> {
  const { time: requestTime, page } = (answer && sentAt.get(answer.config)) ?? {
    time: Date.now(),
    page: '/',
  };
  if (requestTime < renewedAt) return;
  let link: string | null | undefined;
  let fareLink: typeof link;
  try {
    const listingLink = await airStorage.getDataFromLocalStorage<string>('listing_deeplink');
    fareLink = await airStorage.getDataFromLocalStorage<string>('payment_deeplink');
    const inCheckout = CHECKOUT_PATHS.some((path) => airHistory.location.pathname.includes(path));
    link = (inCheckout && fareLink) || listingLink;
  } catch {
    // If no link can be read, the search form is opened.
  }
  const { pathname, search } = airHistory.location;
  if (pathname === LINK_HANDLER_PATH || BOOKING_PATHS.includes(pathname)) return;
  // A traveller who has gone to the search form in the meantime stays there.
  if (pathname === '/' && page !== '/') return;
  if (link && requestTime - renewedAt > RENEWED_FOR_MS) {
    renewedAt = Date.now();
    airHistory.push(`${LINK_HANDLER_PATH}?${link}`);
    // A fare that was still being opened has no link yet, so the results alone would not explain why the traveller is
    // back.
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
