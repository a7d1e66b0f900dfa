import { type RefObject, useEffect } from 'react';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotEventType, ChatbotState } from '../../domain/vocabulary/chat';
import { setChatbotState, setChatbotUri } from '../../shell/chat/chatActions';
import { NO_INTENT_TRIGGER_LIST } from '../../shell/chat/chatCalls';
import type { ChatbotPayload } from '../../shell/chat/chatRecords';
import {
  getChatbotPayloadSelector,
  getChatbotStateSelector,
  getChatbotVisibleSelector,
} from '../../shell/chat/chatSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { ChatPage } from './ChatbotWebView';
import { chatAddress } from './chatAddress';

/** The page that was minimised goes on, for the same booking alone. A chat without a number begins anew each time. */
const isStillOpen = ({ tid, lastOpenedTid }: ChatbotPayload) => Boolean(tid) && lastOpenedTid === tid;

function loadPage(chat: ChatbotPayload): void {
  const uri = chatAddress(chat, getUserSelector(tripsState())?.Email);
  logEvent(EventNames.CHATBOT_URL, { uri }, { uri });
  dispatchTrips(setChatbotUri(uri));
  dispatchTrips(setChatbotState(ChatbotState.INITIALIZING));
}

/** Gives a chat that is opened its page; one that goes on hears what it is about now. */
export function useChatPage(page: RefObject<ChatPage | null>): void {
  const chat = useTripsSelector(getChatbotPayloadSelector);
  const isVisible = useTripsSelector(getChatbotVisibleSelector);
  useEffect(() => {
    if (!isVisible || !chat) return;
    if (!isStillOpen(chat)) return loadPage(chat);
    const { type, lastIntentType } = chat;
    const isResumed = getChatbotStateSelector(tripsState()) === ChatbotState.STALE;
    if (isResumed && type && !NO_INTENT_TRIGGER_LIST.includes(type) && lastIntentType !== type)
      page.current?.triggerEvent({ type: ChatbotEventType.TRIGGER_INTENT, flowType: type });
  }, [chat, isVisible, page]);
}
