import { airHistory, hasLeftFlightPages } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { perStore } from '../../store/perStore';
import type { ListingParams } from '../listingData';

/**
 * The running search, or the last one. The store learns of a search only with its first response. Until then, this
 * record shows whether the page asks for the same search again. Responses that belong to an earlier run are dropped.
 */
export type ListingRun = {
  /** Path of the page where the search started. On other pages the search leaves the URL and the search form alone. */
  readonly path: string;
  readonly isRecommended: boolean;
  /** Query of the link for which the link service has not returned a search id yet. */
  readonly link?: string;
  readonly sid?: number;
  readonly searchKey?: string;
  phase: 'searching' | 'complete' | 'failed';
  isFormFilled?: boolean;
  /** Settles when the previous response is in the store. The next response waits for that. */
  storing?: Promise<unknown>;
};

const noRun = (): ListingRun => ({ path: '', isRecommended: false, phase: 'complete' });
const runs = perStore(() => ({ run: noRun() }));

export const currentRun = (getState: () => unknown): ListingRun => runs(getState).run;

export function rememberSearch(getState: () => unknown): () => boolean {
  const run = currentRun(getState);
  return () => currentRun(getState) === run;
}

export function startRun(getState: () => unknown, search: Partial<ListingRun>): ListingRun {
  const run: ListingRun = {
    path: airHistory.location.pathname,
    isRecommended: false,
    ...search,
    phase: 'searching',
  };
  runs(getState).run = run;
  return run;
}

export const isOnPageOf = (run: ListingRun): boolean =>
  airHistory.location.pathname === run.path && !hasLeftFlightPages();

export const isRunOf = (run: ListingRun, { sid, searchKey, isRecommended }: ListingParams): boolean =>
  run.isRecommended === isRecommended &&
  ((sid !== 0 && sid === run.sid) || (Boolean(searchKey) && searchKey === run.searchKey));

/** Responses that are still pending for the page will be ignored. */
export const resetListing = (): FlightThunk => (dispatch, getState) => {
  runs(getState).run = noRun();
  dispatch({ type: types.RESET_LISTING });
};
