import { useState } from 'react';
import { EMAIL_REGEX } from '../../../common/tables/patterns';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { applyPromotionalPromoCode } from '../../fare/promotedCode';
import { alertRoute, subscribe } from '../../fareAlert/fareAlertSignUp';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { selectCriteria, selectListingPromoCode } from '../../store/listing/listingSelectors';
import { logAndShowFailure } from '../../ui/showFailure';
import { spinner } from '../../ui/spinner';
import { eventNames } from '../../webcommon/eventNames';
import { currentCulture, ENGLISH, textsIn } from './promoContent';

type Options = { type: number; callOnlyNewsletterApi: boolean };

export function usePromoCodeSignup({ type, callOnlyNewsletterApi }: Options) {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector(selectCriteria);
  const {
    promoCodeDetails: promotion,
    isPromoCodeApplied,
    isPromoCodeAutoApply,
  } = useAppSelector(selectListingPromoCode);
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
    const { SignUpFailed } = globalThis.iLn.ListingResources;
    const showSignUpError = logAndShowFailure('The sign-up for a promo code failed', SignUpFailed);
    setBusy(true);
    spinner.toggleAnimation(true);
    try {
      const subscription = subscribe({
        email,
        type,
        route: alertRoute(criteria),
        newsletterOnly: callOnlyNewsletterApi,
      });
      if (!(await dispatch(subscription))) return;
      setShowValidation(false);
      logEvent({ ...eventNames.promo_subscribed });
      apply();
    } catch (error) {
      showSignUpError(error);
    } finally {
      spinner.toggleAnimation(false);
      setBusy(false);
    }
  }

  return {
    code: promotion?.code ?? '',
    amount: promotion?.amount ?? 0,
    /** The code is for children who travel alone. They need not enter an e-mail address. */
    isForMinors: Boolean(promotion?.showUMNRCode),
    isApplied: Boolean(isPromoCodeApplied || isPromoCodeAutoApply),
    isAutoApplied: Boolean(isPromoCodeAutoApply),
    texts: textsIn(content, currentCulture()) ?? textsIn(content, ENGLISH),
    showValidation,
    apply,
    signUpClicked,
  };
}
