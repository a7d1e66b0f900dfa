/** Subjects of a chat. The values of `RECENT_SEARCHES` and `CONNECT_TO_AGENT` differ from their names. */
export const ChatbotFlowType = {
  GENERAL: 'GENERAL',
  MODIFICATION: 'MODIFICATION',
  CANCELLATION: 'CANCELLATION',
  CCD: 'CCD',
  CCV: 'CCV',
  REFUND_DETAILS: 'REFUND_DETAILS',
  SCHEDULE_CHANGE: 'SCHEDULE_CHANGE',
  NAME_CHANGE: 'NAME_CHANGE',
  FUTURE_CREDIT_DETAILS: 'FUTURE_CREDIT_DETAILS',
  RECENT_SEARCHES: 'RECENTS_SEARCHES',
  HOTEL_CAR: 'HOTEL_CAR',
  CONNECT_TO_AGENT: 'SEAT_NOT_AVAILABLE',
  SEAT_FLOW: 'SEAT_FLOW',
  BAGGAGE_FLOW: 'BAGGAGE_FLOW',
  DVL: 'DVL',
} as const;
export type ChatbotFlowType = (typeof ChatbotFlowType)[keyof typeof ChatbotFlowType];

/** Intents that the chat page reports, with the values that it sends. */
export const ChatbotIntentName = {
  'ExistingBooking.CancelBooking': 'Cancellation',
  'ExistingBooking.ModifyBooking': 'Modification',
  'ExistingBooking.AirlineSchedChange': 'Sched change',
  'CreditCard.Decline': 'CCD',
  New_Messages: 'New Messages',
  AgentTransfer: 'Customer requested for agent transfer',
  nice_status: 'Agent Joined',
  queue: 'Customer In Queue',
  'Agent Left': 'Agent Left',
  minimizeChatToEnd: 'Minimize Chat To End',
  NewExchangeGuid: 'NewExchangeGuid',
  CancellationStatus: 'CancellationStatus',
  CustomerAcceptedOptionsAtChatbot_event: 'CustomerAcceptedOptionsAtChatbot_event',
  BookingCancelledAtChatbot_event: 'BookingCancelledAtChatbot_event',
} as const;

/** Intents that change the subject of the chat, with the new subject. */
export const ChatbotIntentNameType: Readonly<Record<string, ChatbotFlowType>> = {
  Cancellation: ChatbotFlowType.CANCELLATION,
  Modification: ChatbotFlowType.MODIFICATION,
  'Sched change': ChatbotFlowType.SCHEDULE_CHANGE,
  CCD: ChatbotFlowType.CCD,
};

export const ChatbotEventType = {
  TRIGGER_INTENT: 'triggerIntent',
  END_CHAT: 'endChat',
  LOG: 'log',
  COOKIE: 'cookie',
  SELF_SERVE_EVENT_LISTENER: 'selfserveEventListener',
} as const;

export const ChatbotState = {
  UNINITIALIZED: 'UNINITIALIZED',
  INITIALIZING: 'INITIALIZING',
  INITIALIZED: 'INITIALIZED',
  STALE: 'STALE',
} as const;

export const AgentState = {
  NONE: 'NONE',
  IN_QUEUE: 'IN_QUEUE',
  AGENT_TRANSFER: 'AGENT_TRANSFER',
  AGENT_JOINED: 'AGENT_JOINED',
} as const;

export const ChatbotInitiatedPage = {
  TRIPS: 'TRIPS',
  BOOKING_DETAILS: 'BOOKING_DETAILS',
  HOME_PAGE: 'HOME_PAGE',
} as const;

export const ChatbotCancellationStatus = { Completed: 'Completed', Failure: 'Failure' } as const;

/** Where a chat was opened, as given in the chat's address. */
export const ChatbotMedium = { HOME_SCREEN_UPCOMING_BOOKING: 'home_screen_upcoming_booking' } as const;
