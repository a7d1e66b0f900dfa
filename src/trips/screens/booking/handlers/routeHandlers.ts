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
import type { ChatHandlers, DeclinedCardLink } from './chatHandlers';
import type { PageHost } from './pageHost';
import { sheetUnavailableText, taxiUnavailableText } from './unavailableTexts';
import type { WebPageHandlers } from './webPageHandlers';

/** Time after following a link during which screens change without animation, in ms. */
const NO_ANIMATION_MS = 2000;

type Route = RoutePayload & {
  /** Only brings the booking page to the front. */
  renderScreen?: boolean;
};
type Targets = WebPageHandlers & ChatHandlers & { onChangeTabList: ChangeTabList };

export function popToBookingPage(navigation: PageHost['navigation']): void {
  if (!navigation.isFocused()) navigation.popTo(screenMap.BOOKING, { scrollToTop: true });
}

/**
 * Closes the taxi search and says why, if the booking cannot have a taxi. Runs after the link's own callback, which
 * alone knows that the link opens the search. A page that failed to load says so itself.
 */
function closeTaxiIfUnavailable(page: BookingPage): void {
  const isOpen = getModalItem('AIRPORT_TAXI', getModalListSelector(tripsState())).modalState === 'OPEN';
  const message = taxiUnavailableText(page);
  if (!isOpen || !(message || page.hasFailed)) return;
  setModalItem('AIRPORT_TAXI', 'CLOSED');
  if (message) alertDialog(message);
}

/** Returns the functions that follow a link or a redirection to the booking on the screen. */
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
        const message = sheetUnavailableText(page(), payload.tabListType);
        if (message) return alertDialog(message);
        // If the page failed to load, the seat map would offer seats as soon as the details arrive. The seats tab first
        // checks whether seats can be chosen.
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
        // `confirmationGuids` are the bookings made before, so the new transfer is the one that is not among them.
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
    popToBookingPage(navigation);
    if (payload.renderScreen) return;
    follow(screen, payload);
    payload.renderScreenCallback?.();
    closeTaxiIfUnavailable(page());
    setTimeout(() => dispatchTrips(updateAnimationEnabledOnRouting(true)), NO_ANIMATION_MS);
  };

  return {
    handleRouting,
    onChangeScreen,
  };
}
