/*
 * Holds the state and actions of a pop-up that is either a fare alert or a time-out notice. Both
 * forms check the email address and send the same kind of sign-up, but they end differently. The
 * fare alert stays open under a spinner and closes by timer, while the time-out notice closes at
 * once and reopens the stored search. Closing goes through one function that also cancels waiting
 * timers, so that `onClose` is not called again by a leftover one.
 */
import { useEffect, useRef, useState } from 'react';
import { logFailure } from '../../common/safeLog';
import { EMAIL_REGEX } from '../../common/tables/patterns';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { addHistoryHashEntry, airHistory } from '../config/airHistory';
import { airStorage } from '../config/airStorage';
import { type FareAlertRoute, service } from '../config/appServices';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { selectUser } from '../store/session';
import type { Criteria } from '../store/types';
import { spinner } from '../ui/spinner';

export type SessionTimeOutProps = {
  criteria: Criteria;
  isListing?: boolean;
  /** Offers a fare alert in place of the time-out. */
  showFareAlertPopup?: boolean;
  /** Which pop-up a sign-up comes from. */
  type: number;
  onClose: () => void;
};

const CLOSE_AFTER_SUCCESS_MS = 2000;
const CLOSE_AFTER_PRESS_MS = 5000;
const LISTING_PROMO_CODE = 'AUG20';

/**
 * Prefers the payment link in the checkout and uses the listing link if there is none. A failed
 * read gives undefined, and the redirect goes ahead without a search.
 */
async function storedLink(isListing?: boolean): Promise<string | null | undefined> {
  try {
    const listing = await airStorage.getDataFromLocalStorage<string>('listing_deeplink');
    const payment = await airStorage.getDataFromLocalStorage<string>('payment_deeplink');
    return isListing ? listing : payment || listing;
  } catch (error) {
    logFailure('The way back into the search was not read', error);
    return undefined;
  }
}

/**
 * For LAS to JFK and back, this gives LAS, JFK and the dates of both flights. Without a second
 * flight `toDate` is empty. Further flights of a longer trip are not used.
 */
function alertRoute({ flights: [first, second] }: Criteria): FareAlertRoute {
  const code = (airport = '') => airport.slice(0, 3).toUpperCase();
  return {
    origin: code(first?.originAirportCode),
    destination: code(first?.destinationAirportCode),
    fromDate: first?.flightDate ?? '',
    toDate: second?.flightDate ?? '',
  };
}

/** Timers that end together, when one of them has fired or the component goes. After that none starts. */
function useCloseTimers(onClose: () => void) {
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]).current;
  // `splice(0)` empties the list while handing over its timers, so a second call finds nothing to
  // clear. The refs keep the same list and function for all renders.
  const cancel = useRef(() => timers.splice(0).forEach(clearTimeout)).current;
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      cancel();
    };
  }, [cancel]);
  const close = () => {
    cancel();
    onClose();
  };
  const closeAfter = (time: number) => {
    // A sign-up may be answered after the pop-up has gone. Without this check it would start a
    // timer that nobody cancels.
    if (isMounted.current) timers.push(setTimeout(close, time));
  };
  return { close, closeAfter };
}

/** What both forms of the pop-up do. */
export function useTimeOutSignUp(props: SessionTimeOutProps) {
  const { criteria, isListing, showFareAlertPopup, type, onClose } = props;
  const dispatch = useAppDispatch();
  const userEmail = useAppSelector((state) => selectUser(state)?.Email);
  const [email, setEmail] = useState('');
  const [showValidation, setShowValidation] = useState(false);
  const { close, closeAfter } = useCloseTimers(onClose);

  // Fills in the account's address. If that address changes later, it replaces what was typed.
  useEffect(() => setEmail(userEmail ?? ''), [userEmail]);
  useEffect(() => addHistoryHashEntry('sessiontimeout'), []);

  async function redirectOnSessionTimeOut(): Promise<void> {
    close();
    airHistory.push({ pathname: '/air/clienthandler', search: await storedLink(isListing) });
  }

  const closePopupBox = (isFareAlert: boolean) => {
    if (isFareAlert) close();
    else void redirectOnSessionTimeOut();
  };
  const isFareAlertHide = (isCreated: boolean) => {
    if (isCreated) closeAfter(CLOSE_AFTER_SUCCESS_MS);
  };

  // Turns a failure into false instead of rejecting, so callers can start it without handling
  // errors.
  async function sendSignUp(): Promise<boolean> {
    try {
      const signUp = service('signUp')(email, type, alertRoute(criteria), 1, LISTING_PROMO_CODE);
      return Boolean(await dispatch(signUp));
    } catch (error) {
      logFailure('The sign-up failed', error);
      return false;
    }
  }

  // The earlier of two timers closes the pop-up. With success after 1 second it closes at 3
  // seconds. With success after 4 seconds the timer started by the press still wins at 5 seconds,
  // and after a failure only that timer is left.
  async function createFareAlert(): Promise<void> {
    spinner.toggleAnimation(true);
    closeAfter(CLOSE_AFTER_PRESS_MS);
    const isCreated = await sendSignUp();
    spinner.toggleAnimation(false);
    if (isCreated) setShowValidation(false);
    isFareAlertHide(isCreated);
  }

  function signUpClicked(): void {
    logEvent({ ...analyticsEvents.fareAlertCreate, Value: { userSignedIn: Boolean(userEmail) } });
    logEvent(
      userEmail
        ? analyticsEvents.NewfareAlertSignupsWithLoggedIn
        : analyticsEvents.NewfareAlertSignupsWithoutLoggedIn,
    );
    if (!EMAIL_REGEX.test(email)) {
      setShowValidation(true);
    } else if (showFareAlertPopup) {
      void createFareAlert();
    } else {
      // Starts the request before the redirect closes the pop-up. Neither call waits for the
      // other.
      void sendSignUp();
      void redirectOnSessionTimeOut();
    }
  }

  const hasAccountEmail = Boolean(userEmail);
  return { email, setEmail, hasAccountEmail, showValidation, signUpClicked, closePopupBox };
}

export type SessionTimeOutModel = ReturnType<typeof useTimeOutSignUp>;
