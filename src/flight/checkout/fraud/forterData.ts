import { logFailure } from '../../../common/safeLog';
import { fraudApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import type { ForterData } from '../../store/fraud';

/** Loads the session of the fraud checks; without it a booking goes out without their numbers. */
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

export const updateForterToken = (token: string) => ({ type: 'UPDATE_FORTER_TOKEN', payload: token });
