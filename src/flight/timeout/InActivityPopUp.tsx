import { useEffect, useRef, useState } from 'react';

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

/** Ends a booking that has asked the services for nothing in a long while. On the listing it also offers fare alerts. */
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
  const shared = { criteria, isListing, onClose: closePopup };
  if (isTimedOut) return <SessionTimeOut key="timeout" {...shared} type={4} />;
  if (!showFareAlertPopup || !isListing) return null;
  return <SessionTimeOut key="farealert" {...shared} type={2} showFareAlertPopup />;
}

export default InActivityPopUp;
