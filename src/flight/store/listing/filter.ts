import type { UnknownAction } from 'redux';
import { createReducer, setField, takeFields } from '../reducers';
import type { DefaultFlightFilter, SelectedFlightFilter } from '../types';
import { listingActionTypes as types } from './listingActionTypes';

export type FilterRecord = {
  selectedFlightFilter: SelectedFlightFilter | null;
  defaultFlightFilter: DefaultFlightFilter | null;
  totalResult: number;
  showFilteredMsg: string;
  isDisplayFilter: boolean;
  filterCount: number;
  currFilterTab: string;
  enableFiltersOnEachway?: boolean;
  convFilterSelected?: boolean;
};

export const initialState: FilterRecord = {
  selectedFlightFilter: null,
  defaultFlightFilter: null,
  totalResult: 0,
  showFilteredMsg: '',
  isDisplayFilter: false,
  filterCount: 0,
  currFilterTab: 'stop',
  enableFiltersOnEachway: false,
};

/** Takes the fields that every response with a new list of fares replaces. */
export const takeFilterAnswer = takeFields<FilterRecord>(
  'selectedFlightFilter',
  'defaultFlightFilter',
  'filterCount',
  'totalResult',
  'showFilteredMsg',
  'enableFiltersOnEachway',
);

type Choice = (first: unknown, second: unknown) => Record<string, unknown>;

/** Changes that each filter action makes to the selected filters at once, before the service has responded. */
const choices = new Map<string, Choice>(
  Object.entries<Choice>({
    stop: (first) => ({ NewStops: first }),
    airline: (first) => ({ Airlines: first }),
    alliancesfilter: (first) => ({ Alliances: first }),
    outbounddepart: (first) => ({ DepartAirports: first }),
    outboundarrival: (first) => ({ DepLandAirports: first }),
    outboundlayover: (first) => ({ LayOverLocations: first }),
    departtimefilter: (first, second) => ({ MinDepartTime: first, MaxDepartTime: second }),
    returnttimefilter: (first, second) => ({ MinReturnTime: first, MaxReturnTime: second }),
    departlayoverfilter: (first, second) => ({ MinDepartLayoverTime: first, MaxDepartLayoverTime: second }),
    returnlayoverfilter: (first, second) => ({ MinReturnLayoverTime: first, MaxReturnLayoverTime: second }),
    departdurationfilter: (_, second) => ({ TotalDepartDuration: second, TotalDepartDurationApplied: true }),
    returndurationfilter: (_, second) => ({ TotalReturnDuration: second, TotalReturnDurationApplied: true }),
    showalternate: (first) => ({ ShowAlternateDate: first }),
    shownearbyairport: (first) => ({ ShowAlternateNearbyAirport: first }),
    sameairports: (first) => ({ sameDepartAirport: first, sameReturnAirport: first }),
  }),
);

function applyFilterAction(selected: SelectedFlightFilter | null, { type, payload }: UnknownAction) {
  const choice = choices.get(type);
  return choice && Array.isArray(payload) ? { ...selected, ...choice(payload[0], payload[1]) } : selected;
}

export const filterReducer = createReducer<FilterRecord>(
  initialState,
  {
    [types.UPDATE_FILTER]: takeFilterAnswer,
    [types.UPDATE_SELECTED_FILTER]: (
      state,
      payload: { selectedFilter: SelectedFlightFilter; filterCount: number },
    ) => ({ ...state, selectedFlightFilter: payload.selectedFilter, filterCount: payload.filterCount }),
    [types.UPDATE_RESULT_COUNT]: takeFields('totalResult', 'showFilteredMsg'),
    [types.DISPLAY_FILTER]: setField('isDisplayFilter'),
    [types.UPDATE_FILTER_TAB]: setField('currFilterTab'),
    [types.UPDATE_CONVERSATIONAL_FILTER]: setField('convFilterSelected'),
  },
  {
    otherwise: (state, action) => ({
      ...state,
      selectedFlightFilter: applyFilterAction(state.selectedFlightFilter, action),
    }),
  },
);
