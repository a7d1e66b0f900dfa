import { isSameData } from '../../../common/records/sameData';
import { selectRecentlyViewedContract } from '../../config/helpers/viewedContracts';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import type { EachWay } from '../../store/listing/listingChoices';
import { selectContracts } from '../../store/listing/listingSelectors';
import { keepSame } from '../../store/reducers';
import type { AirlineNames, Contract, DefaultFlightFilter, SelectedFlightFilter } from '../../store/types';
import { rememberSearch } from '../search/listingRun';
import { getFilterCount } from './storedFilterCount';

export const updateFilter = (
  defaultFlightFilter: DefaultFlightFilter | null | undefined,
  selectedFlightFilter: SelectedFlightFilter | null | undefined,
  totalResult: number | undefined,
  showFilteredMsg: string | undefined,
  enableFiltersOnEachway?: boolean,
) => ({
  type: types.UPDATE_FILTER,
  payload: {
    selectedFlightFilter,
    defaultFlightFilter,
    totalResult,
    showFilteredMsg,
    filterCount: getFilterCount(selectedFlightFilter, defaultFlightFilter),
    enableFiltersOnEachway,
  },
});

/** Replaces the names of the airlines in the results. */
export const updateSearchAirlines = (payload: AirlineNames) => ({
  type: types.UPDATE_LOADER_AIRLINES,
  payload,
});

export const updateMatrixSelection = (selectedAirlines?: string, selectedStops?: string) => ({
  type: types.UPDATE_MATRIX_SELECTION,
  payload: { selectedAirlines, selectedStops },
});

export const updatePage = (page: number) => ({ type: types.UPDATE_PAGE, payload: { page } });

export const updateEachwayData = (isEachWaySelected: boolean, selectedTrip: Contract | null | undefined) => ({
  type: types.UPDATE_SELECTED_TRIP,
  payload: { isEachWaySelected, selectedTrip: selectedTrip ?? null },
});

/**
 * Returns whether the directions of the trip are chosen separately, and the one already chosen, according to the filter
 * in a response.
 */
export function getEachWayData(
  filter: SelectedFlightFilter | null | undefined,
  selectedTrip: Contract | null | undefined,
): EachWay {
  const isEachWay = filter?.Boundtype === 1 || filter?.Boundtype === 2;
  return {
    isEachWaySelected: isEachWay && globalThis.CompactUI !== 'v5',
    selectedTrip: (filter && (filter.XmlID ?? -1) > -1 && selectedTrip) || null,
  };
}

const fareKey = ({ XmlId, ContractLocatorKey }: Contract) => `${XmlId}${ContractLocatorKey}`;

/**
 * Returns the fares, marked if they were viewed before. A fare that is unchanged keeps its record, so that its card is
 * not rendered again.
 */
export const markContracts =
  (contracts: Contract[] | null | undefined): FlightThunk<Promise<Contract[]>> =>
  async (_dispatch, getState) => {
    const marked: Contract[] = await selectRecentlyViewedContract(contracts);
    const shownContracts = selectContracts(getState());
    const byKey = new Map(shownContracts.map((contract) => [fareKey(contract), contract]));
    const list = marked.map((contract) => {
      const same = byKey.get(fareKey(contract));
      return same && isSameData(same, contract) ? same : contract;
    });
    return keepSame(shownContracts, list);
  };

/** Replaces the fares shown, by default starting with the first page. */
export const updateContracts =
  (contracts: Contract[] | null | undefined, page?: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSearch = rememberSearch(getState);
    const marked = await dispatch(markContracts(contracts));
    if (isSameSearch()) dispatch({ type: types.UPDATE_CONTRACTS, payload: { contracts: marked, page } });
  };
