import { createReducer } from './reducers';

export type ZtrPlusData = {
  /** True if the traveller may join the membership. */
  eligibility: boolean;
  /** Bonus points offered with the membership, or 0 if there are none. */
  points: number;
  benefits: { name: string; additionalServiceType: string }[];
  [more: string]: unknown;
} | null;

export const initialState: ZtrPlusData = null;

export const ztrPlusReducer = createReducer<ZtrPlusData>(initialState, {
  UPDATE_ZTR_PLUS_DATA: (_state, payload: ZtrPlusData) => (payload ? { ...payload } : null),
});

export const selectZtrPlus = (state: { ztrPlusData: ZtrPlusData }) => state.ztrPlusData;
