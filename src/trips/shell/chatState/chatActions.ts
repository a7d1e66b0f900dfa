import { named } from '../../../common/records/named';
import type { AgentState, ChatbotState } from '../../domain/vocabulary/chat';
import type { ChatbotPayload, ExchangeDetails } from './chatRecords';

export const ChatbotActionTypes = named(
  'SET_CHATBOT_STATE',
  'SET_CHATBOT_ERROR',
  'SET_CHATBOT_VISIBLE',
  'SET_CHATBOT_URI',
  'SET_CHATBOT_PAYLOAD',
  'SET_CHATBOT_PENDING',
  'SET_AGENT_STATE',
  'SET_AGENT_MESSAGE_DISPLAY',
  'SET_MINIMIZE_TRIGGERED',
  'UPDATE_AGENT_MESSAGES',
  'RESET_AGENT_MESSAGES',
  'SET_EXCHANGE_DETAILS',
  'INIT_SCHEDULE_CHANGE_PENDING_EVENT',
  'DONE_SCHEDULE_CHANGE_PENDING_EVENT',
  'ADD_SCHEDULE_CHANGE_LOGGED_EVENT',
  'RESET_CHATBOT',
);

const action = <Payload extends object>(type: keyof typeof ChatbotActionTypes, payload: Payload) => ({
  type,
  payload,
});

export const setChatbotState = (chatbotState: keyof typeof ChatbotState) =>
  action('SET_CHATBOT_STATE', { chatbotState });
export const setChatbotVisible = (chatbotVisible?: boolean) =>
  action('SET_CHATBOT_VISIBLE', { chatbotVisible });
export const setChatbotError = (chatbotError: unknown) => action('SET_CHATBOT_ERROR', { chatbotError });
export const setChatbotUri = (chatbotUri?: string) => action('SET_CHATBOT_URI', { chatbotUri });
export const setChatbotPayload = (chatbotPayload?: ChatbotPayload) =>
  action('SET_CHATBOT_PAYLOAD', { chatbotPayload });
export const setChatbotPending = (chatbotPending?: boolean) =>
  action('SET_CHATBOT_PENDING', { chatbotPending });
export const setAgentState = (agentState: keyof typeof AgentState) =>
  action('SET_AGENT_STATE', { agentState });
export const addAgentMessage = (agentMsg?: string) => action('UPDATE_AGENT_MESSAGES', { agentMsg });
export const setAgentMessageDisplay = (agentMsgDisplay?: string) =>
  action('SET_AGENT_MESSAGE_DISPLAY', { agentMsgDisplay });
export const setMinimizeTriggered = (minimizeTriggered: boolean) =>
  action('SET_MINIMIZE_TRIGGERED', { minimizeTriggered });
export const initScheduleChangePendingEvent = (pendingEventName: string, pendingEventPayload?: object) =>
  action('INIT_SCHEDULE_CHANGE_PENDING_EVENT', { pendingEventName, pendingEventPayload });
export const doneScheduleChangePendingEvent = () => action('DONE_SCHEDULE_CHANGE_PENDING_EVENT', {});
export const resetAgentMessages = () => action('RESET_AGENT_MESSAGES', {});
export const resetChatbot = () => action('RESET_CHATBOT', {});
export const setExchangeDetails = (exchangeDetails?: ExchangeDetails) =>
  action('SET_EXCHANGE_DETAILS', { exchangeDetails });
export const addScheduleChangeLoggedEvent = (eventName?: string) =>
  action('ADD_SCHEDULE_CHANGE_LOGGED_EVENT', { eventName });
