import { StyleSheet, View } from 'react-native';
import { isAndroid } from '../../../common/platformValues';
import { logFailure } from '../../../common/safeLog';
import { getParsedData } from '../../../common/storage/parsedData';
import { ErrorBoundary } from '../../../common/ui/ErrorBoundary';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getCCDForBooking, getCCVFromConfirmation } from '../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getConfirmationSelector, getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { FlowType } from '../../domain/vocabulary/bookingKinds';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { isSameGuid } from '../../services/frame/bookingInFront';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { type ChatInputPrompts, getChatInputPayload } from '../chatState/chatInput';
import {
  getAgentMsgDisplaySelector,
  getChatbotExchangeDetailsSelector,
  getChatbotPayloadSelector,
  getUnreadMsgCountSelector,
} from '../chatState/chatSelectors';
import { openChatbot } from '../chatState/openChat';
import { useTripsSelector } from '../store/hooks';
import { ChatIcon, IncomingChat, TypingTextInput } from './chatBoxParts';

const withFlightChat: readonly unknown[] = [FlowType.AIR, FlowType.BREVASSA, FlowType.AIRPORT_TRANSFER];

function useBookingChat() {
  const booking = useTripsSelector(getFrontBookingSelector);
  const confirmation = useTripsSelector(getConfirmationSelector);
  const guid = getTransactionGuidFromTrip(booking);
  const isCardDeclined = getCCDForBooking(booking, confirmation, guid);

  const open = () => {
    const isCardUnverified = getCCVFromConfirmation(confirmation, guid);
    const prompts = getParsedData<ChatInputPrompts>(globalThis.iLn.SelfServeResources.ChatInputPrompts, {});
    const { chatInputScenario } = getChatInputPayload(booking, confirmation, prompts);
    if (isCardDeclined)
      logEvent(EventNames.CHAT_CCD_FLOW_OPENED, { guid }, { guid, ccdFlowOpenedFrom: 'CHAT_INPUT' });
    if (isCardUnverified) logEvent(EventNames.CCV_BOOKING_CHAT_INPUT_CLICKED, { guid });
    const press = { type: ChatbotFlowType.GENERAL, chatInputScenario };
    logEvent(EventNames.CHAT_INPUT_PRESS, { ...press, guid }, press);

    const aboutFlight = isCardUnverified ? ChatbotFlowType.CCV : ChatbotFlowType.GENERAL;
    openChatbot({
      guid,
      tid: getTransactionIdFromTrip(booking),
      type: withFlightChat.includes(booking?.FlowType) ? aboutFlight : ChatbotFlowType.HOTEL_CAR,
    });
  };
  return { guid, isCardDeclined, open };
}

/**
 * Returns whether the current chat is about this booking. An agent's message about another booking would be misleading
 * here.
 */
function useIsChatAbout(guid?: string): boolean {
  const chatGuid = useTripsSelector(getChatbotPayloadSelector)?.guid;
  const exchangedFor = useTripsSelector(getChatbotExchangeDetailsSelector)?.newGuid;
  return !chatGuid || [chatGuid, exchangedFor].some((one) => isSameGuid(one, guid));
}

/**
 * Box below the header of a booking that opens the chat. The error boundary keeps a failure from affecting the whole
 * app.
 */
export const BookingChatBox = () => (
  <ErrorBoundary
    shown={useTripsSelector(getConfirmationSelector)}
    onError={(error) => logFailure('The chat box of a booking failed', error)}
  >
    <ChatBox />
  </ErrorBoundary>
);

function ChatBox() {
  const { guid, isCardDeclined, open } = useBookingChat();
  const isAboutThis = useIsChatAbout(guid);
  const agentMessage = useTripsSelector(getAgentMsgDisplaySelector);
  const unread = useTripsSelector(getUnreadMsgCountSelector) ?? 0;
  const messages = isAboutThis ? unread : 0;
  // On Android, each message is reported twice.
  const count = isAndroid ? Math.ceil(messages / 2) : messages;
  const { ChatPlaceholderForCCD, DefaultChatPlaceholder } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.box} testID="app-header-textBox">
      <TypingTextInput
        placeholderTextColor="#414C68"
        defaultPlaceholder={isCardDeclined ? ChatPlaceholderForCCD : DefaultChatPlaceholder}
        agentMessage={isAboutThis ? agentMessage : undefined}
        onPressIn={open}
      />
      {count > 0 ? <IncomingChat count={count} onPress={open} /> : <ChatIcon onPress={open} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: normalizeHeight(4),
    marginBottom: normalizeHeight(12),
    marginHorizontal: normalizeWidth(16),
    paddingRight: normalizeWidth(6),
    borderRadius: 24,
    backgroundColor: '#FFFFFF',
  },
});
