import { type Ref, useImperativeHandle, useRef } from 'react';
import { WebViewScreen, type WebViewScreenProps } from '../../../kit/web/WebViewScreen';
import type { WebPageHandle } from '../../../platform/WebPage';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotState } from '../../domain/vocabulary/chat';
import { setChatbotState } from '../../shell/chatState/chatActions';
import { getChatbotStateSelector } from '../../shell/chatState/chatSelectors';
import { BRIDGE_SCRIPT, onSendCustomEvent } from './chatScripts';
import { type ChatbotPageMessage, handlePageMessage, type MessageContext } from './pageMessages';

export type ChatPage = { triggerEvent(event: ChatbotPageMessage): void };

type ChatbotWebViewProps = MessageContext &
  Pick<WebViewScreenProps, 'onShouldStartLoadWithRequest' | 'onReload'> & {
    ref?: Ref<ChatPage>;
    uri: string;
    /** A new key reloads the page. */
    chatbotKey: string;
  };

/** Marks the chat as loaded, unless the traveller minimised it while its page was loading. */
function markInitialized(): void {
  if (getChatbotStateSelector(tripsState()) === ChatbotState.INITIALIZING)
    dispatchTrips(setChatbotState(ChatbotState.INITIALIZED));
}

/** The web page of the chat. It keeps running while the chat is minimised. */
export function ChatbotWebView({ ref, uri, chatbotKey, ...props }: ChatbotWebViewProps) {
  const { chat, setLastItentTriggeredInChatbot, onEnd, onReload, onShouldStartLoadWithRequest } = props;
  const page = useRef<WebPageHandle>(null);
  useImperativeHandle(ref, () => ({
    triggerEvent: (event) => page.current?.injectJavaScript(onSendCustomEvent(JSON.stringify(event))),
  }));
  return (
    <WebViewScreen
      key={chatbotKey}
      id="chatbot-webview"
      testID="chatbot-webview"
      webViewRef={page}
      source={{ uri }}
      injectedJavaScript={BRIDGE_SCRIPT}
      skeletonType="CHATBOT"
      navigationDisabled
      onLoadEnd={markInitialized}
      onMessage={({ nativeEvent }) =>
        handlePageMessage(nativeEvent.data, { chat, setLastItentTriggeredInChatbot, onEnd })
      }
      onReload={onReload}
      onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
    />
  );
}
