import { named } from '../../../common/records/named';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const TaxiActionTypes = named(
  'GET_SEARCH_RESULTS',
  'FETCH_SEARCH_RESULTS',
  'SEARCH_RESULTS_SUCCESS',
  'SEARCH_RESULTS_FAILURE',
  'GET_LOCATION_AUTOSUGGEST',
  'FETCH_LOCATION_AUTOSUGGEST',
  'LOCATION_AUTOSUGGEST_SUCCESS',
  'LOCATION_AUTOSUGGEST_FAILURE',
);

/** `searchText` must already be encoded if the traveller typed it. */
export type PlaceRequest = { searchText?: string; productType?: string };
export type PlacesAnswer = { features?: object[]; [field: string]: unknown };
export type SuggestAnswer = { Location?: object[]; [field: string]: unknown };

/** Searches for places and addresses that match what the traveller types. */
export const getSearchResults = (payload: PlaceRequest, callback?: AnswerCallback<PlacesAnswer>) =>
  requestAction(TaxiActionTypes.GET_SEARCH_RESULTS, payload, callback);
/** Requests the record of an airport by its code. */
export const getAutoSuggestLocation = (payload: PlaceRequest, callback?: AnswerCallback<SuggestAnswer>) =>
  requestAction(TaxiActionTypes.GET_LOCATION_AUTOSUGGEST, payload, callback);
