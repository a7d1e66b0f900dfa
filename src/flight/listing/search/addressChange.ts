import type { HistoryLocation } from '../../../common/createMemoryHistory';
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
  (before: string, now: string): FlightThunk =>
  (dispatch) => {
    const isLeft = (entry: string) => before.includes(entry) && !now.includes(entry);
    if (isLeft(EACH_WAY)) {
      dispatch(removeSelectedTrip()).catch(logAndShowFailure('The chosen way stays'));
    } else if (isLeft('filter')) {
      dispatch(handleDisplayFilter(false));
      dispatch(restoreFilter());
    }
  };

/**
 * Decides what a change of the page's URL means: another search, or a step within the current one. This is the only
 * place that interprets the URL. The traveller, the services and the page itself only change it.
 */
export const propUpdate =
  (before: HistoryLocation, now: HistoryLocation, isRecommended: boolean): FlightThunk =>
  (dispatch, getState) => {
    if (before.search === now.search || isListed(getState, now.search, isRecommended)) {
      dispatch(handleHashChange(before.hash, now.hash));
      return;
    }
    // The timer is not cleared when the page closes, because the search continues while the traveller is on another
    // page.
    setTimeout(() => {
      const { location } = airHistory;
      if (location.pathname === now.pathname && location.search !== now.search) return;
      globalThis.startListingSearchTime = Date.now();
      dispatch(initListing(now.search, isRecommended)).catch((error: unknown) =>
        logFailure('The new search did not start', error),
      );
    }, SEARCH_AFTER_MS);
  };
