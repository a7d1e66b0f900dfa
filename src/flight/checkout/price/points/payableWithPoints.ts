import { saveInSessionStorage } from '../../../config/airStorage';
import type { FlightThunk } from '../../../store';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { OptionalService } from '../../../store/payment/records';
import {
  isOptionalServiceAvailable,
  type ServiceList,
  type ServiceType,
  showService,
  supportPackageTypes,
} from '../../extras/optionalServices';
import { pointKeys } from '../choiceKeys';
import { toPointsAmount } from '../money';

// Which products can be paid for with points, and how much points pay for each, as stored in the price and the session.

export type RedeemAmounts = Record<string, number>;

export const FARE = 'Air';
export const serviceProduct = (type: string) => `AirAncillary_${type}`;
/** The two support packages, of which only one can be bought. */
export const supportPackages: readonly string[] = supportPackageTypes.map(serviceProduct);

/** Extras that can be paid for with points, in display order. */
export const redeemableTypes: readonly ServiceType[] = [
  'TravelAssistClassic',
  'TACBundle',
  'SupportPackagePremium',
  'SupportPackagePlatinum',
  'FlexibleTicket',
  'FTBundle',
];

/**
 * Returns the extras on offer that points can pay for. `restrict` limits them to `allowedTypes`: on a fare that
 * replaces a sold-out one, those that points had paid for.
 */
export function applicableServicesForIR(
  restrict: boolean,
  allowedTypes: readonly string[] | null | undefined,
  list: ServiceList,
): OptionalService[] {
  const hasBundle = isOptionalServiceAvailable(list, 'TACBundle');
  const offered = redeemableTypes.filter(
    (type) => (!restrict || allowedTypes?.includes(type)) && !(type === 'TravelAssistClassic' && hasBundle),
  );
  return offered.flatMap(
    (type) =>
      list?.find((one) => one.ServiceType === type && one.IsRedemptionAllowed && showService(one)) ?? [],
  );
}

/**
 * Product names of the fare and these extras, as used in the wallet. If there are too few points for all, they pay in
 * this order.
 */
export const redeemableProducts: readonly string[] = [
  FARE,
  ...redeemableTypes.filter((type) => !supportPackageTypes.includes(type)).map(serviceProduct),
  ...supportPackages,
];

/** Stores the amounts paid with points in the price, and in the session for the next load of the same contract. */
export const storeRedeemedAmounts =
  (redeemAmount: RedeemAmounts | null, priceDiffrence: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    void saveInSessionStorage(pointKeys.redeemed, { data: redeemAmount, locatorkey, cid });
    dispatch({ type: T.UPDATE_IRPRICE, payload: { redeemAmount, priceDiffrence } });
  };

const dropRedeemedAmounts =
  (types: readonly string[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const amounts = { ...selectPriceDetails(getState()).irPrice.redeemAmount };
    let difference = 0;
    for (const type of types) {
      const product = serviceProduct(type);
      const isPackage = supportPackages.includes(product);
      const redeemed = isPackage
        ? supportPackages.reduce((found, key) => found || (amounts[key] ?? 0), 0)
        : amounts[product];
      if (!redeemed) continue;
      difference -= toPointsAmount(redeemed);
      for (const key of isPackage ? supportPackages : [product]) amounts[key] = 0;
    }
    await dispatch(storeRedeemedAmounts(Object.keys(amounts).length ? amounts : null, difference));
  };

export const manageIRAdditionalService = (type: string) => dropRedeemedAmounts([type]);

export const manageIRAdditionalServiceOnRecommended =
  (types: readonly string[] | null | undefined): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (types?.length) await dispatch(dropRedeemedAmounts(types));
  };
