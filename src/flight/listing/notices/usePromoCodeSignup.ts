import { useState } from 'react';
import { logFailure } from '../../../common/safeLog';
import { EMAIL_REGEX } from '../../../common/tables/patterns';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { applyPromotionalPromoCode } from '../../fare/promotedCode';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { selectCriteria, selectListingPromoCode } from '../../store/listing/listingSelectors';
import type { Criteria } from '../../store/types';
import { spinner } from '../../ui/spinner';
import { eventNames } from '../../webcommon/eventNames';
import { subscribe } from '../fareAlertSignUp';
import { currentCulture, ENGLISH, textsIn } from './promoContent';

const airport = (code = '') => code.slice(0, 3).toUpperCase();

function routeOf({ flights: [first, second] }: Criteria) {
  return {
    origin: airport(first?.originAirportCode),
    destination: airport(first?.destinationAirportCode),
    fromDate: first?.flightDate ?? '',
    toDate: second?.flightDate ?? '',
  };
}

type Options = { type: number; callOnlyNewsletterApi: boolean };

/** Gives the promoted code of the search to whoever signs up for the newsletter. */
export function usePromoCodeSignup({ type, callOnlyNewsletterApi }: Options) {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector(selectCriteria);
  const { promoCodeDetails: promotion } = useAppSelector(selectListingPromoCode);
  const [showValidation, setShowValidation] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const content = promotion?.content;
  const apply = () => void dispatch(applyPromotionalPromoCode());

  async function signUpClicked(email: string): Promise<void> {
    logEvent({ ...analyticsEvents.GetPromoCodeclickMobile });
    if (!EMAIL_REGEX.test(email)) {
      setShowValidation(true);
      return;
    }
    if (!criteria || isBusy) return;
    setBusy(true);
    spinner.toggleAnimation(true);
    try {
      const asked = subscribe({
        email,
        type,
        route: routeOf(criteria),
        newsletterOnly: callOnlyNewsletterApi,
      });
      if (!(await dispatch(asked))) return;
      setShowValidation(false);
      logEvent({ ...eventNames.promo_subscribed });
      apply();
    } catch (error) {
      logFailure('The sign-up for a promo code failed', error);
    } finally {
      spinner.toggleAnimation(false);
      setBusy(false);
    }
  }

  return {
    code: promotion?.code ?? '',
    amount: promotion?.amount ?? 0,
    /** For children who travel alone; no address is asked for. */
    isForMinors: Boolean(promotion?.showUMNRCode),
    texts: textsIn(content, currentCulture()) ?? textsIn(content, ENGLISH),
    showValidation,
    apply,
    signUpClicked,
  };
}
