import { commonInitialState } from '../../services/frame/commonState';
import { createTripsReducer } from '../../services/frame/createTripsReducer';
import type { ChatbotSliceState } from './chatRecords';

const initialState: ChatbotSliceState = {
  ...commonInitialState,
  chatbotPayload: null,
  chatbotUri: null,
  chatbotVisible: false,
  chatbotState: 'UNINITIALIZED',
  agentState: 'NONE',
  agentMsgs: [],
  agentMsgDisplay: null,
  unreadMsgCount: 0,
  chatbotPending: false,
  chatbotError: null,
  minimizeTriggered: false,
  exchangeDetails: null,
  scheduleChangePendingEvent: { pending: false },
  scheduleChangeLoggedEvents: [],
};

export const ChatbotReducer = createTripsReducer<ChatbotSliceState>(initialState, {
  SET_CHATBOT_STATE: ({ chatbotState }) => ({ chatbotState }),
  SET_CHATBOT_ERROR: ({ chatbotError }) => ({ chatbotError }),
  SET_CHATBOT_VISIBLE: ({ chatbotVisible = false }) => ({ chatbotVisible }),
  SET_CHATBOT_URI: ({ chatbotUri }) => ({ chatbotUri }),
  SET_CHATBOT_PAYLOAD: ({ chatbotPayload }) => ({ chatbotPayload }),
  SET_CHATBOT_PENDING: ({ chatbotPending = false }) => ({ chatbotPending }),
  SET_AGENT_STATE: ({ agentState }) => ({ agentState }),
  SET_AGENT_MESSAGE_DISPLAY: ({ agentMsgDisplay }) => ({ agentMsgDisplay }),
  SET_MINIMIZE_TRIGGERED: ({ minimizeTriggered }) => ({ minimizeTriggered }),
  // Messages without readable text, such as markup, count as unread, too.
  UPDATE_AGENT_MESSAGES: ({ agentMsg }, { agentMsgs, unreadMsgCount }) => ({
    agentMsgs: agentMsg ? [...agentMsgs, agentMsg] : agentMsgs,
    unreadMsgCount: unreadMsgCount + 1,
  }),
  RESET_AGENT_MESSAGES: () => ({ agentMsgs: [], agentMsgDisplay: null, unreadMsgCount: 0 }),
  SET_EXCHANGE_DETAILS: ({ exchangeDetails }) => ({ exchangeDetails }),
  INIT_SCHEDULE_CHANGE_PENDING_EVENT: ({ pendingEventName, pendingEventPayload }) => ({
    scheduleChangePendingEvent: { pending: true, pendingEventName, pendingEventPayload },
  }),
  DONE_SCHEDULE_CHANGE_PENDING_EVENT: () => ({ scheduleChangePendingEvent: { pending: false } }),
  ADD_SCHEDULE_CHANGE_LOGGED_EVENT: ({ eventName }, { scheduleChangeLoggedEvents: logged }) => ({
    scheduleChangeLoggedEvents: eventName && !logged.includes(eventName) ? [...logged, eventName] : logged,
  }),
  // Keeps `minimizeTriggered`, because the component that minimises the chat resets this flag itself.
  RESET_CHATBOT: (_, { minimizeTriggered }) => ({ ...initialState, minimizeTriggered }),
});
