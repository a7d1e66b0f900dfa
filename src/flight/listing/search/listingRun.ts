import { airHistory, arePagesLeft } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { perStore } from '../../store/perStore';
import type { ListingParams } from '../listingData';

/**
 * The search under way, or the last one. The store learns of a search only with its first answer; until then this
 * tells whether the page asks for it a second time. Answers that belong to an earlier run are dropped.
 */
export type ListingRun = {
  /** The page on which it started: on any other one it leaves address and search form alone. */
  readonly path: string;
  readonly isRecommended: boolean;
  /** The query whose search the link service is still to name. */
  readonly link?: string;
  readonly sid?: number;
  readonly searchKey?: string;
  phase: 'searching' | 'complete' | 'failed';
  /** The search form shows what is searched. */
  isFormFilled?: boolean;
  /** The answer that is being put into the store; the next one waits for it. */
  storing?: Promise<unknown>;
};

const noRun = (): ListingRun => ({ path: '', isRecommended: false, phase: 'complete' });
const runs = perStore(() => ({ run: noRun() }));

export const currentRun = (getState: () => unknown): ListingRun => runs(getState).run;

/** Says later whether the store still holds the search that it holds now. */
export function noteSearch(getState: () => unknown): () => boolean {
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
  airHistory.location.pathname === run.path && !arePagesLeft();

/** Whether the page asks for the search of this run. */
export const isRunOf = (run: ListingRun, { sid, searchKey, isRecommended }: ListingParams): boolean =>
  run.isRecommended === isRecommended &&
  ((sid !== 0 && sid === run.sid) || (Boolean(searchKey) && searchKey === run.searchKey));

/** Empties the results page. Whatever still runs for it has nothing to answer any more. */
export const resetListing = (): FlightThunk => (dispatch, getState) => {
  runs(getState).run = noRun();
  dispatch({ type: types.RESET_LISTING });
};
