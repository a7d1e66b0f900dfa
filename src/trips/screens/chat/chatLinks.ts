import { isIOS } from '../../../common/platformValues';
import { getUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getRedirectScreenAndAction } from '../../../kit/redirection/pageRedirection';
import { screenMap } from '../../../kit/redirection/vocabulary';
import {
  isInAllowedChatbotStrings,
  isInRestrictedChatbotStrings,
  isTrustedPage,
  openInSystemBrowser,
} from '../../../kit/redirection/webDomains';
import { getActiveScreenSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { navigationRef } from '../../shell/app/navigationRef';
import { setChatbotPending } from '../../shell/chatState/chatActions';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import { setRedirection } from '../../shell/global/globalActions';
import { updateIsRoutingInProgress, updateRoute } from '../../shell/routing/routingActions';

type LinkRequest = { url?: string; navigationType?: string };

const isChatPage = (address: string) => address.split(/\/?[?#]/)[0] === getUrls().CHATBOT;

/**
 * Returns whether the chat page may load an address. Other addresses open in a screen of the app, with the chat
 * minimised, or in the system browser, so that nothing replaces the conversation.
 */
export function mayChatLoad(request: LinkRequest, chat: ChatbotPayload, minimise: () => void): boolean {
  const { url, navigationType } = request;
  if (!url || isChatPage(url)) return true;
  if (isInAllowedChatbotStrings(url) && !isInRestrictedChatbotStrings(url)) return true;
  // On iOS, this function is also called for frames and redirects of the page.
  if (isIOS && navigationType !== 'click') return false;

  if (!isTrustedPage(url)) return openInSystemBrowser(url);

  const { guid, ccdFlowOpenedFrom } = chat;
  const target = getRedirectScreenAndAction(url, { fromCCDWebView: false, ccdFlowOpenedFrom });
  const { screen, payload } = target;
  if (screen === screenMap.SST_WEBVIEW && payload) {
    minimise();
    dispatchTrips(setChatbotPending(true));
    if (navigationRef.isReady())
      navigationRef.navigate(screen, { uri: payload.url, guid, ccdFlowOpenedFrom });
  } else if (screen === screenMap.BOOKING) {
    if (ccdFlowOpenedFrom) logEvent(EventNames.CCD_BOOKING_COMPLETED, { guid }, { guid, ccdFlowOpenedFrom });
    minimise();
    // From the trip lists, the app still has to navigate to the booking.
    if (payload?.guid && getActiveScreenSelector(tripsState()) === screenMap.TRIPS)
      dispatchTrips(updateIsRoutingInProgress(true));
    dispatchTrips(updateRoute(screen, payload));
    dispatchTrips(setRedirection(target));
  } else {
    globalThis.openLink?.(url);
  }
  return false;
}
