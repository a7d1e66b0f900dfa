import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { FareAlertPopUp } from '../fareAlert/FareAlertPopUp';
import { useAppStore } from '../store/hooks';
import type { Criteria } from '../store/types';
import { isIdle } from './idle';
import { SessionTimeOut } from './SessionTimeOut';

type InActivityPopUpProps = {
  /** Without criteria, nothing is rendered. */
  criteria?: Criteria | null;
  contractDetail?: unknown;
  isListing?: boolean;
  showFareAlertPopup?: boolean;
  toggleFareAlertPopup?: (isShown: boolean) => void;
  /**
   * Returns true while the traveller is at a wallet or a lender. The pop-up must not cover that page, and the page
   * below has to wait for the result.
   */
  isPaying?: () => boolean;
};

const CHECK_EVERY_MS = 2000;

/**
 * Shows the time-out notice if the page has not sent any requests for a long time. Until then, it can show the fare
 * alert pop-up on the results page.
 */
export function InActivityPopUp(props: InActivityPopUpProps) {
  const { criteria, isListing = false, showFareAlertPopup = false, toggleFareAlertPopup } = props;
  const store = useAppStore();
  const [isTimedOut, setTimedOut] = useState(false);
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    const onInactivityTimeout = () => {
      if (!isIdle(store.getState()) || latest.current.isPaying?.()) return;
      stop();
      latest.current.toggleFareAlertPopup?.(false);
      setTimedOut(true);
    };
    const timer = setInterval(onInactivityTimeout, CHECK_EVERY_MS);
    // Timers stop while the phone sleeps. Check again as soon as the app is active, before the traveller can press
    // anything.
    const watch = AppState.addEventListener('change', (phase) => {
      if (phase === 'active') onInactivityTimeout();
    });
    const stop = () => {
      clearInterval(timer);
      watch.remove();
    };
    return stop;
  }, [store]);

  const closePopup = () => {
    setTimedOut(false);
    toggleFareAlertPopup?.(false);
  };

  if (!criteria) return null;
  if (isTimedOut) return <SessionTimeOut criteria={criteria} isListing={isListing} onClose={closePopup} />;
  if (!showFareAlertPopup || !isListing) return null;
  return <FareAlertPopUp criteria={criteria} onClose={closePopup} />;
}

export default InActivityPopUp;
