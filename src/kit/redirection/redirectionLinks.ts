/*
 * Turns the type, GUID and address of a link into a description of what to open, usually the
 * booking screen with a payload. `getDeepLinkRedirection` starts any reloads and then hands over
 * to `getRedirectionParams`, which reads the query and passes add-on and declined-card links to
 * helpers. The route itself is changed by the caller, using the returned value. Some branches log
 * events while they build the result, so resolve a link once each time it is followed.
 */
import { AdditionalServiceType as services } from '../../common/tables/additionalServices';
import { logEvent } from '../analytics/logMiniAppEvent';
import { EventNames } from '../analytics/tripsEventNames';
import { tripsApp } from '../tripsApp';
import { getQueryParamsFromUrl } from './addressParts';
import type { QueryParams, RedirectionParams, RedirectionPayload } from './redirectionParams';
import {
  DeepLinkType,
  InAppRedirections,
  type ModalState,
  RouteAction,
  type ScreenName,
  screenMap,
  type TripDetailModalTabType,
  type TripDetailsModalTabListType,
  ViewType,
} from './vocabulary';

/**
 * Searched for with `includes`, so it may stand anywhere in the address, but its case must match.
 */
const CARD_DECLINE_PAGE = '/ccdv1/';
/** Flow ID of a link that only shows the booking, since the declined card has been dealt with elsewhere. */
const SHOW_BOOKING_FLOW = 4;

const booking = (payload: RedirectionPayload): RedirectionParams => ({ screen: screenMap.BOOKING, payload });

const sheet = (
  tabType: TripDetailModalTabType,
  tabListType: TripDetailsModalTabListType,
): RedirectionPayload => ({ action: RouteAction.OPEN_MODAL, tabListType, tabType });

const openScreen = (screen: ScreenName): RedirectionPayload => ({
  action: RouteAction.OPEN_SCREEN,
  openScreen: screen,
});

/**
 * Returns a function so that the sheet changes when the callback is run, not while the link is
 * being resolved. The app is looked up at that moment too.
 */
const setTaxiSheet = (state: ModalState) => () => tripsApp().setModalItem('AIRPORT_TAXI', state);

/** Tabs that sell a single add-on, by the add-on's service code. */
const addOnTabs: Readonly<
  Record<string, 'INSURANCE' | 'BOARDING_PASS' | 'BLUE_RIBBON_BAG' | 'TRAVEL_ASSIST_CLASSIC'>
> = {
  [services.Insurance_Basic]: 'INSURANCE',
  [services.Insurance_Upgrade]: 'INSURANCE',
  [services.Travel_Assist_Classic]: 'TRAVEL_ASSIST_CLASSIC',
  [services.Automated_CheckIn]: 'BOARDING_PASS',
  [services.Blue_Ribbon_Bag]: 'BLUE_RIBBON_BAG',
};

/** Returns the target of a link that offers an add-on: the tab of that add-on, or the list of all add-ons. */
export function getADSRedirectionParams(
  guid?: string,
  url?: string,
  query: QueryParams = {},
  fromNotification = false,
): RedirectionParams {
  const source = query.sourceOfOpening || undefined;
  const code = query.ast ?? '';
  // The code comes from the link, so the own-property check keeps a value such as `constructor`
  // from finding an inherited member. Code 10 finds `INSURANCE`; 99 finds nothing and leads to the
  // full list, with the code passed on in the metadata.
  const tab = Object.hasOwn(addOnTabs, code) ? addOnTabs[code] : undefined;
  if (!tab)
    return booking({
      guid,
      url,
      ...sheet('ADDONS', 'TRIP_AND_PAYMENT'),
      metadata: { source, serviceTypeCode: query.ast },
    });
  if (tab === 'BOARDING_PASS' && fromNotification)
    logEvent(EventNames.BOARDING_PASS_NOTIFICATION_CLICKED, { guid, url }, { guid, url });
  // These tabs have the same name as their tab list, so `tab` serves as both.
  return booking({ guid, url, ...sheet(tab, tab), metadata: { source } });
}

function cardDeclinePayload(query: QueryParams, guid?: string): RedirectionPayload {
  const declinePage = openScreen(screenMap.CCD_WEBVIEW);
  // This entry always opens the card page, whatever `ccdFlowId` says, and logs no event here. The
  // flag turns from text into a boolean, and the caller's GUID replaces one in the query.
  if (query.fromHomeScreenUpcomingBooking === 'true')
    return { ...declinePage, queryParams: { ...query, fromHomeScreenUpcomingBooking: true, guid } };
  logEvent(EventNames.CCD_DEEPLINK_CLICKED, query, query);
  // `4` and `4x` both give 4 and show just the booking. A missing or empty ID becomes 1 and `x`
  // becomes NaN; neither equals 4, so the card page opens.
  const flow = Number.parseInt(query.ccdFlowId || '1', 10);
  return { ...(flow === SHOW_BOOKING_FLOW ? { action: RouteAction.NONE } : declinePage), queryParams: query };
}

/** Returns the target of a link. Empty for a type without a target. */
export function getRedirectionParams(
  type?: string,
  guid?: string,
  url = '',
  confirmationGuids?: string[],
  fromNotification = false,
): RedirectionParams {
  const query = getQueryParamsFromUrl(url);
  const metadata = { source: query.sourceOfOpening || undefined };
  // Adds the GUID and address to the payload, so the branches below state just what is particular
  // to them.
  const to = (payload: RedirectionPayload) => booking({ guid, url, ...payload });
  switch (type) {
    case DeepLinkType.ADS:
    case DeepLinkType.ANCILLARIES:
      return getADSRedirectionParams(guid, url, query, fromNotification);
    case DeepLinkType.CONFIRMATION:
    case DeepLinkType.CONFIRMATION_AFTER_BOOKING: {
      // An ordinary confirmation opens the booking and does nothing more. The same link type leads
      // to the card page if the address contains its path.
      if (!url.includes(CARD_DECLINE_PAGE)) return to({ action: RouteAction.NONE });
      // The GUID comes after the query so that the caller's value wins over one in the address.
      const queryParams = { ...query, guid, fromCrossSellBookingNext: true };
      return to({ ...openScreen(screenMap.CCD_WEBVIEW), queryParams, fromNotification });
    }
    case DeepLinkType.BOARDING_PASS:
      return to(sheet('BOARDING_PASS', 'BOARDING_PASS'));
    case DeepLinkType.SEAT_SELECTION:
      return to({ ...sheet('SEAT_MAP', 'SEAT_MAP'), metadata });
    case DeepLinkType.BAGGAGE:
      return to({ ...sheet('BAGS', 'BAGS'), metadata });
    case DeepLinkType.BOOK_HOTEL_CAR:
      return to({ action: RouteAction.SCROLL_TO_VIEW, viewType: ViewType.BOOK_HOTEL_CAR });
    // Scrolls to the taxi that was booked and closes the sheet, whereas `AIRPORT_TAXI` below opens
    // it.
    case DeepLinkType.BOOKED_AIRPORT_TAXI:
      return to({
        action: RouteAction.SCROLL_TO_VIEW,
        viewType: ViewType.AIRPORT_TAXI,
        confirmationGuids,
        renderScreenCallback: setTaxiSheet('CLOSED'),
      });
    // Has no action of its own; the callback does the work by opening the sheet.
    case DeepLinkType.AIRPORT_TAXI:
      return to({ renderScreenCallback: setTaxiSheet('OPEN') });
    case DeepLinkType.CCD:
      return to({ ...cardDeclinePayload(query, guid), fromNotification });
    case DeepLinkType.FRI_SAT_ARC: {
      logEvent(EventNames.FRI_SAT_ARC_DEEPLINK_CLICKED, query, query);
      // The query is spread last so that a link can choose its own flow: `chat_flow_type=GENERAL`
      // replaces `MODIFICATION`, which stays if the link names none.
      const queryParams = { chat_flow_type: 'MODIFICATION', isFriSatArc: true, ...query };
      return to({ action: RouteAction.OPEN_CHATBOT, queryParams, fromNotification });
    }
    case DeepLinkType.CAR_LISTING:
      return to(openScreen(screenMap.CAR_LISTING_WEBVIEW));
    case DeepLinkType.CAR_DETAIL:
      return to({ ...openScreen(screenMap.CAR_CHECKOUT_WEBVIEW), queryParams: query });
    case DeepLinkType.HOTEL_LISTING:
      return to(openScreen(screenMap.HOTEL_LISTING_WEBVIEW));
    case DeepLinkType.HOTEL_DETAIL:
      return to({ ...openScreen(screenMap.HOTEL_CHECKOUT_WEBVIEW), queryParams: query });
    case DeepLinkType.CHATBOT:
      // The chatbot is requested twice, in the payload and as the action of the result itself. The
      // other branches set at most the payload's action.
      return {
        ...to({ action: RouteAction.OPEN_CHATBOT, queryParams: query }),
        action: InAppRedirections.CHATBOT,
      };
    default:
      return {};
  }
}

/**
 * Like `getRedirectionParams`, for a booking that is already on the screen. Supports only links to add-ons (`ADS`),
 * seats and bags.
 */
export function getRedirectionParamsV2(type?: string, guid?: string, url = ''): RedirectionParams {
  if (type === DeepLinkType.ADS) return getADSRedirectionParams(guid, url, getQueryParamsFromUrl(url));
  // Types outside this short list stop here, so the full lookup neither resolves them nor logs
  // their events.
  const opensSection = type === DeepLinkType.SEAT_SELECTION || type === DeepLinkType.BAGGAGE;
  return opensSection ? getRedirectionParams(type, guid, url) : {};
}

/**
 * Returns the target of a link. Also reloads the lists of trips if the link follows a new booking. With `reload`,
 * reloads the lists and the booking.
 */
export function getDeepLinkRedirection(
  type?: string,
  guid?: string,
  url = '',
  reload = false,
  confirmationGuids: string[] = [],
  fromNotification = false,
): RedirectionParams {
  const app = tripsApp();
  // Happens for this type even without `reload`, since the lists loaded earlier cannot contain the
  // new booking.
  if (type === DeepLinkType.CONFIRMATION_AFTER_BOOKING) {
    const ccdOnBooking = url.includes(CARD_DECLINE_PAGE);
    const event = ccdOnBooking
      ? EventNames.CCD_PAGE_SHOWN_AFTER_BOOKING_NEXT
      : EventNames.BOOKING_DETAILS_SHOWN_AFTER_BOOKING_NEXT;
    logEvent(event, { guid }, { guid, ccdOnBooking });
    app.reloadAllTrips();
    app.setRedirectedFromBookingNext(true);
  }
  if (reload) {
    app.reloadAllTrips();
    app.callBooking(guid);
  }
  // The reloads above are started but not awaited, so the target is returned at once and its
  // screen may open before fresh data arrives.
  return getRedirectionParams(type, guid, url, confirmationGuids, fromNotification);
}
