/*
 * Creates the search form that also stores location types, and exports its reducer, option
 * defaults and initial state.
 */
import { createSearchForm } from './createSearchForm';

export * from './actionTypes';

const form = createSearchForm({ keepsLocationTypes: true });

export const creatFSDReducer = form.reducer;
export const getDefaultOptionalSearch = form.getDefaultOptionalSearch;
export const flightSearchDetailsInitialState = { flightSearchDetails: form.initialForm };

export default flightSearchDetailsInitialState;
