import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { PellmoraData } from '../../store/payment/records';
import { addOnKeys } from '../price/choiceKeys';
import { updatePellmora, updatePellmoraPrice } from '../price/lines';

const showProtection = () => ({ type: T.SHOW_PELLMORA, payload: true });

/** Shows the missed-connection protection if it is offered. The traveller's choice survives a reload. */
export const isPellmoraAvailable =
  (offers: PellmoraData[] | null | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!offers?.length) {
      await saveInSessionStorage(addOnKeys.protection, null);
      return;
    }
    const chosen = await getDataFromSessionStorage<PellmoraData>(addOnKeys.protection);
    if (chosen) {
      await dispatch(updatePellmora(chosen));
      await dispatch(updatePellmoraPrice());
      dispatch(showProtection());
    } else if ((offers[0]?.PriceData?.Amount ?? 0) > 0) {
      dispatch(showProtection());
      await saveInSessionStorage(addOnKeys.protection, getState().airPayment.pellmoraData);
    }
  };
