import { useEffect, useRef } from 'react';
import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { logFailure } from '../../../common/safeLog';
import { useAppDispatch } from '../../store/hooks';
import { removeSelectedTrip } from '../list/eachWay';
import { handleDisplayFilter, putBackFilter } from '../list/filters';
import { initListing } from '../search/initListing';
import { tellNotTaken } from '../tellFailure';
import { propUpdate } from './searchFollowUp';

const SEARCH_AFTER_MS = 100;

/** Has the page show what its address asks for, from its opening on. */
export function useListingSearch(location: HistoryLocation, isRecommended: boolean): void {
  const dispatch = useAppDispatch();
  const opened = useRef({ location, isRecommended }).current;
  const before = useRef(location);

  useEffect(() => {
    const { location: first } = opened;
    dispatch(initListing(first.search, opened.isRecommended, true)).catch((error: unknown) =>
      logFailure('The search did not start', error),
    );
    globalThis.startListingSearchTime = Date.now();
  }, [dispatch, opened]);

  useEffect(() => {
    if (before.current === location) return;
    const steps = propUpdate(before.current, location);
    before.current = location;
    if (steps.includes('newSearch')) {
      // Not ended with the page: the search goes on while the traveller looks at something else.
      setTimeout(() => {
        globalThis.startListingSearchTime = Date.now();
        dispatch(initListing(location.search, isRecommended)).catch((error: unknown) =>
          logFailure('The new search did not start', error),
        );
      }, SEARCH_AFTER_MS);
    }
    if (steps.includes('undoEachWay')) {
      dispatch(removeSelectedTrip()).catch(tellNotTaken('The chosen way stays'));
    }
    if (steps.includes('closeFilter')) {
      dispatch(handleDisplayFilter(false));
      dispatch(putBackFilter());
    }
  }, [dispatch, location, isRecommended]);
}
