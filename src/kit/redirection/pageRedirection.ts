import { getParsedData } from '../../common/storage/parsedData';
import { getUrls } from '../addresses/siteAddresses';
import { logEvent } from '../analytics/logMiniAppEvent';
import { EventNames } from '../analytics/tripsEventNames';
import { getGuidFromUrl, getQueryParamsFromUrl } from './addressParts';
import { getDeepLinkRedirection } from './redirectionLinks';
import type { RedirectionParams } from './redirectionParams';
import { DeepLinkType, InAppRedirections, RouteAction, screenMap, stackMap } from './vocabulary';

/** Parts of addresses that identify the web pages for which the app has a screen of its own. */
type PageParts = {
  [Page in
    | 'tripnext'
    | 'deals'
    | 'confirmationUrl'
    | 'confirmationNextUrl'
    | 'baggageAncillaryUrl'
    | 'seatSelectionUrl'
    | 'tripsUrl'
    | 'accountDetailsUrl'
    | 'ccdUrl'
    | 'modifyBookingUrl'
    | 'cancelBookingUrl']?: string;
};

export type RedirectOptions = {
  /** The request comes from the card-decline page, which must not be replaced by the self-service tool. */
  fromCCDWebView?: boolean;
  ccdFlowOpenedFrom?: string;
  redirectionForAirportTaxi?: boolean;
  confirmationGuids?: string[];
};

const pageParts = (): PageParts =>
  getParsedData<PageParts | null>(
    globalThis.torvikSetting?.LinkSettings?.SelfServe_RedirectionsFromWebview,
    {},
  ) ?? {};

function guidOf(address: string): string | undefined {
  const { guid, transactionGuid } = getQueryParamsFromUrl(address);
  return guid || transactionGuid || getGuidFromUrl(address);
}

/**
 * Returns the app's screen for a web page and the action on that screen. Empty if the app has no screen for the page.
 * For a `tripnext` page, also reloads the trips and the booking.
 */
export function getRedirectScreenAndAction(address = '', options: RedirectOptions = {}): RedirectionParams {
  const page = address.toLowerCase().replace(/\/$/, '');
  const parts = pageParts();
  const holds = (...names: (keyof PageParts)[]) =>
    names.some((name) => parts[name] && page.includes(parts[name]));
  const guid = guidOf(address);

  if (holds('baggageAncillaryUrl')) return getDeepLinkRedirection(DeepLinkType.BAGGAGE, guid, address);
  if (holds('seatSelectionUrl')) return getDeepLinkRedirection(DeepLinkType.SEAT_SELECTION, guid, address);
  if (holds('confirmationUrl', 'confirmationNextUrl'))
    return getDeepLinkRedirection(DeepLinkType.CONFIRMATION, guid, address);
  if (parts.tripnext && guid && page.includes(`${parts.tripnext}/${guid.toLowerCase()}`)) {
    const type = options.redirectionForAirportTaxi
      ? DeepLinkType.BOOKED_AIRPORT_TAXI
      : DeepLinkType.CONFIRMATION;
    return getDeepLinkRedirection(type, guid, address, true, options.confirmationGuids);
  }
  if (holds('deals')) return { screen: stackMap.DEALS_STACK, payload: { action: RouteAction.CHANGE_TAB } };
  if (holds('tripsUrl'))
    return { screen: screenMap.BOOKING, action: InAppRedirections.TRIP_LISTING, payload: {} };
  if (holds('accountDetailsUrl'))
    return { screen: screenMap.BOOKING, action: InAppRedirections.ACCOUNT_DETAILS, payload: {} };
  if ((!options.fromCCDWebView && holds('ccdUrl')) || holds('modifyBookingUrl', 'cancelBookingUrl')) {
    const { ccdFlowOpenedFrom } = options;
    logEvent(EventNames.CCD_LINK_OPENED_FROM_CHAT, { guid }, { guid, ccdFlowOpenedFrom });
    return { screen: screenMap.SST_WEBVIEW, payload: { url: address } };
  }
  const { ZENTARO, ZENTARO_MWEB } = getUrls();
  if (page && [ZENTARO, ZENTARO_MWEB].some((home) => home?.toLowerCase() === page))
    return getDeepLinkRedirection(DeepLinkType.CONFIRMATION, guid, address);
  return {};
}

/**
 * Returns a redirection for the confirmation page only, where the self-service tool ends. All other pages belong to the
 * tool.
 */
export function getSSTRedirectAction(address = ''): RedirectionParams {
  const { confirmationUrl, confirmationNextUrl } = pageParts();
  const isConfirmation = [confirmationUrl, confirmationNextUrl].some(
    (part) => part && address.includes(part),
  );
  return isConfirmation ? getDeepLinkRedirection(DeepLinkType.CONFIRMATION, guidOf(address), address) : {};
}
