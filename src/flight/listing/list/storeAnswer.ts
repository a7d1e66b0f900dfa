/*
 * Turns a partial answer from the list service into store updates. Callers name the parts they
 * want stored, and each name picks an entry of one table, which reads its fields from the answer
 * and dispatches the matching update. Some entries fall back to the stored value when the answer
 * omits a field. Entries run one after another, so a later one sees the state that an earlier one
 * left.
 */
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import {
  selectChosenFilter,
  selectDefaultFilter,
  selectListing,
  selectTabs,
} from '../../store/listing/listingSelectors';
import type { ListPart } from '../listingData';
import { rememberSearch } from '../search/listingRun';
import { updateAlternateMatrix } from './alternateMatrix';
import { updateContracts, updateFilter, updateMatrixSelection } from './listUpdates';

type RecordAction = (answer: ListPart) => FlightThunk<unknown>;

const recordActions = {
  filter: (answer) => (dispatch, getState) =>
    dispatch(
      updateFilter(
        answer.DefaultFlightFilter || selectDefaultFilter(getState()),
        answer.SelectedFlightFilter || selectChosenFilter(getState()),
        answer.TotalResult,
        answer.ShowFilteredMsg,
        answer.EnableFiltersOnEachway,
      ),
    ),
  // Has no fallback to the store: an answer without a chosen filter passes undefined for both
  // values.
  matrix: (answer) => (dispatch) =>
    dispatch(
      updateMatrixSelection(answer.SelectedFlightFilter?.Airlines, answer.SelectedFlightFilter?.NewStops),
    ),
  contracts: (answer) => (dispatch) => dispatch(updateContracts(answer.contracts)),
  /** Uses the filter of the response or, if it has none, the stored one. */
  alternates: (answer) => (dispatch, getState) => {
    const filter = answer.SelectedFlightFilter || selectChosenFilter(getState());
    dispatch(
      updateAlternateMatrix(
        answer.flexiFares,
        selectListing(getState()).LowestExactFare,
        filter?.AlternateDepartDate,
        filter?.AlternateReturnDate,
      ),
    );
  },
  flexiFares: (answer) => (dispatch) =>
    dispatch({ type: types.UPDATE_FLEXI_FARES, payload: answer.flexiFares }),
  // Only the selected tab falls back to the stored one. The tab and sort lists are passed on even
  // when missing.
  tabList: (answer) => (dispatch, getState) =>
    dispatch({
      type: types.UPDATE_TABLIST,
      payload: {
        tabList: answer.TabList,
        sortList: answer.SortList,
        selectedTab: answer.SelectedFlightFilter?.selectedTab ?? selectTabs(getState()).selectedTab,
      },
    }),
  banners: (answer) => (dispatch) => {
    // Skips 0 and a missing index, which keep the previous banner position, but lets -1 through
    // because it is truthy.
    if (answer.flexiBannerIndex) {
      dispatch({ type: types.UPDATE_FLEXIBANNERINDEX, payload: answer.flexiBannerIndex });
    }
    dispatch({ type: types.UPDATE_BANNERINDEX, payload: answer.BannerIndexInfo });
  },
} satisfies Record<string, RecordAction>;

/** Stores the named records of a response, in the given order. Stops once another search has begun. */
export const storeAnswer =
  (answer: ListPart, ...records: (keyof typeof recordActions)[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Taken before the first await, so that it stands for the search that was current when storing
    // began.
    const isSameSearch = rememberSearch(getState);
    for (const record of records) {
      // Checked before every record, since a new search can begin during the previous await.
      if (!isSameSearch()) return;
      await dispatch(recordActions[record](answer));
    }
  };
