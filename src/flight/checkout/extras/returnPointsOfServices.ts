import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { PointConsumption } from '../../store/redemptionPoints';
import { selectUserActivity } from '../../store/userActivity';
import { updatePointConsumed } from '../../store/userActivityActions';
import { returnPoints } from '../price/points/balanceAfterSpending';
import {
  manageIRAdditionalServiceOnRecommended,
  serviceProduct,
  supportPackages,
} from '../price/points/payableWithPoints';

/** The wallet's record lives in the store and, for the next load of the same contract, in the session. */
export const storePointConsumption =
  (consumed: PointConsumption | null): FlightThunk =>
  (dispatch) => {
    void saveInSessionStorage('UPDATE_POINT_CONSUMED', consumed);
    dispatch(updatePointConsumed(consumed));
  };

/** What points pay for a service; the two support packages stand for each other. */
export function redeemedForService(amounts: Record<string, number> | null, type: string): number {
  const product = serviceProduct(type);
  const keys = supportPackages.includes(product) ? supportPackages : [product];
  return keys.reduce((found, key) => found || amounts?.[key] || 0, 0);
}

/** Points that paid for services which are no longer sold would go on lowering the total. */
export const returnPointsOfServices =
  (types: string[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { redeemAmount } = selectPriceDetails(getState()).irPrice;
    const paid = types.filter((type) => redeemedForService(redeemAmount, type));
    if (!paid.length) return;
    await dispatch(manageIRAdditionalServiceOnRecommended(paid));
    const consumed = selectUserActivity(getState()).pointConsumptionData;
    if (consumed) dispatch(storePointConsumption(returnPoints(consumed, paid.map(serviceProduct))));
  };
