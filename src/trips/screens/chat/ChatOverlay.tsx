import { type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, TextInput, View } from 'react-native';
import { onEscape } from '../../../common/ui/keys';
import { useSheetFocus } from '../../../common/ui/sheetFocus';
import { inertProps } from '../../../platform/inertProps';
import { getRoutingPayloadSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { ChatbotEventType } from '../../domain/vocabulary/chat';
import { isSameGuid } from '../../services/frame/bookingInFront';
import { resetChatbot } from '../../shell/chatState/chatActions';
import {
  getChatbotPayloadSelector,
  getChatbotUriSelector,
  getChatbotVisibleSelector,
  getMinimizeTriggeredSelector,
} from '../../shell/chatState/chatSelectors';
import { Header } from '../../shell/header/Header';
import type { RoutePayload } from '../../shell/routing/routingActions';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import { ChatbotAlertModal } from './ChatbotAlertModal';
import { ChatbotWebView, type ChatPage } from './ChatbotWebView';
import { mayChatLoad } from './chatLinks';
import type { Minimising } from './useMinimise';

const waitsForFeedback = () =>
  Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableChatbotFeedbackListener);
const reset = () => void dispatchTrips(resetChatbot());

type ChatOverlayProps = {
  page: RefObject<ChatPage | null>;
  /** Increases when the page has to reload at the same address. */
  pageNumber: number;
  minimising: Minimising;
};

/** Stays mounted while it is minimised, so that the conversation continues. */
export function ChatOverlay({ page, pageNumber, minimising }: ChatOverlayProps) {
  const chat = useTripsSelector(getChatbotPayloadSelector) ?? {};
  const uri = useTripsSelector(getChatbotUriSelector);
  const isVisible = Boolean(useTripsSelector(getChatbotVisibleSelector));
  const isMinimiseRequested = useTripsSelector(getMinimizeTriggeredSelector);
  const user = useTripsSelector(getUserSelector);
  const [reloads, setReloads] = useState(0);
  const { minimise, pressMinimise, lastIntent, stopAsking } = minimising;

  const content = useRef<View>(null);
  useSheetFocus(content, isVisible, 'chat');

  const latest = useRef(minimising);
  latest.current = minimising;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `openingTime` brings back a chat that is opened again while it slides out
  useEffect(() => {
    if (isVisible) latest.current.slideIn();
  }, [isVisible, chat.openingTime]);
  useEffect(() => {
    if (isMinimiseRequested) latest.current.pressMinimise(latest.current.askNoMore);
  }, [isMinimiseRequested]);

  const route = useTripsSelector(getRoutingPayloadSelector) as RoutePayload | null;
  const previousRoute = useRef(route);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new route hides the chat, not one from before the chat was opened
  useEffect(() => {
    const isNew = previousRoute.current !== route;
    previousRoute.current = route;
    if (isNew && isVisible && route?.guid && !isSameGuid(route.guid, chat.guid)) latest.current.stepAside();
  }, [route]);

  const endSession = () => {
    stopAsking();
    page.current?.triggerEvent({ type: ChatbotEventType.END_CHAT });
    // With feedback enabled, the page first asks for it and then reports the end of the chat through `onEnd`.
    if (!waitsForFeedback()) minimise(reset);
  };

  return (
    <Animated.View
      {...inertProps(!isVisible)}
      style={[styles.overlay, { transform: [{ translateY: minimising.offset }] }]}
      testID="chatbot-overlay"
    >
      <View ref={content} style={styles.fill} {...onEscape(() => pressMinimise())}>
        <Header
          headerShown
          headerMode="float"
          showLogo
          showTitle={false}
          showMinimise
          onMinimize={() => pressMinimise()}
        />
        {uri && (
          <ChatbotWebView
            ref={page}
            uri={uri}
            chatbotKey={`chatbot-key-${pageNumber + reloads}`}
            chat={chat}
            onReload={() => setReloads(reloads + 1)}
            onShouldStartLoadWithRequest={(request) => mayChatLoad(request, chat, () => pressMinimise())}
            setLastItentTriggeredInChatbot={(type) => {
              lastIntent.current = type;
            }}
            onEnd={() => waitsForFeedback() && minimise(reset)}
          />
        )}
      </View>
      <ChatbotAlertModal
        showChatbotAlert={minimising.isAsking}
        user={user}
        onCloseChatbotAlert={stopAsking}
        onMinimize={() => minimise()}
        onEndSession={endSession}
      />
      <TextInput
        ref={minimising.focusCatcher}
        style={styles.focusCatcher}
        underlineColorAndroid="transparent"
        tabIndex={-1}
        aria-hidden
        importantForAccessibility="no"
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 100, elevation: 100 },
  // Transparent rather than not rendered, because only a rendered field can take the focus.
  focusCatcher: { position: 'absolute', width: 1, height: 1, margin: 0, padding: 0, opacity: 0 },
});
