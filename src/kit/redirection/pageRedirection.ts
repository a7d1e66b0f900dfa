import { getParsedData } from '../../common/parsedData';
import { getUrls } from '../addresses/siteAddresses';
import { logEvent } from '../analytics/logMiniAppEvent';
import { EventNames } from '../analytics/tripsEventNames';
import { getGuidFromUrl, getQueryParamsFromUrl } from './addressParts';
import { getDeepLinkRedirection } from './redirectionLinks';
import type { RedirectionParams } from './redirectionParams';
import { DeepLinkType, InAppRedirections, RouteAction, screenMap, stackMap } from './vocabulary';

/** Parts of addresses by which the pages are known that the app has a screen for. */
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
  /** The card-decline page itself asks, which must not give way to the self-service tool. */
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

/** The screen that the app has for a page, and what to do there; an empty record for a page without one. */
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

/** The self-service tool ends at the confirmation page; every other page belongs to it. */
export function getSSTRedirectAction(address = ''): RedirectionParams {
  const { confirmationUrl, confirmationNextUrl } = pageParts();
  const isConfirmation = [confirmationUrl, confirmationNextUrl].some(
    (part) => part && address.includes(part),
  );
  return isConfirmation ? getDeepLinkRedirection(DeepLinkType.CONFIRMATION, guidOf(address), address) : {};
}
