import { useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectRewardPoints } from '../../../store/listing/listingSelectors';
import { selectContract, selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { isVerified } from '../../payment/steps';
import { applyRedemptionPointV2 } from '../applyRedemption';
import { getRedeemablePoints, type PointsAction } from '../pointsArithmetic';
import { isCodeShown, isGiftCard } from '../promoCodeRules';
import { FARE } from '../redeemedAmounts';

/** Below this amount no points are offered for the fare. */
const LEAST_AMOUNT = 5;

/** The offer to pay a part of the fare with points, in the form that it has at the moment. */
export function usePointsOffer(report?: (action: PointsAction) => void) {
  const dispatch = useAppDispatch();
  const wallet = useAppSelector(selectRedemptionPoints);
  const kind = useAppSelector((state) => selectRewardPoints(state).irPopUpInfo?.type ?? 'IRInfoPopUpNone');
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { flightPrice, irPrice } = useAppSelector(selectPriceDetails);
  const most = useAppSelector((state) => selectContract(state)?.PriceDetails.MaxAllowedRedeemAmount);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  const isRedeemed = useAppSelector((state) => state.userActivity.isRedeemSubscribed);
  const [isAsked, setAsked] = useState(false);
  const hasCode = isCodeShown(flightPrice);

  const apply = (action: PointsAction) => {
    report?.(action);
    dispatch(applyRedemptionPointV2(action, FARE, most ?? 0)).catch((error) =>
      logFailure('The points were not changed', error),
    );
  };
  const { GiftCardKestrovaPoint, PromoCodeKestrovaPoint } = globalThis.iLn.PaymentResources;
  return {
    kind: wallet.maxAllowedRedeemAmount < LEAST_AMOUNT ? 'IRInfoPopUpNone' : kind,
    isSignedIn,
    /** Extras may have taken a part of the points. */
    saving: irPrice.redeemAmount?.[FARE] || getRedeemablePoints(wallet, most).savingAmount,
    /** The traveller wants to use points, but a code or a gift card is applied. */
    isInConflict: isAsked && hasCode,
    conflict: isGiftCard(flightPrice.promoCode ?? '') ? GiftCardKestrovaPoint : PromoCodeKestrovaPoint,
    closeConflict: () => setAsked(false),
    redeem: () => {
      setAsked(hasCode);
      if (!hasCode && !isRedeemed && isReady) apply('ADD');
    },
    undo: () => {
      if (isReady && isRedeemed && irPrice.redeemAmount?.[FARE]) apply('REMOVE');
    },
  };
}
export type PointsOffer = ReturnType<typeof usePointsOffer>;
