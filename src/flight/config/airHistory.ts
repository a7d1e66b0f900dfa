import { createHistoryFacade } from '../../common/createMemoryHistory';

/** The locations that the flight app moves through; its router draws the current one. */
export const { default: airHistory, addHistoryHashEntry } = createHistoryFacade();
