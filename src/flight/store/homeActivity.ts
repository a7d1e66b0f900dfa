import { createReducer, setField } from './reducers';

export type HomeActivity = {
  IsWidgetCollapsible: boolean;
  UpdateAutoSuggest: boolean;
  /** Number of flight searches started since the store was created. */
  FlightSearchClick: number;
  /** Selected product tab: "flights", "hotels", "cars" or "vacations". */
  WidgetSelect?: string;
  IsWidgetEnabled?: unknown;
  IsWidgetVisible?: unknown;
  UpdateRecentSearch?: unknown;
};

export const AppActions = Object.freeze({
  IS_WIDGET_COLLAPSIBLE: 'IS_WIDGET_COLLAPSIBLE',
  IS_WIDGET_ENABLED: 'IS_WIDGET_ENABLED',
  IS_WIDGET_VISIBLE: 'IS_WIDGET_VISIBLE',
  IS_WIDGET_SELECT: 'IS_WIDGET_SELECT',
  UPDATE_RECENT_SEARCH: 'UPDATE_RECENT_SEARCH',
  FLIGHT_SEARCH_CLICK: 'FLIGHT_SEARCH_CLICK',
  UPDATE_AUTO_SUGGEST: 'UPDATE_AUTO_SUGGEST',
} as const);

/** State shared by the search widgets of the home screen. */
export const homeActivityReducer = createReducer<HomeActivity>(
  { IsWidgetCollapsible: false, UpdateAutoSuggest: false, FlightSearchClick: 0 },
  {
    [AppActions.IS_WIDGET_COLLAPSIBLE]: setField('IsWidgetCollapsible'),
    [AppActions.IS_WIDGET_ENABLED]: setField('IsWidgetEnabled'),
    [AppActions.IS_WIDGET_VISIBLE]: setField('IsWidgetVisible'),
    [AppActions.IS_WIDGET_SELECT]: setField('WidgetSelect'),
    [AppActions.UPDATE_RECENT_SEARCH]: setField('UpdateRecentSearch'),
    [AppActions.UPDATE_AUTO_SUGGEST]: setField('UpdateAutoSuggest'),
    [AppActions.FLIGHT_SEARCH_CLICK]: (state) => ({
      ...state,
      FlightSearchClick: state.FlightSearchClick + 1,
    }),
  },
);
