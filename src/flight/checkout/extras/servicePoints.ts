import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectOptionalServices, selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { PointConsumption } from '../../store/redemptionPoints';
import { selectUserActivity } from '../../store/userActivity';
import { updatePointConsumed } from '../../store/userActivityActions';
import { pointKeys } from '../price/choiceKeys';
import { sumOf, toPointsAmount } from '../price/money';
import { lowerPoints } from '../price/points/balanceAfterSpending';
import {
  FARE,
  type RedeemAmounts,
  serviceProduct,
  storeRedeemedAmounts,
  supportPackages,
} from '../price/points/payableWithPoints';
import { priceOfService } from '../price/purchases';
import type { ServiceList } from './optionalServices';

/** Stores how the wallet's points are used, and saves it in the session for the next load of the same contract. */
export const storePointConsumption =
  (consumed: PointConsumption | null): FlightThunk =>
  (dispatch) => {
    void saveInSessionStorage(pointKeys.wallet, consumed);
    dispatch(updatePointConsumed(consumed));
  };

/** Points used for either support package count for both. */
export function redeemedForService(amounts: Record<string, number> | null, type: string): number {
  const product = serviceProduct(type);
  const keys = supportPackages.includes(product) ? supportPackages : [product];
  return keys.reduce((found, key) => found || amounts?.[key] || 0, 0);
}

/**
 * Returns the extras for which points pay more than the price, with that price. An extra that is not selected costs
 * nothing.
 */
function overpaid(amounts: RedeemAmounts, services: ServiceList): RedeemAmounts {
  const chosen = (services ?? []).filter(({ Selected }) => Selected);
  const costs = new Map(
    chosen.map((one) => [serviceProduct(one.ServiceType), toPointsAmount(priceOfService(one))]),
  );
  const costOf = (product: string) => costs.get(product) ?? 0;
  const products = Object.keys(amounts).filter((one) => one !== FARE && amounts[one]! > costOf(one));
  return Object.fromEntries(products.map((product) => [product, costOf(product)]));
}

/**
 * Lowers the points used for extras that a new offer has made cheaper or withdrawn. The excess would otherwise reduce
 * the total.
 */
export const lowerOverpaidPoints = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { redeemAmount } = selectPriceDetails(getState()).irPrice;
  const services = selectOptionalServices(getState());
  if (!redeemAmount || !services) return;
  const lower = overpaid(redeemAmount, services);
  const products = Object.keys(lower);
  if (!products.length) return;
  const difference = sumOf(products, (product) => lower[product]! - redeemAmount[product]!);
  await dispatch(storeRedeemedAmounts({ ...redeemAmount, ...lower }, difference));
  const consumed = selectUserActivity(getState()).pointConsumptionData;
  if (consumed) dispatch(storePointConsumption(lowerPoints(consumed, lower)));
};
