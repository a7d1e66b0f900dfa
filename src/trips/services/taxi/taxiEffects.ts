import { BookingSource } from '../../../common/tables/bookingSources';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { PortalID } from '../../domain/vocabulary/bookingKinds';
import { inQuery } from '../frame/addressValues';
import { createRequestEffect, RequestFailure } from '../frame/createRequestEffect';
import { ApplicationId } from '../frame/requestSources';
import {
  type PlaceRequest,
  type PlacesAnswer,
  type SuggestAnswer,
  TaxiActionTypes as types,
} from './taxiActions';

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

export const DEFAULT_MAPBOX_SEARCH_LIMIT = 7;
/** Longitude and latitude. Places near this point are listed first. */
export const MAPBOX_SEARCH_PROXIMITY = '-81.3079%2C28.4312';
const SUGGEST_VERSION = '2';

/**
 * Returns the settings shared by both searches. The form receives the places through the callback. Without a response,
 * the form does not change.
 */
const search = (succeeded: string) => ({
  acceptsEmptyAnswer: true,
  noAnswerError: '',
  done: (answer: object | null) => (answer ? { type: succeeded, payload: { ...answer } } : undefined),
  defaultError: '',
});

export const GetSearchResults = createRequestEffect<PlaceRequest, PlacesAnswer>({
  ...search(types.SEARCH_RESULTS_SUCCESS),
  start: types.FETCH_SEARCH_RESULTS,
  // The map service is a third party and must not receive the traveller's session.
  headers: () => null,
  call: ({ searchText }) => {
    if (!searchText) throw new RequestFailure();
    const base = getBaseUrls().MAPBOX_PLACES;
    const query = `access_token=${inQuery(settings()?.MapAccessToken)}&limit=${DEFAULT_MAPBOX_SEARCH_LIMIT}&proximity=${MAPBOX_SEARCH_PROXIMITY}`;
    return { url: `${base}/${searchText}.json?${query}`, headers: { Host: base.split('/')[2] } };
  },
  result: 'MAPBOX_PLACES_API_RESULT',
  error: 'MAPBOX_PLACES_API_FAILURE',
  failed: types.SEARCH_RESULTS_FAILURE,
});

export const GetAutoSuggestLocation = createRequestEffect<PlaceRequest, SuggestAnswer>({
  ...search(types.LOCATION_AUTOSUGGEST_SUCCESS),
  start: types.FETCH_LOCATION_AUTOSUGGEST,
  headers: () => ({
    'X-Api-Key': settings()?.QuorvelApiKey,
    'X-Version': SUGGEST_VERSION,
    ApplicationId: String(ApplicationId),
    BookingSource: String(BookingSource.SERVICE_MODE),
    PortalId: String(PortalID.ZTR),
  }),
  call: ({ searchText, productType = 'AIR' }) => ({
    url: `${getBaseUrls().LOCATION_API}/Quorvel/${SUGGEST_VERSION}/AutoSuggest?productType_=${inQuery(productType)}&searchText_=${inQuery(searchText)}`,
  }),
  result: 'LOCATION_AUTOSUGGEST_API_RESULT',
  error: 'LOCATION_AUTOSUGGEST_API_FAILURE',
  failed: types.LOCATION_AUTOSUGGEST_FAILURE,
});

export function* TaxiSaga() {
  yield takeLatest(types.GET_SEARCH_RESULTS, GetSearchResults);
  yield takeLatest(types.GET_LOCATION_AUTOSUGGEST, GetAutoSuggestLocation);
}
