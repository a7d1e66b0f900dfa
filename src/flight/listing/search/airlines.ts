import { deepMerge } from '../../../common/deepMerge';
import { getKeyValQueryString } from '../../../common/queryString';
import { updateAirlineAction } from '../../../search/form/flightForm';
import { autoSuggestApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames, Criteria } from '../../store/types';
import { updateSearchAirlines } from '../list/listUpdates';
import { updateAirlineAnimation } from '../listingActions';
import { getAirLineName, pathPart } from './airlineName';
import { noteSearch } from './listingRun';

/** Names the airline that a search prefers in the search form. */
export const checkPreferredAirlines =
  ({ PreferredAirlines }: Criteria): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!PreferredAirlines) return;
    const isAsked = noteSearch(getState);
    const airline = await getAirLineName(PreferredAirlines);
    if (airline && isAsked()) dispatch(updateAirlineAction(airline));
  };

/** The airlines that fly a route, for the page to show while it searches. */
export const fetchSearchAirlines =
  (origin: string | undefined, destination: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [from, to] = [pathPart(origin), pathPart(destination)];
    if (!from || !to) return;
    const isAsked = noteSearch(getState);
    const { data } = await autoSuggestApi().get<AirlineNames | null>(
      `OriginDestinationAirLines/${from}/${to}`,
    );
    if (!isAsked()) return;
    const names = deepMerge<AirlineNames>(selectListing(getState()).airlines ?? {}, data ?? {});
    dispatch(updateSearchAirlines(names));
    dispatch(updateAirlineAnimation(names));
  };

/** The ends of the route that the page searches: the address names them, else the search form does. */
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
