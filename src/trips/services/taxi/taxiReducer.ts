import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { TaxiActionTypes as types } from './taxiActions';

export type TaxiState = {
  searchResultLoader: boolean;
  searchResult?: unknown;
  searchResultError?: string;
  autoSuggestLoader: boolean;
  autoSuggestResult?: unknown;
  autoSuggestError?: string;
};

export const TaxiReducer = createTripsReducer<TaxiState>(
  { ...commonInitialState, searchResultLoader: false, autoSuggestLoader: false },
  {
    ...requestFields<TaxiState>(
      { result: 'searchResult', loader: 'searchResultLoader', error: 'searchResultError' },
      {
        started: types.FETCH_SEARCH_RESULTS,
        succeeded: types.SEARCH_RESULTS_SUCCESS,
        failed: types.SEARCH_RESULTS_FAILURE,
      },
    ),
    ...requestFields<TaxiState>(
      { result: 'autoSuggestResult', loader: 'autoSuggestLoader', error: 'autoSuggestError' },
      {
        started: types.FETCH_LOCATION_AUTOSUGGEST,
        succeeded: types.LOCATION_AUTOSUGGEST_SUCCESS,
        failed: types.LOCATION_AUTOSUGGEST_FAILURE,
      },
    ),
  },
);
