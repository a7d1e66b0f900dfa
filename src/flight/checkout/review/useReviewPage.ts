import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { askExperiment } from '../../../common/askExperiment';
import { isAndroid } from '../../../common/platformValues';
import { MAIN_PORTAL } from '../../../common/tables/portals';
import { measureAndScroll, scrollToPosition } from '../../../common/ui/scrolling';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { setSignInPurpose } from '../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { lenderBelowTotal } from '../payment/lenders';
import { nonSingUserStatus } from '../price/points/offerKinds';

/**
 * True if an experiment selects its new variation. The experiment is requested only if `isWanted` is true and the host
 * provides the experiment SDK.
 */
function useExperiment(name: string, isWanted = true): boolean {
  const [isNew, setNew] = useState(false);
  const isSnapshot = useIsSnapshot();
  useEffect(() => {
    if (!isWanted || isSnapshot || !globalThis.Ombrix) return;
    let isMounted = true;
    void askExperiment(name, 'control').then((variation) => {
      if (isMounted) setNew(variation === 'variation');
    });
    return () => {
      isMounted = false;
    };
  }, [name, isWanted, isSnapshot]);
  return isNew;
}

/** Sets global flags that other checkout pages and the host read. */
function useSharedFlags(isClean: boolean, isPromoApart: boolean): void {
  const isSnapshot = useIsSnapshot();
  useEffect(() => {
    if (isSnapshot) return;
    globalThis.IsCleanCheckoutActive ??= false;
    globalThis.redeemPopShown ??= false;
    setSignInPurpose();
    return () => {
      globalThis.irModuleSource = '';
    };
  }, [isSnapshot]);
  useEffect(() => {
    if (isClean) globalThis.IsCleanCheckoutActive = true;
  }, [isClean]);
  useEffect(() => {
    if (!isSnapshot) globalThis.seperatePromo = isPromoApart;
  }, [isPromoApart, isSnapshot]);
}

const DETAILS_OFFSET = 330;
const PRICE_OFFSET = -10;
const SETTLE_MS = 100;

function useReviewScroll() {
  const scroll = useRef<ScrollView>(null);
  const price = useRef<View>(null);
  const handleFlightDetailsScroll = useCallback(
    (isOpen: boolean) => scrollToPosition(scroll, isOpen ? DETAILS_OFFSET : 0),
    [],
  );
  /** Scrolls to the prices and the promo code field. Not needed on iOS, which scrolls there by itself. */
  const handleScrollToPromoRef = useCallback(() => {
    if (isAndroid) setTimeout(() => measureAndScroll(price, scroll, PRICE_OFFSET), SETTLE_MS);
  }, []);
  return { scroll, price, handleFlightDetailsScroll, handleScrollToPromoRef };
}

export function useReviewPage() {
  const dispatch = useAppDispatch();
  const status = useAppSelector((state) => selectPayment(state).verificationStatus);
  const offersOndrevo = useAppSelector(
    (state) => selectPayment(state).EnabledOptionalServices?.includes('Ondrevo') ?? false,
  );
  const [isLoginShown, setLoginShown] = useState(false);
  const isClean = useExperiment('clean_checkout_v2');
  const isPromoApart = useExperiment('price_breakup_promo');
  const hasOndrevoTile = useExperiment('ondrevo_banner', offersOndrevo);
  const hasSoldOutExperiment =
    status === 'SOLDOUT' &&
    globalThis.PORTAL_ID === MAIN_PORTAL &&
    globalThis.appSettings.pixelCulture === 'en-US';
  const showSoldout = useExperiment('show_new_soldout_popup', hasSoldOutExperiment);
  useSharedFlags(isClean, isPromoApart);

  const onSignIn = useCallback(() => {
    dispatch(nonSingUserStatus(false));
    if (globalThis.isHomeReactNative) {
      globalThis.irModuleSource = globalThis.applyPromoAfterLogin ? '' : 'IRPopup';
      globalThis.openLoginScreen?.();
    } else setLoginShown(true);
  }, [dispatch]);

  return {
    status,
    isClean,
    isPromoApart,
    isOndrevoShown: hasOndrevoTile && offersOndrevo,
    showSoldout,
    lender: useAppSelector((state) => lenderBelowTotal(selectPaymentMethods(state).paymentMethodSettings)),
    onSignIn,
    isLoginShown,
    closeLogin: useCallback(() => setLoginShown(false), []),
    ...useReviewScroll(),
  };
}
export type ReviewPage = ReturnType<typeof useReviewPage>;
