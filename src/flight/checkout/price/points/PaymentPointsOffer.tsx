import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askVariation } from '../../../../common/askExperiment';
import { useColors } from '../../../../common/ui/colors';
import { LiveText } from '../../../../common/ui/LiveRegion';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { Login } from '../../../signIn/Login';
import { setSignInPurpose } from '../../../signIn/signInPurpose';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectRewardPoints } from '../../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { leastRedeemAmount } from '../../../store/redemptionPoints';
import { selectIsSignedIn } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { nonSingUserStatus } from './offerKinds';
import { SmallPointsOffer } from './SmallPointsOffer';
import { usePointsOffer } from './usePointsOffer';

const SEEN_AFTER_MS = 200;

const report = (action: 'ADD' | 'REMOVE') =>
  logEvent(action === 'ADD' ? analyticsEvents.irBannerBookApplied : analyticsEvents.irBannerBookRemoved);

function Banner() {
  const dispatch = useAppDispatch();
  const { error } = useColors();
  const offer = usePointsOffer(report);
  const [isLoginShown, setLoginShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => logEvent(analyticsEvents.irBannerBookVisible), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  const signIn = () => {
    setSignInPurpose('points');
    dispatch(nonSingUserStatus(false));
    if (globalThis.isHomeReactNative) {
      globalThis.irModuleSource = 'IRPopup';
      globalThis.openLoginScreen?.();
    } else setLoginShown(true);
  };
  return (
    <View style={styles.banner}>
      <SmallPointsOffer
        offer={offer}
        onSignIn={signIn}
        conflict={
          <LiveText role="alert" style={[styles.conflict, { color: error }]}>
            {offer.conflict}
          </LiveText>
        }
      />
      {isLoginShown && <Login currPage="Review" onClose={() => setLoginShown(false)} />}
    </View>
  );
}

/**
 * Reminds members on the payment page that points can lower the price. Whether to show it is decided once for each load
 * of the payment data.
 */
export function LoyaltyRedemptionBanner() {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => selectPayment(state).showIrBannerBook);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { maxAllowedRedeemAmount } = useAppSelector(selectRedemptionPoints);
  const kind = useAppSelector((state) => selectRewardPoints(state).irPopUpInfo?.type);

  // biome-ignore lint/correctness/useExhaustiveDependencies: decided when the banner first appears
  useEffect(() => {
    if (isShown !== null) return;
    const decide = (payload: boolean) => dispatch({ type: T.SHOW_IR_BANNER, payload });
    // If points can only pay the minimum amount, a reminder is not worthwhile.
    const isWorthwhile =
      isSignedIn && maxAllowedRedeemAmount > leastRedeemAmount() && kind === 'IRInfoPopUpMiniInfoNonSignIn';
    if (!isWorthwhile) decide(false);
    else if (globalThis.Ombrix) {
      void askVariation('book_ir_banner', 'control').then((answer) => decide(answer === 'variation'));
    }
  }, []);
  return isShown ? <Banner /> : null;
}

const styles = StyleSheet.create({
  /** Cancels the banner's margin, because the page adds its own spacing. */
  banner: { marginBottom: -12 },
  conflict: { fontSize: 12, lineHeight: 17 },
});
