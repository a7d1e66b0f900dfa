import { createReducer, setField, takeFields } from '../reducers';
import type { BaggageAllowanceRecord } from '../types';
import { paymentActionTypes as T } from './paymentActionTypes';
import type { BaggageSDKRequest, BaggageSegment } from './records';

/** Offer of paid bags, with the traveller's choices marked in it, and the allowance that the fare includes. */
export type BaggageData = {
  baggageData: BaggageSegment[] | null;
  showBaggage: 'control' | 'true' | 'false';
  /** One record for each of the fare's `trips`, in the same order. */
  baggageAllowanceData: BaggageAllowanceRecord[] | null;
  baggageAllowanceABTest: 'true' | 'false';
  baggageSDKRequest: BaggageSDKRequest | null;
};

export const initialState: BaggageData = {
  baggageData: null,
  showBaggage: 'control',
  baggageAllowanceData: null,
  baggageAllowanceABTest: 'false',
  baggageSDKRequest: null,
};

export const baggageReducer = createReducer<BaggageData>(initialState, {
  [T.UPDATE_BAGGAGE_DATA]: setField('baggageData'),
  [T.SHOW_BAGGAGE_DESKTOP]: setField('showBaggage'),
  [T.UPDATE_BAGGAGE_ALLOWANCE]: takeFields('baggageAllowanceData', 'baggageAllowanceABTest'),
  [T.UPDATE_BAGGAGE_REQUEST]: takeFields('baggageSDKRequest'),
});
