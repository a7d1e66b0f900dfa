import { type RefObject, useEffect, useState } from 'react';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { AgentState, ChatbotEventType, ChatbotState } from '../../domain/vocabulary/chat';
import { setChatbotState, setChatbotUri } from '../../shell/chatState/chatActions';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import {
  getAgentStateSelector,
  getChatbotPayloadSelector,
  getChatbotStateSelector,
  getChatbotUriSelector,
  getChatbotVisibleSelector,
} from '../../shell/chatState/chatSelectors';
import { NO_INTENT_TRIGGER_LIST } from '../../shell/chatState/openChat';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { ChatPage } from './ChatbotWebView';
import { chatAddress } from './chatAddress';

/**
 * True if the minimised page is about the same booking and can be reused. Always false for a chat without a booking
 * number.
 */
const canReusePage = ({ tid, lastOpenedTid }: ChatbotPayload) => Boolean(tid) && lastOpenedTid === tid;

function loadPage(chat: ChatbotPayload, replacePage: () => void): void {
  const state = tripsState();
  const uri = chatAddress(chat, getUserSelector(state)?.Email);
  if (uri === getChatbotUriSelector(state)) {
    // The traveller must not lose the agent or the place in the queue.
    if (getAgentStateSelector(state) !== AgentState.NONE) return;
    // Setting the same address again would only bring back the old conversation.
    replacePage();
  }
  logEvent(EventNames.CHATBOT_URL, { uri }, { uri });
  dispatchTrips(setChatbotUri(uri));
  dispatchTrips(setChatbotState(ChatbotState.INITIALIZING));
}

/**
 * Loads the page when a chat is opened, or sends the new subject to a page that is reused. Returns a number that
 * changes when the page has to reload at the same address.
 */
export function useChatPage(page: RefObject<ChatPage | null>): number {
  const [pageNumber, setPageNumber] = useState(0);
  const chat = useTripsSelector(getChatbotPayloadSelector);
  const isVisible = useTripsSelector(getChatbotVisibleSelector);
  useEffect(() => {
    if (!isVisible || !chat) return;
    if (!canReusePage(chat)) return loadPage(chat, () => setPageNumber((number) => number + 1));
    const { type, lastIntentType } = chat;
    const isResumed = getChatbotStateSelector(tripsState()) === ChatbotState.STALE;
    if (isResumed && type && !NO_INTENT_TRIGGER_LIST.includes(type) && lastIntentType !== type)
      page.current?.triggerEvent({ type: ChatbotEventType.TRIGGER_INTENT, flowType: type });
  }, [chat, isVisible, page]);
  return pageNumber;
}
