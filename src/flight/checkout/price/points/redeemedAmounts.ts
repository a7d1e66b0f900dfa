import { saveInSessionStorage } from '../../../config/airStorage';
import type { FlightThunk } from '../../../store';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { toPointsAmount } from '../money';

// What points pay of each product, as the price and the session hold it.

export type RedeemAmounts = Record<string, number>;

export const FARE = 'Air';
export const serviceProduct = (type: string) => `AirAncillary_${type}`;
const PREMIUM = serviceProduct('SupportPackagePremium');
const PLATINUM = serviceProduct('SupportPackagePlatinum');
/** Only one of the two can be bought. */
export const supportPackages: readonly string[] = [PREMIUM, PLATINUM];

/** Points can pay for these products. */
export const redeemableProducts: readonly string[] = [
  FARE,
  ...['TravelAssistClassic', 'TACBundle', 'FlexibleTicket', 'FTBundle'].map(serviceProduct),
  ...supportPackages,
];

/** Puts what points pay into the price, and into the session for the next load of the same contract. */
export const storeRedeemedAmounts =
  (redeemAmount: RedeemAmounts | null, priceDiffrence: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    void saveInSessionStorage('IR', { data: redeemAmount, locatorkey, cid });
    dispatch({ type: T.UPDATE_IRPRICE, payload: { redeemAmount, priceDiffrence } });
  };

/** Points no longer pay for these services. */
const dropRedeemedAmounts =
  (types: readonly string[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const amounts = { ...selectPriceDetails(getState()).irPrice.redeemAmount };
    let difference = 0;
    for (const type of types) {
      const product = serviceProduct(type);
      const isPackage = supportPackages.includes(product);
      const redeemed = isPackage ? amounts[PREMIUM] || amounts[PLATINUM] : amounts[product];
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
