import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import type { RedirectionPayload } from '../../../../kit/redirection/redirectionParams';
import { screenMap } from '../../../../kit/redirection/vocabulary';
import { alertDialog } from '../../../../platform/alertDialog';
import { getMostRecentlyBookedGuid } from '../../../domain/booking/connectedBookings';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { ChatbotFlowType } from '../../../domain/vocabulary/chat';
import {
  CarRecommendationEntrySource,
  HotelRecommendationEntrySource,
} from '../../../domain/vocabulary/recommendationKinds';
import { openChatbot } from '../../../shell/chatState/openChat';
import { getModalItem, getModalListSelector, setModalItem } from '../../../shell/modals/modalCalls';
import { type RoutePayload, updateAnimationEnabledOnRouting } from '../../../shell/routing/routingActions';
import type { ChangeTabList } from '../../details/detailsRecords';
import type { BookingPage } from '../page/useBookingPage';
import { sectionKeys } from '../sectionKeys';
import type { ChatHandlers, DeclinedCardLink } from './chats';
import { wordInsteadOfSheet, wordInsteadOfTaxi } from './linkedSheets';
import type { PageHost } from './pageHost';
import type { WebPageHandlers } from './webPages';

/** How long after a route the screens change without being animated. */
const STILL_MS = 2000;

type Route = RoutePayload & {
  /** Only brings the page forward. */
  renderScreen?: boolean;
};
type Targets = WebPageHandlers & ChatHandlers & { onChangeTabList: ChangeTabList };

/** Comes back from what lies over the page. */
export function bringForward(navigation: PageHost['navigation']): void {
  if (!navigation.isFocused()) navigation.popTo(screenMap.BOOKING, { scrollToTop: true });
}

/** Only its own callback knows that a link opens the search for a taxi. A page that failed says so by itself. */
function refuseTaxi(page: BookingPage): void {
  const isOpen = getModalItem('AIRPORT_TAXI', getModalListSelector(tripsState())).modalState === 'OPEN';
  const word = wordInsteadOfTaxi(page);
  if (!isOpen || !(word || page.hasFailed)) return;
  setModalItem('AIRPORT_TAXI', 'CLOSED');
  if (word) alertDialog(word);
}

/** Follows a link or a redirection that names the booking on the screen. */
export function routeHandlers({ page, navigation, scrollTo }: PageHost, targets: Targets) {
  const onChangeScreen = (screen?: string, guid?: string, payload: RedirectionPayload = {}) => {
    const { DEEPLINK } = HotelRecommendationEntrySource;
    switch (screen) {
      case screenMap.HOTEL_LISTING_WEBVIEW:
        return targets.openWebView(screen, { guid, hotelRecommendationEntry: DEEPLINK });
      case screenMap.CAR_LISTING_WEBVIEW:
        return targets.openWebView(screen, {
          guid,
          carRecommendationEntry: CarRecommendationEntrySource.DEEPLINK,
        });
      case screenMap.CAR_CHECKOUT_WEBVIEW:
      case screenMap.HOTEL_CHECKOUT_WEBVIEW:
        return targets.openWebView(screen, payload.queryParams);
      case screenMap.VISA_REQUIREMENT_WEBVIEW:
        return void targets.onVisaRequirementAction(guid);
      case screenMap.CCD_WEBVIEW:
        return targets.onCCD(true, true, payload.fromNotification, payload.queryParams as DeclinedCardLink);
      default:
        return undefined;
    }
  };

  const follow = (screen: string, payload: Route) => {
    const { action, queryParams = {}, metadata } = payload;
    const { guid, confirmationTrip } = page();
    switch (action) {
      case 'OPEN_MODAL': {
        const word = wordInsteadOfSheet(page(), payload.tabListType);
        if (word) return alertDialog(word);
        // The map would let him choose as soon as the details come. His seats first tell whether he may.
        if (payload.tabListType === 'SEAT_MAP' && page().hasFailed)
          return targets.onChangeTabList('SEATS', 'SEATS', true, metadata);
        return targets.onChangeTabList(
          payload.tabListType ?? 'NONE',
          payload.tabType ?? 'NONE',
          true,
          metadata,
        );
      }
      case 'OPEN_SCREEN':
        return onChangeScreen(payload.openScreen ?? screen, payload.guid, payload);
      case 'OPEN_CHATBOT': {
        const type = String(queryParams.chat_flow_type || ChatbotFlowType.GENERAL).toUpperCase();
        return openChatbot({
          guid,
          type: type as ChatbotFlowType,
          chatMedium: queryParams.chat_medium as string | undefined,
          isFriSatArc: queryParams.isFriSatArc as boolean | undefined,
        });
      }
      case 'SCROLL_TO_VIEW': {
        if (payload.viewType === 'BOOK_HOTEL_CAR') return scrollTo(sectionKeys.hotels);
        // The guids are of what was booked before, so that the new ride is the one that is not among them.
        const ride = getMostRecentlyBookedGuid(confirmationTrip, guid, payload.confirmationGuids, true);
        return ride ? scrollTo(`dp-${ride}`) : undefined;
      }
      default:
        return undefined;
    }
  };

  const handleRouting = (screen: string, payload: Route = {}) => {
    logEvent(EventNames.HANDLE_ROUTING_TRIGGER, { screen, payload, guid: page().guid }, { screen, payload });
    if (payload.renderScreen) payload.renderScreenCallback?.();
    bringForward(navigation);
    if (payload.renderScreen) return;
    follow(screen, payload);
    payload.renderScreenCallback?.();
    refuseTaxi(page());
    setTimeout(() => dispatchTrips(updateAnimationEnabledOnRouting(true)), STILL_MS);
  };

  return {
    handleRouting,
    onChangeScreen,
  };
}
