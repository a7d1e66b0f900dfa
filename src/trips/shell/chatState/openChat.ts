import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { isSameGuid } from '../../services/frame/bookingInFront';
import {
  resetAgentMessages,
  resetChatbot,
  setChatbotPayload,
  setChatbotVisible,
  setExchangeDetails,
} from './chatActions';
import type { ChatRequest } from './chatRecords';

const reopened: Readonly<Record<string, string | undefined>> = {
  [ChatbotFlowType.CANCELLATION]: EventNames.CANCELLATION_INTENT_REOPENED,
  [ChatbotFlowType.MODIFICATION]: EventNames.MODIFICATION_INTENT_REOPENED,
  [ChatbotFlowType.GENERAL]: EventNames.GENERAL_INTENT_REOPENED,
};

/**
 * Chats of these types begin with an open question, so the chat page is not notified when such a chat is opened again.
 */
export const NO_INTENT_TRIGGER_LIST: readonly string[] = [ChatbotFlowType.GENERAL, ChatbotFlowType.HOTEL_CAR];

/**
 * Resets a chat about another booking. The result of an exchange in that chat is kept if the new chat is about the
 * exchanged booking.
 */
function endChatAboutOtherBooking(guid: string | undefined, fromMainApp: boolean): void {
  const { chatbotPayload, exchangeDetails } = tripsState().ChatbotReducer ?? {};
  const isOther = guid ? !isSameGuid(chatbotPayload?.guid, guid) : fromMainApp;
  if (!chatbotPayload?.guid || !isOther) return;
  dispatchTrips(resetChatbot());
  if (exchangeDetails && isSameGuid(exchangeDetails.newGuid, guid))
    dispatchTrips(setExchangeDetails(exchangeDetails));
}

/**
 * Opens the chat. Values that the payload does not contain are taken from the previous chat, unless that chat was
 * reset.
 */
export function openChatbot(payload: ChatRequest = {}, fromMainApp = false): void {
  endChatAboutOtherBooking(payload.guid, fromMainApp);
  const earlier = tripsState().ChatbotReducer?.chatbotPayload ?? {};
  if (fromMainApp) globalThis.openAgentApp?.(true, { screen: 'trips' });
  const merged = { ...earlier, ...payload, openingTime: new Date().toISOString(), fromMainApp };
  if (merged.isFriSatArc) logEvent(EventNames.FRI_SAT_ARC_CHATBOT_OPENED, merged, merged);

  const event = payload.type && earlier.type === payload.type ? reopened[payload.type] : undefined;
  const { guid, tid } = payload;
  if (event) logEvent(event, { guid, tid }, { guid, tid });

  const keepsLastIntent = earlier.type === ChatbotFlowType.GENERAL;
  dispatchTrips(setChatbotPayload(keepsLastIntent ? merged : { ...merged, lastIntentType: earlier.type }));
  dispatchTrips(setChatbotVisible(true));
  dispatchTrips(resetAgentMessages());
}
