import { useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { getRedeemablePoints } from '../../../fare/redeemablePoints';
import type { FlightState } from '../../../store';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectRewardPoints } from '../../../store/listing/listingSelectors';
import { selectContract, selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { leastRedeemAmount } from '../../../store/redemptionPoints';
import { selectIsSignedIn } from '../../../store/session';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { isVerified } from '../../steps';
import { isCodeShown, isGiftCard } from '../promo/promoCodeRules';
import { applyRedemptionPointV2 } from './applyPoints';
import type { PointsAction } from './balanceAfterSpending';
import { FARE } from './payableWithPoints';

const mayChange = (state: FlightState) => isVerified(selectPayment(state).verificationStatus);

export function usePointsOffer(report?: (action: PointsAction) => void) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const wallet = useAppSelector(selectRedemptionPoints);
  const kind = useAppSelector((state) => selectRewardPoints(state).irPopUpInfo?.type ?? 'IRInfoPopUpNone');
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { flightPrice, irPrice } = useAppSelector(selectPriceDetails);
  const most = useAppSelector((state) => selectContract(state)?.PriceDetails?.MaxAllowedRedeemAmount);
  const [hasTriedPoints, setTriedPoints] = useState(false);
  const hasCode = isCodeShown(flightPrice);

  const apply = (action: PointsAction) => {
    report?.(action);
    dispatch(applyRedemptionPointV2(action, FARE, most ?? 0)).catch((error) =>
      logFailure('The points were not changed', error),
    );
  };
  const { GiftCardKestrovaPoint, PromoCodeKestrovaPoint } = globalThis.iLn.PaymentResources;
  const isOffered = wallet.maxAllowedRedeemAmount >= leastRedeemAmount();
  return {
    isOffered,
    kind: isOffered ? kind : 'IRInfoPopUpNone',
    isSignedIn,
    /**
     * Amount that points pay of the fare or, if none are applied, could pay. The applied amount can be lower, because
     * extras may use some of the points.
     */
    saving: irPrice.redeemAmount?.[FARE] || getRedeemablePoints(wallet, most).savingAmount,
    /** The traveller wants to use points, but a code or a gift card is applied. */
    isInConflict: hasTriedPoints && hasCode,
    conflict: isGiftCard(flightPrice.promoCode ?? '') ? GiftCardKestrovaPoint : PromoCodeKestrovaPoint,
    closeConflict: () => setTriedPoints(false),
    redeem: () => {
      setTriedPoints(hasCode);
      if (!hasCode && mayChange(getState()) && !selectUserActivity(getState()).isRedeemSubscribed)
        apply('ADD');
    },
    undo: () => {
      if (mayChange(getState()) && selectPriceDetails(getState()).irPrice.redeemAmount?.[FARE])
        apply('REMOVE');
    },
  };
}
export type PointsOffer = ReturnType<typeof usePointsOffer>;
