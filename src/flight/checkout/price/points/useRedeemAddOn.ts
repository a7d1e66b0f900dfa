import { useEffect, useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { hasCode } from '../../../config/helpers/codes';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { OptionalService } from '../../../store/payment/records';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { manageOptionalService } from '../../extras/chooseExtra';
import { redeemPoints } from './applyPoints';
import { redeemPointDataV2, removeSupportPackagePoints } from './balanceAfterSpending';
import { CONGRATULATED_MS } from './Congratulation';
import { serviceProduct } from './payableWithPoints';

export function useRedeemAddOn(showIRTop: boolean) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { redeemAmount } = useAppSelector(selectPriceDetails).irPrice;
  const [isCelebrating, setCelebrating] = useState(false);
  const [isInConflict, setInConflict] = useState(false);
  /** The extra that points have just paid for: `justRedeemed` marks its row, `congratulated` opens the pop-up. */
  const [justRedeemed, setJustRedeemed] = useState<string>();
  const [congratulated, setCongratulated] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of `redeemAmount` restarts the timer
  useEffect(() => {
    const timer = setTimeout(() => setJustRedeemed(undefined), CONGRATULATED_MS.extra);
    return () => clearTimeout(timer);
  }, [redeemAmount]);
  useEffect(() => {
    if (!isCelebrating) return;
    const timer = setTimeout(() => setCelebrating(false), CONGRATULATED_MS.extra);
    return () => clearTimeout(timer);
  }, [isCelebrating]);

  const addOrRemove = (type: string, isAdded: boolean, placement: string) => {
    dispatch(manageOptionalService(type, isAdded, placement)).catch((error) =>
      logFailure('Failed to add or remove the add-on', error),
    );
  };
  const hasPointsFor = (product: string, amount: number): boolean => {
    const consumed = removeSupportPackagePoints(selectUserActivity(getState()).pointConsumptionData, product);
    const spent = redeemPointDataV2('POINTS', product, selectRedemptionPoints(getState()), consumed, amount);
    return spent !== null && 'Amount' in spent && spent.Amount > 0;
  };

  return {
    isCelebrating,
    isInConflict,
    closeConflict: () => setInConflict(false),
    justRedeemed,
    congratulated,
    closeCongratulation: () => setCongratulated(undefined),
    add: (type: string) => {
      logEvent({ ...analyticsEvents.irAncillaryAdd, Label: '', Value: type });
      addAttribute('ir_applied', 'add');
      addOrRemove(type, true, 'addon');
    },
    remove: (type: string) => {
      addAttribute('ir_applied', 'remove');
      logEvent({ ...analyticsEvents.irAncillaryRemove, Label: '', Value: type });
      addOrRemove(type, false, 'price-details');
    },
    redeem: ({ ServiceType: type, MaxRedemptionAmount }: OptionalService) => {
      const { promoDiscount } = selectPriceDetails(getState()).flightPrice;
      if (promoDiscount < 0 && hasCode('irwithoutpromo')) {
        setInConflict(true);
        return;
      }
      logEvent({ ...analyticsEvents.irAncillaryRedeem, Label: '', Value: type });
      addAttribute('ir_applied', 'redeem');
      const product = serviceProduct(type);
      const maxAmount = MaxRedemptionAmount ?? 0;
      if (hasPointsFor(product, maxAmount)) {
        setCelebrating(true);
        if (showIRTop) setCongratulated(type);
      }
      dispatch(
        redeemPoints({ action: 'ADD', productType: product, amount: maxAmount, isRemovalLogged: true }),
      ).catch((error) => logFailure('Failed to pay for the add-on with points', error));
      logEvent({ ...analyticsEvents.rewardPointsApplied, Label: product, Value: {} });
      logEvent({ ...analyticsEvents.irAppliedAncillaryAddedFrom, Label: `${type}_true`, Value: {} });
      setJustRedeemed(type);
    },
  };
}
export type RedeemAddOn = ReturnType<typeof useRedeemAddOn>;
