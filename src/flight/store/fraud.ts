import { paymentActionTypes as T } from './payment/paymentActionTypes';
import { createReducer, setField } from './reducers';

/** Session data of the fraud service, passed unchanged to the hidden fraud page. */
export const fraudSecurityReducer = createReducer<unknown>(null, {
  // A reducer must not return undefined, so a response without data is stored as null.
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
