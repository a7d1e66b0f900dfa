import { saveInSessionStorage } from '../config/airStorage';
import type { FlightThunk } from '../store';
import { type AirPayment, initialState } from '../store/payment';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { selectPayment } from '../store/payment/paymentSelectors';
import type { BillingInfo } from '../store/payment/records';
import { setter } from '../store/setter';
import type { ExperimentVariations } from '../store/types';

export const resetSeatMap = () => ({ type: T.UPDATE_SEAT_DATA, payload: initialState.seatMapData });

export const setSearchProgressMessage = setter<boolean>(T.SET_SEARCH_PROGRESS);
/** The full-screen loader of a booking under way. */
export const setLoadingClassLoader = setter<boolean>(T.SET_LOADING_CLASS);
export const updateBillingInfo = setter<BillingInfo>(T.UPDATE_BILLING_INFO);
export const updateUmnrStatus = setter<boolean>(T.UPDATE_UMNR_STATUS);
export const updatePaymentOmbrixTestList = setter<ExperimentVariations>(T.UPDATE_PAYMENT_OMBRIX_TEST);
export const updatePaymentAffirmPageType = setter<string>(T.UPDATE_PAYMENT_AFFIRM_PAGE_TYPE);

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
