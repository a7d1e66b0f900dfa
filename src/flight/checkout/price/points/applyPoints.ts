import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import type { FlightState, FlightThunk } from '../../../store';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { RedeemedPoints } from '../../../store/redemptionPoints';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { redeemPointSubscribed, updatePointConsumed } from '../../../store/userActivityActions';
import { selectZtrPlus } from '../../../store/ztrPlus';
import { removeAllFreeBenefitFormPrice } from '../../extras/chooseExtra';
import { priceState } from '../priceState';
import { doesCodeLowerPrice } from '../promo/promoCodeRules';
import { updatePromoErrorMessage } from '../promo/tryPromoCode';
import {
  multiProductRedeemPointData,
  type PointsAction,
  redeemPointDataV2,
  removeSupportPackagePoints,
} from './balanceAfterSpending';
import { applyRewardPoints, layaltyOptionUndo, loyaltyMwebOptions, redeemPointSubscribe } from './offerKinds';
import { FARE } from './payableWithPoints';
import { manageRedeemption } from './pointsInPrice';

const conflictTexts = () => {
  const { GiftCardOrPoints, PromoCodeOrPoints } = globalThis.iLn.PaymentResources;
  return { giftCard: GiftCardOrPoints, promoCode: PromoCodeOrPoints };
};

function consumptionAfter(
  state: FlightState,
  [action, product, amount, isMultiProduct]: [PointsAction, string, number, boolean],
) {
  const { pointConsumptionData } = selectUserActivity(state);
  const wallet = selectRedemptionPoints(state);
  if (isMultiProduct) {
    return multiProductRedeemPointData(wallet, pointConsumptionData, selectPriceDetails(state));
  }
  // A fare that allows no points passes 0, which `redeemPointDataV2` ignores. Points from the previous fare must still
  // be removable.
  const isOneRemoved = action === 'REMOVE' && product !== 'ALL';
  return redeemPointDataV2(
    action,
    product,
    wallet,
    removeSupportPackagePoints(pointConsumptionData, product),
    isOneRemoved ? Math.max(amount || 0, 1) : amount,
  );
}

/** Updates the points offer after points were redeemed for the flight or taken back. */
const updatePointsOffer =
  (isAdded: boolean): FlightThunk =>
  (dispatch, getState) => {
    if (selectRedemptionPoints(getState())?.variation !== 'payment') {
      dispatch(redeemPointSubscribe(isAdded));
    } else if (isAdded) {
      void dispatch(loyaltyMwebOptions(true));
    } else {
      dispatch(layaltyOptionUndo(true));
    }
  };

type Redemption = {
  action: PointsAction;
  /** Product type, or "ALL" to take the points back from every product. */
  productType: string;
  /** Maximum amount that the points may pay. */
  amount: number;
  isMultiProduct?: boolean;
  isSubscribing?: boolean;
  isRemovalLogged?: boolean;
};

export const redeemPoints =
  ({
    action,
    productType,
    amount,
    isMultiProduct = false,
    isSubscribing = false,
    isRemovalLogged = false,
  }: Redemption): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const isAdded = action === 'ADD';
    const { flightPrice } = selectPriceDetails(state);
    if (isAdded && productType === FARE && doesCodeLowerPrice(flightPrice)) {
      logEvent(analyticsEvents.disabledIRClicked);
      const payload = flightPrice.giftCardAmount > 0 ? conflictTexts().giftCard : conflictTexts().promoCode;
      dispatch({ type: T.UPDATE_REDEEMPOINTERRORMESSAGE, payload });
      return;
    }
    const { isZTRPlusPurchased, isZTRPlusSubscribed } = selectUserActivity(state);
    const hasSubscription = isSubscribing || isZTRPlusSubscribed;
    const consumed = consumptionAfter(state, [action, productType, amount, isMultiProduct]);
    if (!consumed) return;
    if (!isAdded && [FARE, 'ALL'].includes(productType)) priceState(getState).pointsBeforeBrandChange = null;

    const isFareClosed =
      hasSubscription && !isZTRPlusPurchased && selectRedemptionPoints(state)?.maxAllowedRedeemAmount === 0;
    const RedeemPoints: RedeemedPoints[] = isFareClosed
      ? [{ ProductType: FARE, Amount: 0, Points: 0 }]
      : (consumed.ClientRedeemPoints ?? []);

    dispatch({ type: T.SHOW_LOADER, payload: true });
    try {
      await dispatch(manageRedeemption({ action, RedeemPoints }, consumed));
      if (hasSubscription) {
        dispatch({ type: L.ZTR_PLUS_SUBSCRIBED, payload: isAdded });
        dispatch(redeemPointSubscribed(isAdded));
        if ((selectPayment(state) as { IsDisableAncillaryCall?: boolean }).IsDisableAncillaryCall) {
          void dispatch(removeAllFreeBenefitFormPrice(selectZtrPlus(state)?.benefits));
        }
      }
      dispatch(updatePointConsumed(consumed));
      if (productType === FARE && !(isZTRPlusPurchased || isZTRPlusSubscribed))
        dispatch(updatePointsOffer(isAdded));

      const entry = consumed.ClientRedeemPoints?.find(({ ProductType }) => ProductType === productType);
      const Value = entry ? { discountApplicable: entry.Amount, pointsConsumed: entry.Points } : {};
      logEvent({ ...analyticsEvents.rewardPointsApplied, Value });
      dispatch(applyRewardPoints(true));
      if (!isAdded) {
        if (isRemovalLogged) logEvent(analyticsEvents.instantRewardsRemoved);
        dispatch(updatePromoErrorMessage(''));
        dispatch(applyRewardPoints(false));
      }
    } finally {
      dispatch({ type: T.SHOW_LOADER, payload: false });
    }
  };

/**
 * Like `redeemPoints`, with positional arguments, which external callers pass in this order. The fifth one is unused.
 */
export const applyRedemptionPointV2 = (
  action: PointsAction,
  productType: string,
  amount: number,
  isMultiProduct?: boolean,
  _unused?: unknown,
  isSubscribing?: boolean,
  isRemovalLogged?: boolean,
) => redeemPoints({ action, productType, amount, isMultiProduct, isSubscribing, isRemovalLogged });
