import { useCallback, useEffect, useRef, useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { singleFlight } from '../../../../common/singleFlight';
import { useIsStill } from '../../../../common/ui/stillPage';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { signInFor } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../../store/session';
import type { Coupon } from './couponOffer';
import { isCodeShown } from './promoCodeRules';
import { managePromoGiftCode, updatePromoErrorMessage } from './tryPromoCode';

const AFTER_SIGN_IN_MS = 100;
/** Coupons for a first booking, as the service writes them. */
const firstBookingCodes: Readonly<Record<string, string>> = { app10: 'App10', loyal10: 'Loyal10' };

/** The code last tried is tried again once its owner has signed in, where the host asks for it. */
function useCodeAfterSignIn(apply: (code: string) => void): void {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isStill = useIsStill();
  const isDone = useRef(false);
  // The host sets these at any time: each drawing looks.
  useEffect(() => {
    if (isDone.current || !isSignedIn || isStill) return;
    if (!globalThis.applyPromoAfterLogin || !globalThis.autoFillApp10OrLoyal10) return;
    isDone.current = true;
    setTimeout(() => {
      signInFor();
      const code = firstBookingCodes[globalThis.lastPromoCodeApplied?.toLowerCase() ?? ''];
      if (code) apply(code);
    }, AFTER_SIGN_IN_MS);
  });
}

/** What the entry of codes and the sheet with other coupons share, wherever they stand. */
export function usePromoHost() {
  const dispatch = useAppDispatch();
  const { promoErrorMessage } = useAppSelector(selectPromo);
  const [code, setCode] = useState('');
  const [showAlternateCode, setShowAlternateCode] = useState(false);
  const [promocodeList, setPromoList] = useState<readonly Coupon[]>([]);
  const [errorMessage, setErrorMessage] = useState('');
  /** No answer came to the last code: it is neither applied nor refused. */
  const [isUnanswered, setUnanswered] = useState(false);
  const [copiedCodeApplied, setCopiedCodeApplied] = useState(false);
  /** The second press of a double press finds the code on its way. */
  const [once] = useState(() => singleFlight((run: () => Promise<void>) => run()));

  const isApplied = useAppSelector((state) => isCodeShown(selectPriceDetails(state).flightPrice));
  useEffect(() => {
    if (isApplied) setShowAlternateCode(false);
  }, [isApplied]);

  /** For a code that was chosen outside the field. */
  const applyCodeClicked = useCallback(
    (chosen: string, isCopied = false) => {
      dispatch(managePromoGiftCode(chosen, globalThis.iLn.PaymentResources)).catch((error) => {
        logFailure('The code was not tried', error);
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
