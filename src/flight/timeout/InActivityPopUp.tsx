import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { FareAlertPopUp } from '../fareAlert/FareAlertPopUp';
import { useAppStore } from '../store/hooks';
import type { Criteria } from '../store/types';
import { isIdle } from './idle';
import { SessionTimeOut } from './SessionTimeOut';

type InActivityPopUpProps = {
  /** Without a search nothing is shown. */
  criteria?: Criteria | null;
  contractDetail?: unknown;
  isListing?: boolean;
  showFareAlertPopup?: boolean;
  toggleFareAlertPopup?: (isShown: boolean) => void;
  /** A wallet or a lender is asked: its page is not to be covered, and whoever comes back from there brings its answer. */
  isPaying?: () => boolean;
};

const CHECK_EVERY_MS = 2000;

/** Ends a page that has asked the services for nothing in a long while. On the results it takes the fare alert's place. */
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
    // A phone that sleeps stops its timers: a press must not come before the next one.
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
