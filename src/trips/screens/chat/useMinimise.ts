import { useRef, useState } from 'react';
import { Animated, Keyboard, Platform, type TextInput } from 'react-native';
import { screenHeight } from '../../../common/platformValues';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { ModalState, ModalType } from '../../../kit/redirection/vocabulary';
import { getAnimationEnabledOnRouting } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { AgentState, type ChatbotFlowType, ChatbotState } from '../../domain/vocabulary/chat';
import {
  setChatbotPayload,
  setChatbotState,
  setChatbotVisible,
  setMinimizeTriggered,
} from '../../shell/chatState/chatActions';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import { getAgentStateSelector, getChatbotPayloadSelector } from '../../shell/chatState/chatSelectors';
import { setIsSelfServe } from '../../shell/global/globalActions';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';

const SLIDE_MS = 300;
const AT_ONCE_MS = 1;

const chatNow = () => getChatbotPayloadSelector(tripsState());
const askNoMore = () => void dispatchTrips(setMinimizeTriggered(false));

/** Reopens the details sheet if the chat was opened from it. The sheet was kept as pending. */
function reopenDetails(): void {
  const { modalState, modalPayload } = getModalItem(
    ModalType.TRIP_DETAILS,
    getModalListSelector(tripsState()),
  );
  if (modalState === ModalState.PENDING) setModalItem(ModalType.TRIP_DETAILS, ModalState.OPEN, modalPayload);
}

/** Slides the chat in and out. A minimised chat keeps running below the screen. */
export function useMinimise() {
  // A hidden chat lies below the screen, also when the app is mounted again while the chat is minimised.
  const [offset] = useState(() => new Animated.Value(screenHeight));
  const [isAsking, setAsking] = useState(false);
  /** Subject that the traveller switched to since the chat was opened. */
  const lastIntent = useRef<ChatbotFlowType>(undefined);
  /** Takes the focus from a field of the page, which closes the keyboard. */
  const focusCatcher = useRef<TextInput>(null);

  const slide = (toValue: number, onEnd?: (result: { finished: boolean }) => void) => {
    const isInstant = chatNow()?.fromMainApp || getAnimationEnabledOnRouting(tripsState()) === false;
    Animated.timing(offset, {
      toValue,
      duration: isInstant ? AT_ONCE_MS : SLIDE_MS,
      easing: (time) => time,
      useNativeDriver: Platform.OS !== 'web',
    }).start(onEnd);
  };

  const markMinimised = (chat: ChatbotPayload) => {
    dispatchTrips(setChatbotVisible(false));
    dispatchTrips(setChatbotState(ChatbotState.STALE));
    const type = lastIntent.current ?? chat.type;
    dispatchTrips(setChatbotPayload({ ...chat, lastOpenedTid: chat.tid, fromMainApp: false, type }));
    lastIntent.current = undefined;
  };

  /** Called when the chat has reached its place below the screen. */
  const finishMinimising = () => {
    const chat = chatNow();
    // The traveller has signed out in the meantime, which ended the chat.
    if (!chat) return;
    dispatchTrips(setIsSelfServe(false));
    markMinimised(chat);
    reopenDetails();
  };

  /**
   * Hides the chat when the app opens another booking, so that the traveller does not write about the wrong one. The
   * conversation continues.
   */
  const stepAside = () => {
    const chat = chatNow();
    setAsking(false);
    offset.setValue(screenHeight);
    if (chat) markMinimised(chat);
  };

  /** Shows the chat without the question or the subject of the previous one. */
  const slideIn = () => {
    setAsking(false);
    lastIntent.current = undefined;
    slide(0);
  };

  const minimise = (onDone?: () => void) => {
    const chatbotPayload = chatNow();
    const agentState = getAgentStateSelector(tripsState());
    logEvent(
      EventNames.MINIMIZE_CHATBOT_PRESS,
      { guid: chatbotPayload?.guid },
      { chatbotPayload, agentState },
    );
    setAsking(false);
    slide(screenHeight, ({ finished }) => {
      // The chat was opened again during the animation, so it stays.
      if (!finished) return askNoMore();
      finishMinimising();
      onDone?.();
      if (chatbotPayload?.fromMainApp) globalThis.openAgentApp?.(false);
    });
  };

  const pressMinimise = (onDone?: () => void) => {
    if (!chatNow()?.fromMainApp) {
      focusCatcher.current?.focus();
      Keyboard.dismiss();
    }
    const agentState = getAgentStateSelector(tripsState());
    if (agentState !== AgentState.IN_QUEUE && agentState !== AgentState.AGENT_JOINED) return minimise(onDone);
    setAsking(true);
    askNoMore();
  };

  return {
    offset,
    focusCatcher,
    lastIntent,
    isAsking,
    stopAsking: () => setAsking(false),
    slideIn,
    stepAside,
    minimise,
    pressMinimise,
    askNoMore,
  };
}

export type Minimising = ReturnType<typeof useMinimise>;
