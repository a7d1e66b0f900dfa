import { askExperiment } from '../../../common/askExperiment';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectBaggage, selectOptionalServices } from '../../store/payment/paymentSelectors';
import { isOptionalServiceAvailable } from './optionalServices';

/** If no bags are sold, offers help with bags to some travellers, as an experiment decides. */
export const handleAssistedBaggage = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  if (selectBaggage(state).showBaggage !== 'false') return;
  if (!isOptionalServiceAvailable(selectOptionalServices(state), 'AssistedBaggage')) return;
  if ((await askExperiment('assisted-bag-on-payment', 'false')) !== 'true') return;
  dispatch({ type: T.SET_ASSISTEDBAG_VARIATION, payload: true });
};
