/*
 * Creates the action that hands the payment store its initial state.
 */
import { initialState } from '.';
import { paymentActionTypes as T } from './paymentActionTypes';

export const resetPayment = () => ({ type: T.RESET_PAYMENT, payload: initialState });
