import { initialState } from '.';
import { paymentActionTypes as T } from './paymentActionTypes';

/** Nothing is known of a fare that was chosen before. */
export const resetPayment = () => ({ type: T.RESET_PAYMENT, payload: initialState });
