import { createHistoryFacade } from '../../common/links/createMemoryHistory';

const facade = createHistoryFacade();

/** The initial history of the widgets. Stays the same object when a host replaces the history with `setHistory`. */
export const widgetHistory = facade.default;

export const { getHistory, setHistory, pushHistory, addHistoryHashEntry } = facade;

export default widgetHistory;
