import { useEffect, useState } from 'react';
import { normalizeEmail } from '../../common/form/normalisers';
import { logFailure } from '../../common/safeLog';
import { EMAIL_REGEX } from '../../common/tables/patterns';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { addHistoryHashEntry } from '../config/airHistory';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import type { Criteria } from '../store/types';
import { ALERT_PROMO_CODE, alertRoute, selectAccountEmail, subscribe } from './fareAlertSignUp';

/**
 * Holds the e-mail address for alerts on a search's fares, and signs it up. `type` is the code of the page that offers
 * this.
 */
export function useSignUpForm(type: number, criteria: Criteria) {
  const dispatch = useAppDispatch();
  const userEmail = useAppSelector(selectAccountEmail);
  const [email, setEmail] = useState('');
  const [showValidation, setShowValidation] = useState(false);

  useEffect(() => setEmail(userEmail ?? ''), [userEmail]);
  useEffect(() => addHistoryHashEntry('sessiontimeout'), []);

  async function signUp(): Promise<boolean> {
    try {
      const subscription = { email, type, route: alertRoute(criteria), listingPromoCode: ALERT_PROMO_CODE };
      const isSignedUp = Boolean(await dispatch(subscribe(subscription)));
      if (isSignedUp) setShowValidation(false);
      return isSignedUp;
    } catch (error) {
      logFailure('The sign-up failed', error);
      return false;
    }
  }

  /** Logs the press and returns whether the e-mail address is valid. */
  function checkEmail(): boolean {
    logEvent({ ...analyticsEvents.fareAlertCreate, Value: { userSignedIn: Boolean(userEmail) } });
    logEvent(
      userEmail
        ? analyticsEvents.NewfareAlertSignupsWithLoggedIn
        : analyticsEvents.NewfareAlertSignupsWithoutLoggedIn,
    );
    const isValid = EMAIL_REGEX.test(email);
    if (!isValid) setShowValidation(true);
    return isValid;
  }

  // Members can only sign up their own address.
  const canChangeEmail = !userEmail;
  const typeEmail = (text: string) => setEmail(normalizeEmail(text));
  return { email, setEmail: typeEmail, canChangeEmail, showValidation, checkEmail, signUp };
}

export type SignUpForm = ReturnType<typeof useSignUpForm>;
