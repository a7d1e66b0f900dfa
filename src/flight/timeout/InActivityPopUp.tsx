import { useEffect, useRef, useState } from 'react';

import { FareAlertPopUp } from '../fareAlert/FareAlertPopUp';
import { useAppStore } from '../store/hooks';
import type { Criteria } from '../store/types';
import { SessionTimeOut } from './SessionTimeOut';

type InActivityPopUpProps = {
  /** Without a search nothing is shown. */
  criteria?: Criteria | null;
  contractDetail?: unknown;
  isListing?: boolean;
  showFareAlertPopup?: boolean;
  toggleFareAlertPopup?: (isShown: boolean) => void;
};

const CHECK_EVERY_MS = 2000;
const LONGEST_IDLE_MS = 20 * 60_000;

/** Ends a page that has asked the services for nothing in a long while. On the results it takes the fare alert's place. */
export function InActivityPopUp(props: InActivityPopUpProps) {
  const { criteria, isListing = false, showFareAlertPopup = false, toggleFareAlertPopup } = props;
  const store = useAppStore();
  const [isTimedOut, setTimedOut] = useState(false);
  const toggleFareAlert = useRef(toggleFareAlertPopup);
  toggleFareAlert.current = toggleFareAlertPopup;

  useEffect(() => {
    const onInactivityTimeout = () => {
      if (Date.now() - store.getState().userActivity.lastTouchTime <= LONGEST_IDLE_MS) return;
      clearInterval(timer);
      toggleFareAlert.current?.(false);
      setTimedOut(true);
    };
    const timer = setInterval(onInactivityTimeout, CHECK_EVERY_MS);
    return () => clearInterval(timer);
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
