import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { PellmoraData } from '../../store/payment/records';
import { updatePellmora, updatePellmoraPrice } from '../price/lines';

/** Where the session keeps the offer, and whether it was chosen. */
export const PROTECTION = 'PellmoraData';
const showProtection = () => ({ type: T.SHOW_PELLMORA, payload: true });

/** Whether help for missed connections is offered. What the traveller chose outlives a reload. */
export const isPellmoraAvailable =
  (offers: PellmoraData[] | null | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!offers?.length) {
      await saveInSessionStorage(PROTECTION, null);
      return;
    }
    const chosen = await getDataFromSessionStorage<PellmoraData>(PROTECTION);
    if (chosen) {
      await dispatch(updatePellmora(chosen));
      await dispatch(updatePellmoraPrice());
      dispatch(showProtection());
    } else if ((offers[0]?.PriceData?.Amount ?? 0) > 0) {
      dispatch(showProtection());
      await saveInSessionStorage(PROTECTION, getState().airPayment.pellmoraData);
    }
  };
