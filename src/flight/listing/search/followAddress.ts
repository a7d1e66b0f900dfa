import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { logFailure } from '../../../common/safeLog';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { tellNotTaken } from '../../ui/tellFailure';
import { handleDisplayFilter, putBackFilter } from '../list/applyFilter';
import { removeSelectedTrip } from '../list/eachWay';
import { EACH_WAY } from './afterSearch';
import { initListing, isListed } from './initListing';

const SEARCH_AFTER_MS = 100;

/** The entries that a step back takes away: each undoes what it was set for. */
const handleHashChange =
  (before: string, now: string): FlightThunk =>
  (dispatch) => {
    const isLeft = (entry: string) => before.includes(entry) && !now.includes(entry);
    if (isLeft(EACH_WAY)) {
      dispatch(removeSelectedTrip()).catch(tellNotTaken('The chosen way stays'));
    } else if (isLeft('filter')) {
      dispatch(handleDisplayFilter(false));
      dispatch(putBackFilter());
    }
  };

/**
 * Decides what a change of the page's address means: another search, or a step within the one on show. Nobody else does:
 * the traveller, the services and the page itself only write addresses.
 */
export const propUpdate =
  (before: HistoryLocation, now: HistoryLocation, isRecommended: boolean): FlightThunk =>
  (dispatch, getState) => {
    if (before.search === now.search || isListed(getState, now.search, isRecommended)) {
      dispatch(handleHashChange(before.hash, now.hash));
      return;
    }
    // Not ended with the page: the search goes on while the traveller looks at something else.
    setTimeout(() => {
      const { location } = airHistory;
      if (location.pathname === now.pathname && location.search !== now.search) return;
      globalThis.startListingSearchTime = Date.now();
      dispatch(initListing(now.search, isRecommended)).catch((error: unknown) =>
        logFailure('The new search did not start', error),
      );
    }, SEARCH_AFTER_MS);
  };
