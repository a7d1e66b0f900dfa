import { logFailure } from '../../../../common/safeLog';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../../config/airStorage';
import type { FlightThunk } from '../../../store';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { PointConsumption, RedeemedPoints } from '../../../store/redemptionPoints';
import { updatePointConsumed } from '../../../store/userActivityActions';
import { lowerOverpaidPoints } from '../../extras/servicePoints';
import { pointKeys } from '../choiceKeys';
import { toPointsAmount } from '../money';
import { doesCodeLowerPrice, REMOVE } from '../promo/promoCodeRules';
import { managePromoGiftCode } from '../promo/tryPromoCode';
import { type PointsAction, returnPoints } from './balanceAfterSpending';
import { FARE, type RedeemAmounts, redeemableProducts, storeRedeemedAmounts } from './payableWithPoints';

export type RedemptionRequest = {
  action?: PointsAction;
  RedeemPoints?: Pick<RedeemedPoints, 'ProductType' | 'Amount'>[];
};

/** Updates the price with the amounts that points pay. Products without an entry in `RedeemPoints` lose theirs. */
export const manageRedeemption =
  (request: RedemptionRequest, consumed: PointConsumption | null | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const prices = selectPriceDetails(getState());
    const before: RedeemAmounts = prices.irPrice.redeemAmount ?? {};
    if (request.action === 'REMOVE' && !Object.keys(before).length) return;

    const after = { ...before };
    let difference = 0;
    for (const product of redeemableProducts) {
      const entry = request.RedeemPoints?.find(({ ProductType }) => ProductType === product);
      const amount = entry ? toPointsAmount(entry.Amount) : 0;
      if (entry && product === FARE) void saveInSessionStorage('IsIRApplied', amount > 0);
      difference += amount - (before[product] ?? 0);
      after[product] = amount;
    }
    void saveInSessionStorage(pointKeys.wallet, consumed);
    await dispatch(storeRedeemedAmounts(after, difference));

    if (!after[FARE] || !doesCodeLowerPrice(prices.flightPrice)) return;
    // A code and points cannot both lower the price of the flight.
    dispatch(managePromoGiftCode(REMOVE, globalThis.iLn.PaymentResources, '')).catch((error) =>
      logFailure('Failed to remove the promo code after points were applied', error),
    );
    logEvent({ ...analyticsEvents.promoCodeEvent, Label: 'removedforir' });
  };

type SavedRedemption = { data: RedeemAmounts | null; locatorkey: unknown; cid: unknown };

/**
 * Moves the saved points to this contract, under which the same fare was reopened with its extras. Points keep paying
 * for the extras. What they pay of the fare itself is calculated again.
 */
export async function movePointsToContract(locatorkey: unknown, cid: unknown): Promise<void> {
  const saved = await getDataFromSessionStorage<SavedRedemption>(pointKeys.redeemed);
  const consumed = await getDataFromSessionStorage<PointConsumption>(pointKeys.wallet);
  if (!saved?.data || !consumed) return;
  await saveInSessionStorage(pointKeys.redeemed, { data: { ...saved.data, [FARE]: 0 }, locatorkey, cid });
  await saveInSessionStorage(pointKeys.wallet, returnPoints(consumed, [FARE]));
}

/** Reapplies the points chosen for this contract before a reload. Resolves to true if there are any. */
export const appliyIROnLoad =
  (locatorkey: unknown, cid: unknown): FlightThunk<Promise<boolean>> =>
  async (dispatch) => {
    const saved = await getDataFromSessionStorage<SavedRedemption>(pointKeys.redeemed);
    const isSame = String(saved?.cid) === String(cid) && String(saved?.locatorkey) === String(locatorkey);
    if (!saved?.data || !isSame) return false;
    const RedeemPoints = Object.entries(saved.data).map(([ProductType, Amount]) => ({ ProductType, Amount }));
    const consumed = await getDataFromSessionStorage<PointConsumption>(pointKeys.wallet);
    dispatch(updatePointConsumed(consumed ?? null));
    await dispatch(manageRedeemption({ RedeemPoints }, consumed));
    await dispatch(lowerOverpaidPoints());
    return RedeemPoints.some(({ Amount }) => Amount > 0);
  };
