import { logEvent } from '../analytics/logMiniAppEvent';
import { EventNames } from '../analytics/tripsEventNames';
import { tripsApp } from '../tripsApp';
import { getRedirectScreenAndAction, getSSTRedirectAction, type RedirectOptions } from './pageRedirection';
import { screenMap } from './vocabulary';
import { isTrustedPage, leaveToBrowser, openUrlsExternally } from './webDomains';

// Each filter is asked before a page inside the app loads an address. It answers whether the page may; if not, the
// address has gone to the system's browser, or a screen of the app has taken its place.

export type PageRequest = { url?: string; isTopFrame?: boolean; navigationType?: string };

/** iPhones ask for what a page holds as well, such as a bank's check of a card. It belongs to its page. */
const isPartOfPage = ({ isTopFrame, navigationType }: PageRequest): boolean =>
  isTopFrame === false && navigationType !== 'click';

export function webviewRequestChangeHandler(
  request: PageRequest,
  options: RedirectOptions = {},
  onRedirect?: () => void,
): boolean {
  const { url } = request;
  if (!url || isPartOfPage(request)) return true;
  if (!isTrustedPage(url)) return leaveToBrowser(url);
  const { screen, payload } = getRedirectScreenAndAction(url, options);
  if (!screen) return openUrlsExternally(url);
  onRedirect?.();
  const app = tripsApp();
  app.resetWebViewActiveTab();
  app.setActiveWebView();
  app.updateRoute(screen, payload);
  return false;
}

type CardDeclineOptions = RedirectOptions & {
  guid?: string;
  fromDeeplink?: boolean;
  ccdFlowId?: string | number;
  ccdFromHomeScreenUpcomingBooking?: boolean;
  fromCrossSellBookingNext?: boolean;
};

/** For the page on which another card takes the place of a declined one. */
export const ccdWeviewRequestChangeHandler = (
  request: PageRequest,
  options: CardDeclineOptions = {},
): boolean =>
  webviewRequestChangeHandler(request, options, () => {
    const log = (name: string) => logEvent(name, options, options);
    if (options.fromDeeplink) log(EventNames.CCD_BOOKING_COMPLETED_FROM_CCD_WEBVIEW_OPENED_FROM_DEEPLINK);
    if (options.ccdFromHomeScreenUpcomingBooking)
      log(EventNames.CCD_BOOKING_COMPLETED_FROM_CCD_WEBVIEW_OPENED_FROM_HOME_SCREEN_UPCOMING_BOOKING);
    log(EventNames.CCD_BOOKING_COMPLETED_FROM_CCD_WEBVIEW);
    tripsApp().reloadAllTrips();
    // Its page still has the declined card.
    tripsApp().callBooking(options.guid);
  });

export function airportTaxiWeviewRequestChangeHandler(
  request: PageRequest,
  guid?: string,
  confirmationGuids?: string[],
  options: RedirectOptions = {},
): boolean {
  const forTaxi = { ...options, redirectionForAirportTaxi: true, confirmationGuids };
  return webviewRequestChangeHandler(request, forTaxi, () => {
    const values = { ...forTaxi, guid };
    logEvent(EventNames.AIRPORT_TAXI_PURCHASE_SUCCESSFUL, values, values);
  });
}

/** `carRecommendationEntry` tells where in the app the way to the car began. */
export const carWebviewRequestChangeHandler = (
  request: PageRequest,
  guid?: string,
  carRecommendationEntry?: string,
  flowType?: unknown,
): boolean =>
  webviewRequestChangeHandler(request, {}, () => {
    const values = { carRecommendationEntry, flowType };
    logEvent(EventNames.CAR_PURCHASE_SUCCESSFUL, { guid, ...values }, values);
  });

export const hotelWebviewRequestChangeHandler = (
  request: PageRequest,
  guid?: string,
  hotelRecommendationEntry?: string,
  flowType?: unknown,
): boolean =>
  webviewRequestChangeHandler(request, {}, () => {
    const values = { hotelRecommendationEntry, flowType };
    logEvent(EventNames.HOTEL_PURCHASE_SUCCESSFUL, { guid, ...values }, values);
  });

/** For the tool with which travellers change and cancel bookings themselves. */
export function sstWebViewRequestChangeHandler(request: PageRequest): boolean {
  const { url } = request;
  if (!url || isPartOfPage(request)) return true;
  if (!isTrustedPage(url)) return leaveToBrowser(url);
  const { screen, payload } = getSSTRedirectAction(url);
  if (screen !== screenMap.BOOKING) return openUrlsExternally(url);
  logEvent(EventNames.SST_EXCHANGE_COMPLETED, { guid: payload?.guid }, { url });
  // Its page still has what was changed here.
  tripsApp().reloadAllTrips();
  if (payload?.guid) tripsApp().callBooking(payload.guid);
  tripsApp().updateRoute(screen, payload);
  tripsApp().setActiveWebView();
  return false;
}
