import { useCallback, useEffect, useRef, useState } from 'react';
import { ignoreWhileRunning } from '../../../../common/async/ignoreWhileRunning';
import { logFailure } from '../../../../common/safeLog';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { setSignInPurpose } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../../store/session';
import type { Coupon } from './couponOffer';
import { isCodeShown } from './promoCodeRules';
import { managePromoGiftCode, updatePromoErrorMessage } from './tryPromoCode';

const AFTER_SIGN_IN_MS = 100;
/** Coupons for a first booking, in the service's spelling. */
const firstBookingCodes: Readonly<Record<string, string>> = { app10: 'App10', loyal10: 'Loyal10' };

/** Retries the last code after the traveller has signed in for it, if it is a coupon for a first booking. */
function useCodeAfterSignIn(apply: (code: string) => void): void {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isSnapshot = useIsSnapshot();
  const isDone = useRef(false);
  // The host may set these globals at any time, so every render checks them.
  useEffect(() => {
    if (isDone.current || !isSignedIn || isSnapshot) return;
    if (!globalThis.applyPromoAfterLogin || !globalThis.autoFillApp10OrLoyal10) return;
    isDone.current = true;
    setTimeout(() => {
      setSignInPurpose();
      const code = firstBookingCodes[globalThis.lastPromoCodeApplied?.toLowerCase() ?? ''];
      if (code) apply(code);
    }, AFTER_SIGN_IN_MS);
  });
}

/** State shared by the promo code field and the sheet with other coupons, wherever they are rendered. */
export function usePromoHost() {
  const dispatch = useAppDispatch();
  const { promoErrorMessage } = useAppSelector(selectPromo);
  const [code, setCode] = useState('');
  const [showAlternateCode, setShowAlternateCode] = useState(false);
  const [promocodeList, setPromoList] = useState<readonly Coupon[]>([]);
  const [errorMessage, setErrorMessage] = useState('');
  /** True if the service did not respond to the last code, so that it is unknown whether the code was applied. */
  const [isUnanswered, setUnanswered] = useState(false);
  const [copiedCodeApplied, setCopiedCodeApplied] = useState(false);
  const [once] = useState(() => ignoreWhileRunning((run: () => Promise<void>) => run()));

  const isApplied = useAppSelector((state) => isCodeShown(selectPriceDetails(state).flightPrice));
  useEffect(() => {
    if (isApplied) setShowAlternateCode(false);
  }, [isApplied]);

  /** Applies a code that was chosen outside the field. */
  const applyCodeClicked = useCallback(
    (chosen: string, isCopied = false) => {
      dispatch(managePromoGiftCode(chosen, globalThis.iLn.PaymentResources)).catch((error) => {
        logFailure('Failed to apply the selected promo code', error);
        setUnanswered(true);
      });
      setCode(chosen);
      setUnanswered(false);
      if (isCopied) logEvent(analyticsEvents.copiedPromoApplyClicked);
      setCopiedCodeApplied(isCopied);
      setShowAlternateCode(false);
      dispatch(updatePromoErrorMessage(''));
      logEvent(analyticsEvents.promocodeApplyClicked);
    },
    [dispatch],
  );
  useCodeAfterSignIn(applyCodeClicked);

  return {
    code,
    setCode,
    isUnanswered,
    setUnanswered,
    promoErrorMessage,
    once,
    showAlternateCode,
    toggleAlternateCode: setShowAlternateCode,
    promocodeList,
    setPromoList,
    errorMessage,
    promoMessage: setErrorMessage,
    showSignIn: errorMessage === globalThis.iLn.PaymentResources.SignInForCode,
    copiedCodeApplied,
    applyCodeClicked,
  };
}
export type PromoHost = ReturnType<typeof usePromoHost>;
