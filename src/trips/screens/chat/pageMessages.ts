import { getParsedData } from '../../../common/parsedData';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import {
  AgentState,
  ChatbotEventType,
  type ChatbotFlowType,
  ChatbotIntentName,
  ChatbotIntentNameType,
} from '../../domain/vocabulary/chat';
import { addAgentMessage, setAgentMessageDisplay, setAgentState } from '../../shell/chatState/chatActions';
import { chatbotMessageParser } from '../../shell/chatState/chatMessages';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import { getChatbotVisibleSelector } from '../../shell/chatState/chatSelectors';
import {
  reloadAfterAcceptance,
  reloadAfterCancellation,
  reloadAfterChangeCancelled,
  reloadAfterExchange,
} from './chatReloads';

/** A message between the app and the chat page. The page's events bear their own record in `data`. */
export type ChatbotPageMessage =
  | { type: 'log' | 'cookie'; data?: unknown }
  | { type: 'selfserveEventListener'; data?: { data?: { IntentName?: string; message?: string } | null } }
  | { type: 'triggerIntent'; flowType?: ChatbotFlowType }
  | { type: 'endChat' };

/** The chat as it is when a message comes, and what only its overlay can do. */
export type ChatOfMessages = {
  chat: ChatbotPayload;
  /** The traveller has come to another subject within the chat. */
  setLastItentTriggeredInChatbot: (type: ChatbotFlowType) => void;
  /** The page has said farewell. */
  onEnd: () => void;
};

/** What an agent writes is counted while nobody sees it. */
function countMessage(message?: string): void {
  if (getChatbotVisibleSelector(tripsState())) return;
  const text = chatbotMessageParser(message);
  if (text) dispatchTrips(setAgentMessageDisplay(text));
  dispatchTrips(addAgentMessage(text));
}

const intents: { readonly [Name in string]?: (message: string | undefined, of: ChatOfMessages) => void } = {
  [ChatbotIntentName.queue]: () => dispatchTrips(setAgentState(AgentState.IN_QUEUE)),
  [ChatbotIntentName.nice_status]: () => dispatchTrips(setAgentState(AgentState.AGENT_JOINED)),
  [ChatbotIntentName['Agent Left']]: () => dispatchTrips(setAgentState(AgentState.NONE)),
  [ChatbotIntentName.New_Messages]: countMessage,
  [ChatbotIntentName.minimizeChatToEnd]: (_, { onEnd }) => onEnd(),
  [ChatbotIntentName.NewExchangeGuid]: (message, { chat }) => reloadAfterExchange(chat, message),
  [ChatbotIntentName.CancellationStatus]: (message, { chat }) => reloadAfterCancellation(chat, message),
  [ChatbotIntentName.CustomerAcceptedOptionsAtChatbot_event]: (_, { chat }) => reloadAfterAcceptance(chat),
  [ChatbotIntentName.BookingCancelledAtChatbot_event]: (_, { chat }) => reloadAfterChangeCancelled(chat),
};

/** Follows what the chat page reports. What it writes to its console is nobody's business, its cookies even less. */
export function takePageMessage(text: string, of: ChatOfMessages): void {
  const message = getParsedData<ChatbotPageMessage | null>(text, null);
  if (message?.type !== ChatbotEventType.SELF_SERVE_EVENT_LISTENER) return;
  const { IntentName = '', message: said } = message.data?.data ?? {};
  const subject = ChatbotIntentNameType[IntentName];
  if (subject) of.setLastItentTriggeredInChatbot(subject);
  else if (Object.hasOwn(intents, IntentName)) intents[IntentName]?.(said, of);
}
