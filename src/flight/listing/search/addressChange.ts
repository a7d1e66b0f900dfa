import type { HistoryLocation } from '../../../common/links/createMemoryHistory';
import { logFailure } from '../../../common/safeLog';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { logAndShowFailure } from '../../ui/showFailure';
import { handleDisplayFilter, restoreFilter } from '../list/applyFilter';
import { removeSelectedTrip } from '../list/eachWay';
import { EACH_WAY } from './afterSearch';
import { initListing, isListed } from './initListing';

const SEARCH_AFTER_MS = 100;

/** Undoes what an entry in the URL's hash stands for, once the back button has removed the entry. */
const handleHashChange =
  (before: string, after: string): FlightThunk =>
  (dispatch) => {
    const isRemoved = (entry: string) => before.includes(entry) && !after.includes(entry);
    if (isRemoved(EACH_WAY)) {
      dispatch(removeSelectedTrip()).catch(logAndShowFailure('Failed to undo the selection of a flight'));
    } else if (isRemoved('filter')) {
      dispatch(handleDisplayFilter(false));
      dispatch(restoreFilter());
    }
  };

/** Decides what a change of the page's URL means: another search, or a step within the current one. */
export const propUpdate =
  (before: HistoryLocation, after: HistoryLocation, isRecommended: boolean): FlightThunk =>
  (dispatch, getState) => {
    if (before.search === after.search || isListed(getState, after.search, isRecommended)) {
      dispatch(handleHashChange(before.hash, after.hash));
      return;
    }
    // The timer is not cleared when the page closes, because the search continues while the traveller is on another
    // page.
    setTimeout(() => {
      const { location } = airHistory;
      if (location.pathname === after.pathname && location.search !== after.search) return;
      globalThis.startListingSearchTime = Date.now();
      dispatch(initListing(after.search, isRecommended)).catch((error: unknown) =>
        logFailure('The new search did not start', error),
      );
    }, SEARCH_AFTER_MS);
  };
