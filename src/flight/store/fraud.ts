import { paymentActionTypes as T } from './payment/paymentActionTypes';
import { createReducer, setField } from './reducers';

/** The fraud service's session data, handed on to the hidden fraud page as it came. */
export const fraudSecurityReducer = createReducer<unknown>(null, {
  // A slice must not lose its value: an answer without data counts as none.
  [T.UPDATE_FRAUD_DATA]: (_state, payload) => payload ?? null,
});

export type ForterData = { MerchantId: string | null; SessionId: string | null; token: string | null };

export const initialState: ForterData = { MerchantId: null, SessionId: null, token: null };

export const forterReducer = createReducer<ForterData>(initialState, {
  UPDATE_FORTER: (state, payload: Partial<ForterData>) => ({ ...state, ...payload }),
  UPDATE_FORTER_TOKEN: setField('token'),
});

export const selectForter = (state: { forter: ForterData }) => state.forter;
export const selectFraudData = (state: { fraudSecurityData: unknown }) => state.fraudSecurityData;
