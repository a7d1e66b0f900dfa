import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { askExperiment } from '../../../../../common/askExperiment';
import { openAppSettings } from '../../../../../common/links/outsideAddress';
import { mustGrantInSettings, needsNotificationPermission } from '../../../../../platform/notifications';
import { logEvent } from '../../../../analytics/logEvent';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../../../config/airStorage';
import { checkNotificationPermission, requestNotificationPermissionAndroid } from './notificationPermission';

const SHOWN_KEY = 'is_noti_banner_displayed';
const WAIT_MS = 5000;

const report = (Action: string) => logEvent({ Category: 'old_confirmation', Action, Label: '' });

/**
 * Offers notifications, once per installation, if an experiment allows it and the phone does not let the app send them.
 */
export function useNotificationOffer() {
  const [isOff, setOff] = useState(false);
  const [isWaitOver, setWaitOver] = useState(false);
  const [isBack, setBack] = useState(false);
  const isVisible = isOff && isWaitOver;

  const requestPopupClose = () =>
    void checkNotificationPermission((isGranted) => {
      report(isGranted ? 'noti_banner_accepted' : 'noti_banner_declined');
      setOff(false);
    });

  useEffect(() => {
    const checkTimeoutAndStorage = async () => {
      if (await getDataFromLocalStorage(SHOWN_KEY)) return;
      setTimeout(() => {
        void saveInLocalStorage(SHOWN_KEY, true);
        setWaitOver(true);
      }, WAIT_MS);
    };
    const offer = async () => {
      if (!needsNotificationPermission() || !globalThis.Ombrix) return;
      if ((await askExperiment('noti_opt_old_confirmation', 'control')) !== 'variation') return;
      await checkNotificationPermission((isGranted) => {
        if (isGranted) return;
        setOff(true);
        void checkTimeoutAndStorage();
      });
    };
    void offer();
  }, []);

  // If notifications can only be allowed in the phone's settings, the offer closes when the traveller returns to the
  // app.
  useEffect(() => {
    if (!mustGrantInSettings()) return undefined;
    let last = AppState.currentState;
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active' && (last === 'inactive' || last === 'background')) setBack(true);
      last = state;
    });
    return () => listener.remove();
  }, []);
  const waited = useRef(isWaitOver);
  waited.current = isWaitOver;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first return to the app may close the offer
  useEffect(() => {
    if (isBack && waited.current) requestPopupClose();
  }, [isBack]);

  useEffect(() => {
    if (isVisible) report('noti_banner_display');
  }, [isVisible]);

  const handleNotiPopupRes = (isAllowed: boolean) => {
    if (!isAllowed) {
      requestPopupClose();
      return;
    }
    report('noti_banner_allow');
    if (mustGrantInSettings()) openAppSettings();
    else void requestNotificationPermissionAndroid(requestPopupClose);
  };
  return { isVisible, requestPopupClose, handleNotiPopupRes };
}
