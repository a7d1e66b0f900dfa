import { createHistoryFacade } from '../../common/createMemoryHistory';

const facade = createHistoryFacade();

/** The history that the widgets start with. It stays this one when a host brings its own with `setHistory`. */
export const widgetHistory = facade.default;

export const { getHistory, setHistory, pushHistory, addHistoryHashEntry } = facade;

export default widgetHistory;
