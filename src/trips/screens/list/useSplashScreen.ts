import { useEffect, useState } from 'react';
import { logFailure } from '../../../common/safeLog';
import { deviceId } from '../../../platform/deviceInfo';
import { getIsSelfServeSelector } from '../../domain/state/tripsSelectors';
import { getChatbotPayloadSelector, getChatbotVisibleSelector } from '../../shell/chat/chatSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import { getModalShownKey, setModalShownKey } from './modalShownKey';

/** Whether the introduction shows: once on each device, and never over a chat that the host opened. */
export function useSplashScreen() {
  const [isModalVisible, setModalVisible] = useState(false);
  const isSelfServe = useTripsSelector(getIsSelfServeSelector);
  const isChatVisible = useTripsSelector(getChatbotVisibleSelector);
  const chat = useTripsSelector(getChatbotPayloadSelector);
  const personId = useTripsSelector(getUserSelector)?.PersonId;
  const isHostChat = Boolean(isChatVisible && chat?.fromMainApp);

  useEffect(() => {
    let isCurrent = true;
    getModalShownKey()
      .then((seen) => {
        if (!isCurrent) return;
        if (seen) setModalVisible(false);
        else if (isSelfServe && !isHostChat) setModalVisible(true);
      })
      .catch((error) => logFailure('modal key error', error));
    return () => {
      isCurrent = false;
    };
  }, [isSelfServe, isHostChat]);

  /** A device that tells no id has seen it all the same. */
  const onSplashScreenModalDismiss = async () => setModalShownKey(await deviceId().catch(() => ''), personId);
  const closeAskMeModal = async () => {
    await onSplashScreenModalDismiss();
    setModalVisible(false);
  };
  return {
    isModalVisible,
    setModalVisible,
    closeModal: closeAskMeModal,
    onDismiss: onSplashScreenModalDismiss,
  };
}
