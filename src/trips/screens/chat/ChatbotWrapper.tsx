import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { QuietWhile } from '../../../common/ui/LiveRegion';
import { inertProps } from '../../../platform/inertProps';
import { ChatbotState } from '../../domain/vocabulary/chat';
import {
  getChatbotPayloadSelector,
  getChatbotStateSelector,
  getChatbotVisibleSelector,
} from '../../shell/chatState/chatSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import type { ChatPage } from './ChatbotWebView';
import { ChatOverlay } from './ChatOverlay';
import { useChatPage } from './useChatPage';
import { useMinimise } from './useMinimise';

/** Renders the Trips screens and, from the time the chat is first opened until it ends, the chat above them. */
export function ChatbotWrapper({ children }: { children?: ReactNode }) {
  const state = useTripsSelector(getChatbotStateSelector);
  const isVisible = Boolean(useTripsSelector(getChatbotVisibleSelector));
  const isFromHost = useTripsSelector(getChatbotPayloadSelector)?.fromMainApp;
  const page = useRef<ChatPage>(null);
  const minimising = useMinimise();
  const pageNumber = useChatPage(page);
  return (
    <View style={styles.root} testID="chatbot-wrapper-root">
      {/* A chat that the host opened lies above the host's own screen, so the Trips screens stay hidden. */}
      <View {...inertProps(isVisible)} style={isFromHost ? styles.hidden : styles.fill}>
        <QuietWhile isCovered={isVisible}>{children}</QuietWhile>
      </View>
      {state !== ChatbotState.UNINITIALIZED && (
        <ChatOverlay page={page} pageNumber={pageNumber} minimising={minimising} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden', backgroundColor: 'transparent' },
  fill: { flex: 1 },
  hidden: { flex: 1, display: 'none' },
});
