import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { screenMap } from '../../../../kit/redirection/vocabulary';
import { ChatbotFlowType } from '../../../domain/vocabulary/chat';
import { CCD_FLOW_ENTRY, type CcdFlowEntry } from '../../../shell/chatState/chatRecords';
import { openChatbot } from '../../../shell/chatState/openChat';
import type { PageHost } from './pageHost';
import type { WebPageHandlers } from './webPageHandlers';

function entryOf(opensPage: boolean, fromDeeplink: boolean, fromHomeScreen: boolean): CcdFlowEntry {
  if (!opensPage) return CCD_FLOW_ENTRY.TRIP_ACTION;
  if (!fromDeeplink) return CCD_FLOW_ENTRY.TRIP_ALERT;
  return fromHomeScreen ? CCD_FLOW_ENTRY.HOME_SCREEN_UPCOMING_BOOKING : CCD_FLOW_ENTRY.DEEPLINK;
}

export type DeclinedCardLink = { guid?: string; fromHomeScreenUpcomingBooking?: boolean } & Record<
  string,
  unknown
>;

/**
 * Returns the handlers that open a chat, or the page for a declined card. The chat can help with a declined card, too.
 */
export function chatHandlers({ page }: PageHost, { openWebView }: WebPageHandlers) {
  const onOpenChatbot = (guid?: string, type?: ChatbotFlowType, ccdFlowOpenedFrom?: CcdFlowEntry) =>
    openChatbot({ guid, tid: page().tid, type, ccdFlowOpenedFrom });
  const openChatAbout = (type: ChatbotFlowType) => onOpenChatbot(page().guid, type);

  const onCCD = (
    opensPage = true,
    fromDeeplink = false,
    fromNotification = false,
    link: DeclinedCardLink = {},
  ) => {
    const { guid } = page();
    const fromHomeScreen = link.fromHomeScreenUpcomingBooking ?? false;
    const entry = entryOf(opensPage, fromDeeplink, fromHomeScreen);
    const values = { guid, ccdFlowOpenedFrom: entry, fromDeeplink, fromNotification, ...link };
    const log = (event: string) => logEvent(event, values, values);
    if (opensPage && fromDeeplink && fromHomeScreen)
      log(EventNames.CCD_FLOW_OPENED_FROM_HOME_SCREEN_UPCOMING_BOOKING);
    if (fromDeeplink) log(EventNames.CCD_FLOW_OPENED_FROM_DEEPLINK);
    if (!opensPage) {
      log(EventNames.CHAT_CCD_FLOW_OPENED);
      onOpenChatbot(guid, ChatbotFlowType.CCD, entry);
      return;
    }
    log(EventNames.CCD_FLOW_OPENED);
    openWebView(screenMap.CCD_WEBVIEW, {
      ...link,
      fromDeeplink,
      guid: link.guid || guid,
      ccdFromHomeScreenUpcomingBooking: fromHomeScreen,
    });
  };

  return {
    onOpenChatbot,
    openChatAbout,
    onCCD,
    onScheduleChange: () => openChatAbout(ChatbotFlowType.SCHEDULE_CHANGE),
  };
}

export type ChatHandlers = ReturnType<typeof chatHandlers>;
