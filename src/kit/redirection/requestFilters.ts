import { logEvent } from '../analytics/logMiniAppEvent';
import { EventNames } from '../analytics/tripsEventNames';
import { tripsApp } from '../tripsApp';
import { getRedirectScreenAndAction, getSSTRedirectAction, type RedirectOptions } from './pageRedirection';
import { screenMap } from './vocabulary';
import { isTrustedPage, openInSystemBrowser, openUrlsExternally } from './webDomains';

// Each filter is called before a page inside the app loads an address, and returns true if the page may load it.
// Otherwise, the filter has opened the system's browser or one of the app's screens instead.

export type PageRequest = { url?: string; isTopFrame?: boolean; navigationType?: string };

/**
 * iPhones also send requests for content embedded in a page, such as a bank's card check. That content may always load.
 */
const isPartOfPage = ({ isTopFrame, navigationType }: PageRequest): boolean =>
  isTopFrame === false && navigationType !== 'click';

export function webviewRequestChangeHandler(
  request: PageRequest,
  options: RedirectOptions = {},
  onRedirect?: () => void,
): boolean {
  const { url } = request;
  if (!url || isPartOfPage(request)) return true;
  if (!isTrustedPage(url)) return openInSystemBrowser(url);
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

/** For the page on which the traveller replaces a declined card. */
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
    // The page of the booking still shows the declined card.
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

/** `carRecommendationEntry` is the place in the app where the traveller chose to see cars. */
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
  if (!isTrustedPage(url)) return openInSystemBrowser(url);
  const { screen, payload } = getSSTRedirectAction(url);
  if (screen !== screenMap.BOOKING) return openUrlsExternally(url);
  logEvent(EventNames.SST_EXCHANGE_COMPLETED, { guid: payload?.guid }, { url });
  // The page of the booking still shows the booking before the change.
  tripsApp().reloadAllTrips();
  if (payload?.guid) tripsApp().callBooking(payload.guid);
  tripsApp().updateRoute(screen, payload);
  tripsApp().setActiveWebView();
  return false;
}
