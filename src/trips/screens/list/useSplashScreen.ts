import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { logFailure } from '../../../common/safeLog';
import { deviceId } from '../../../platform/deviceInfo';
import { getIsSelfServeSelector } from '../../domain/state/tripsSelectors';
import { getChatbotPayloadSelector, getChatbotVisibleSelector } from '../../shell/chatState/chatSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import { getModalShownKey, setModalShownKey } from './modalShownKey';

/** Delay before the introduction, in ms. By then, a link from outside has opened its screen. */
const ARRIVAL_MS = 600;

/**
 * Decides when to show the introduction: once per device, and only above the lists. Travellers who came for a booking,
 * or for a chat that the host opened, see it when they return to the lists.
 */
export function useSplashScreen() {
  const [isModalVisible, setModalVisible] = useState(false);
  const isSelfServe = useTripsSelector(getIsSelfServeSelector);
  const isChatVisible = useTripsSelector(getChatbotVisibleSelector);
  const chat = useTripsSelector(getChatbotPayloadSelector);
  const personId = useTripsSelector(getUserSelector)?.PersonId;
  const isAway = !useIsFocused() || Boolean(isChatVisible && chat?.fromMainApp);
  const isHidden = useRef(isAway);
  isHidden.current = isAway;

  useEffect(() => {
    let isCurrent = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    getModalShownKey()
      .then((seen) => {
        if (!isCurrent) return;
        if (seen) setModalVisible(false);
        else if (isSelfServe && !isAway) timer = setTimeout(() => setModalVisible(true), ARRIVAL_MS);
      })
      .catch((error) => logFailure('modal key error', error));
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [isSelfServe, isAway]);

  /** Saves that the introduction was seen, even on a device without an id. */
  const onSplashScreenModalDismiss = async () => setModalShownKey(await deviceId().catch(() => ''), personId);
  // If the sheet only closed because another screen appeared, the traveller has not seen it.
  const onDismiss = () => (isHidden.current ? undefined : onSplashScreenModalDismiss());
  const closeAskMeModal = async () => {
    await onSplashScreenModalDismiss();
    setModalVisible(false);
  };
  return {
    isModalVisible: isModalVisible && !isAway,
    setModalVisible,
    closeModal: closeAskMeModal,
    onDismiss,
  };
}
