import { createHistoryFacade } from '../../common/createMemoryHistory';

/** The locations that the flight app moves through; its router draws the current one. */
export const { default: airHistory, addHistoryHashEntry } = createHistoryFacade();

let areLeft = false;

/**
 * Whether the traveller has gone from the flight pages to the host's own screens, though the location stays. The search
 * form there may be half filled: an answer that comes now must not change it.
 */
export const arePagesLeft = (): boolean => areLeft;

/** The flight pages are on show, until the function that it gives is called. */
export function showPages(): () => void {
  areLeft = false;
  return () => {
    areLeft = true;
  };
}
