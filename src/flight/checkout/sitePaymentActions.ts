import { saveInSessionStorage } from '../config/airStorage';
import type { FlightThunk } from '../store';
import type { AirPayment } from '../store/payment';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { selectPayment } from '../store/payment/paymentSelectors';
import { setter } from '../store/setter';
import type { ExperimentVariations } from '../store/types';

export const updatePaymentOmbrixTestList = setter<ExperimentVariations>(T.UPDATE_PAYMENT_OMBRIX_TEST);

export function setChargeInLocalCurrency(isLocal: AirPayment['chargeInLocalCurrency']) {
  void saveInSessionStorage('chargeInLocalCurrency', isLocal);
  return { type: T.SET_CHARGE_IN_LOCAL_CURRENCY, payload: isLocal };
}

export const dropFromFlightRedesignQueue =
  (entry: number): FlightThunk =>
  (dispatch, getState) => {
    const { flightRedesignQueue } = selectPayment(getState());
    const payload = flightRedesignQueue.filter((one) => one !== entry);
    dispatch({ type: T.UPDATE_FLIGHT_REDESIGN_QUEUE, payload });
  };

export const setCFARUpsellPopupDisplayStatus = (): Promise<void> =>
  saveInSessionStorage('cfarUpsellPopupDisplayed', true);
