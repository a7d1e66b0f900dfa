import { askVariation } from '../../../common/askExperiment';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';

/**
 * Creates a thunk that stores the variation assigned by the experiment SDK for an add-on. Without a response from the
 * SDK, it stores nothing and resolves to false.
 */
const experiment =
  (name: string, type: string, payloadOf: (variation: string) => unknown = (variation) => variation) =>
  (): FlightThunk<Promise<string | false>> =>
  async (dispatch) => {
    const variation = await askVariation(name, 'false');
    if (variation === undefined) return false;
    dispatch({ type, payload: payloadOf(variation) });
    return variation;
  };

export const showMirrellabtest = experiment('cancel_anytime_payment', T.SET_CANCELANYTIME_VARIATION);
export const showMirrellnewabtest = experiment('cancel_anytime_review', T.SET_CANCELANYTIME_REVIEW);
export const showInsuranceUITest = experiment(
  'insurance_ui',
  T.SET_INSURANCE_VARIATION,
  (variation) => variation === 'true',
);
