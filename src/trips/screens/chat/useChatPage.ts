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

/** The page that was minimised goes on, for the same booking alone. A chat without a number begins anew each time. */
const isStillOpen = ({ tid, lastOpenedTid }: ChatbotPayload) => Boolean(tid) && lastOpenedTid === tid;

function loadPage(chat: ChatbotPayload, replacePage: () => void): void {
  const state = tripsState();
  const uri = chatAddress(chat, getUserSelector(state)?.Email);
  if (uri === getChatbotUriSelector(state)) {
    // Nobody loses the agent who answers him, or his place in the queue.
    if (getAgentStateSelector(state) !== AgentState.NONE) return;
    // The address alone would bring the old conversation back.
    replacePage();
  }
  logEvent(EventNames.CHATBOT_URL, { uri }, { uri });
  dispatchTrips(setChatbotUri(uri));
  dispatchTrips(setChatbotState(ChatbotState.INITIALIZING));
}

/** Gives a chat that is opened its page; one that goes on hears what it is about now. Numbers the pages of one address. */
export function useChatPage(page: RefObject<ChatPage | null>): number {
  const [pageNumber, setPageNumber] = useState(0);
  const chat = useTripsSelector(getChatbotPayloadSelector);
  const isVisible = useTripsSelector(getChatbotVisibleSelector);
  useEffect(() => {
    if (!isVisible || !chat) return;
    if (!isStillOpen(chat)) return loadPage(chat, () => setPageNumber((number) => number + 1));
    const { type, lastIntentType } = chat;
    const isResumed = getChatbotStateSelector(tripsState()) === ChatbotState.STALE;
    if (isResumed && type && !NO_INTENT_TRIGGER_LIST.includes(type) && lastIntentType !== type)
      page.current?.triggerEvent({ type: ChatbotEventType.TRIGGER_INTENT, flowType: type });
  }, [chat, isVisible, page]);
  return pageNumber;
}
