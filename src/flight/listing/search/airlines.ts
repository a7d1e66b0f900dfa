import { getKeyValQueryString } from '../../../common/links/queryString';
import { deepMerge } from '../../../common/records/deepMerge';
import { updateAirlineAction } from '../../../search/form/flightForm';
import { autoSuggestApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames, Criteria } from '../../store/types';
import { updateSearchAirlines } from '../list/listUpdates';
import { updateAirlineAnimation } from '../listingActions';
import { rememberSearch } from './listingRun';
import { getAirLineName, pathPart } from './locationService';

/** Looks up the preferred airline of a search and shows it in the search form. */
export const checkPreferredAirlines =
  ({ PreferredAirlines }: Criteria): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!PreferredAirlines) return;
    const isSameSearch = rememberSearch(getState);
    const airline = await getAirLineName(PreferredAirlines);
    if (airline && isSameSearch()) dispatch(updateAirlineAction(airline));
  };

/** The page shows these airlines while it searches. */
export const fetchSearchAirlines =
  (origin: string | undefined, destination: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [from, to] = [pathPart(origin), pathPart(destination)];
    if (!from || !to) return;
    const isSameSearch = rememberSearch(getState);
    const { data } = await autoSuggestApi().get<AirlineNames | null>(
      `OriginDestinationAirLines/${from}/${to}`,
    );
    if (!isSameSearch()) return;
    const names = deepMerge<AirlineNames>(selectListing(getState()).airlines ?? {}, data ?? {});
    dispatch(updateSearchAirlines(names));
    dispatch(updateAirlineAnimation(names));
  };

/** Loads the airlines for the route in the URL, or in the search form if the URL names none. */
export const searchRouteAirlines =
  (query: string): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { d1, from, r1, to } = getKeyValQueryString(query);
    const [first] = getState().flightSearchDetails.segments;
    const [origin, destination] = [d1 || from, r1 || to];
    return origin && destination
      ? dispatch(fetchSearchAirlines(origin, destination))
      : dispatch(fetchSearchAirlines(first?.origin, first?.destination));
  };
