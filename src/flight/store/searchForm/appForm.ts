import { createSearchForm } from './createSearchForm';

export * from './actionTypes';

/** Search form in the flight app's own store, which keeps no location types. */
const form = createSearchForm({ keepsLocationTypes: false });

export const creatFSDReducer = form.reducer;
export const getDefaultOptionalSearch = form.getDefaultOptionalSearch;
export const flightSearchDetailsInitialState = { flightSearchDetails: form.initialForm };

export default flightSearchDetailsInitialState;
