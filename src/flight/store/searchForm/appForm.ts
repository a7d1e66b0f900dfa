import { createSearchForm } from './createSearchForm';

export * from './actionTypes';

/** The search form as the flight app's own store keeps it: without location types. */
const form = createSearchForm({ keepsLocationTypes: false });

export const creatFSDReducer = form.reducer;
export const getDefaultOptionalSearch = form.getDefaultOptionalSearch;
export const flightSearchDetailsInitialState = { flightSearchDetails: form.initialForm };

export default flightSearchDetailsInitialState;
