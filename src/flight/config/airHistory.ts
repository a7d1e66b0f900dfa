import { createHistoryFacade } from '../../common/links/createMemoryHistory';

export const { default: airHistory, addHistoryHashEntry } = createHistoryFacade();

let hasLeft = false;

/**
 * True if the traveller has gone from the flight pages to the host's own screens, although the location is unchanged. A
 * late response must not change the search form there, which may be half filled in.
 */
export const hasLeftFlightPages = (): boolean => hasLeft;

/** Marks the flight pages as visible until the returned function is called. */
export function enterFlightPages(): () => void {
  hasLeft = false;
  return () => {
    hasLeft = true;
  };
}
