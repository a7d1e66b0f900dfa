import { logFailure } from '../../../common/safeLog';
import { fraudApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import type { ForterData } from '../../store/fraud';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';

/**
 * Loads the session of the beacon in `RiskifiedLoader`. If this fails, bookings are sent without the beacon's cart id.
 */
export const getForterData = (): FlightThunk<Promise<void>> => async (dispatch) => {
  try {
    const { data } = await fraudApi().post<{ Data?: Partial<ForterData> | null } | null>('/getforterdata');
    if (!data) return;
    const { SessionId, MerchantId } = data.Data ?? {};
    dispatch({ type: 'UPDATE_FORTER', payload: { SessionId, MerchantId } });
  } catch (error) {
    logFailure('The session of the fraud check was not loaded', error);
  }
};

/** Loads the data for the hidden page of the fraud checks. Rejects if the request fails. */
export const getFraudSecuritySessionData = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const { data } = await fraudApi().post<{ Data?: unknown } | null>('/getfrauddetectionsessiondata');
  if (data) dispatch({ type: T.UPDATE_FRAUD_DATA, payload: data.Data });
};

export const updateForterToken = (token: string) => ({ type: 'UPDATE_FORTER_TOKEN', payload: token });
