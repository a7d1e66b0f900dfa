import { fieldsOf } from '../../domain/state/tripsSelectors';

const chat = fieldsOf('ChatbotReducer');
export const getChatbotStateSelector = chat('chatbotState');
export const getChatbotUriSelector = chat('chatbotUri');
export const getChatbotVisibleSelector = chat('chatbotVisible');
export const getChatbotPendingSelector = chat('chatbotPending');
export const getAgentStateSelector = chat('agentState');
export const getAgentMsgsSelector = chat('agentMsgs');
export const getAgentMsgDisplaySelector = chat('agentMsgDisplay');
export const getMinimizeTriggeredSelector = chat('minimizeTriggered');
export const getUnreadMsgCountSelector = chat('unreadMsgCount');
export const getChatbotPayloadSelector = chat('chatbotPayload');
export const getChatbotErrorSelector = chat('chatbotError');
export const getChatbotExchangeDetailsSelector = chat('exchangeDetails');
export const getScheduleChangePendingEventSelector = chat('scheduleChangePendingEvent');
export const getScheduleChangeLoggedEventsSelector = chat('scheduleChangeLoggedEvents');
