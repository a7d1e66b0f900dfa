import { createReducer } from './reducers';

export type ZtrPlusData = {
  /** The customer may join. */
  eligibility: boolean;
  /** Bonus points offered with the membership; 0 when none. */
  points: number;
  benefits: { name: string; additionalServiceType: string }[];
  [more: string]: unknown;
} | null;

export const initialState: ZtrPlusData = null;

export const ztrPlusReducer = createReducer<ZtrPlusData>(initialState, {
  UPDATE_ZTR_PLUS_DATA: (_state, payload: ZtrPlusData) => (payload ? { ...payload } : null),
});

export const selectZtrPlus = (state: { ztrPlusData: ZtrPlusData }) => state.ztrPlusData;
