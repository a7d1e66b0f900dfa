import type { AgentState, ChatbotFlowType, ChatbotState } from '../../domain/vocabulary/chat';

/** Places from which the page for a declined card can be opened. */
export const CCD_FLOW_ENTRY = {
  CHAT_INPUT: 'CHAT_INPUT',
  TRIP_ALERT: 'TRIP_ALERT',
  TRIP_ACTION: 'TRIP_ACTION',
  DEEPLINK: 'DEEPLINK',
  HOME_SCREEN_UPCOMING_BOOKING: 'HOME_SCREEN_UPCOMING_BOOKING',
  CROSS_SELL_BOOKING_NEXT: 'CROSS_SELL_BOOKING_NEXT',
} as const;
export type CcdFlowEntry = keyof typeof CCD_FLOW_ENTRY;

export type ChatRequest = {
  type?: ChatbotFlowType;
  guid?: string;
  tid?: string | number;
  /** Identifies the caller in the chat's address. */
  source?: string;
  chatMedium?: string;
  /** May already be encoded. */
  refferUrl?: string;
  ccdFlowOpenedFrom?: CcdFlowEntry;
  isFriSatArc?: boolean;
};

/** The chat that is open or minimised. */
export type ChatbotPayload = ChatRequest & {
  openingTime?: string;
  /** True if the chat was opened from the host's own screens. */
  fromMainApp?: boolean;
  lastIntentType?: ChatbotFlowType;
  lastOpenedTid?: string | number;
};

/** The last exchange that the chat page reported. */
export type ExchangeDetails = {
  newGuid?: string;
  tid?: string | number;
  guid?: string;
  crbExchange?: boolean;
};

export type ChatbotSliceState = {
  chatbotPayload: ChatbotPayload | null;
  chatbotUri: string | null;
  chatbotVisible: boolean;
  chatbotState: keyof typeof ChatbotState;
  agentState: keyof typeof AgentState;
  agentMsgs: string[];
  agentMsgDisplay: string | null;
  unreadMsgCount: number;
  chatbotPending: boolean;
  chatbotError: unknown;
  minimizeTriggered: boolean;
  exchangeDetails: ExchangeDetails | null;
  scheduleChangePendingEvent: {
    pending: boolean;
    pendingEventName?: string;
    pendingEventPayload?: Record<string, unknown>;
  };
  scheduleChangeLoggedEvents: string[];
};
