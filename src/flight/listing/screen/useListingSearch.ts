import { useEffect, useRef } from 'react';
import type { HistoryLocation } from '../../../common/links/createMemoryHistory';
import { logFailure } from '../../../common/safeLog';
import { useAppDispatch } from '../../store/hooks';
import { propUpdate } from '../search/addressChange';
import { initListing } from '../search/initListing';

/** Runs the search that the page's URL describes, when the page opens and whenever the URL changes. */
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
    dispatch(propUpdate(before.current, location, isRecommended));
    before.current = location;
  }, [dispatch, location, isRecommended]);
}
