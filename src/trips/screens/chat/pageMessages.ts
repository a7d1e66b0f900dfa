import { getParsedData } from '../../../common/storage/parsedData';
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

/** Message between the app and the chat page. Events of the page have their own record in `data`. */
export type ChatbotPageMessage =
  | { type: 'log' | 'cookie'; data?: unknown }
  | { type: 'selfserveEventListener'; data?: { data?: { IntentName?: string; message?: string } | null } }
  | { type: 'triggerIntent'; flowType?: ChatbotFlowType }
  | { type: 'endChat' };

/** The chat at the time of a message, and callbacks that only the overlay provides. */
export type MessageContext = {
  chat: ChatbotPayload;
  /** Called when the traveller changes the subject within the chat. */
  setLastItentTriggeredInChatbot: (type: ChatbotFlowType) => void;
  /** Called when the page reports that the chat is over. */
  onEnd: () => void;
};

/** Counts an agent's message if the chat is not visible. */
function countMessage(message?: string): void {
  if (getChatbotVisibleSelector(tripsState())) return;
  const text = chatbotMessageParser(message);
  if (text) dispatchTrips(setAgentMessageDisplay(text));
  dispatchTrips(addAgentMessage(text));
}

const intents: {
  readonly [Name in string]?: (message: string | undefined, context: MessageContext) => void;
} = {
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

/**
 * Handles an event that the chat page reports. Console output and cookies of the page are ignored, because they may be
 * private.
 */
export function handlePageMessage(text: string, context: MessageContext): void {
  const message = getParsedData<ChatbotPageMessage | null>(text, null);
  if (message?.type !== ChatbotEventType.SELF_SERVE_EVENT_LISTENER) return;
  const { IntentName = '', message: intentMessage } = message.data?.data ?? {};
  const subject = ChatbotIntentNameType[IntentName];
  if (subject) context.setLastItentTriggeredInChatbot(subject);
  else if (Object.hasOwn(intents, IntentName)) intents[IntentName]?.(intentMessage, context);
}
