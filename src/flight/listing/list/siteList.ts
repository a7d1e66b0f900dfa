import type { AxiosResponse } from 'axios';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import { airStorage } from '../../config/airStorage';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import {
  selectChosenFilter,
  selectContracts,
  selectEachWay,
  selectListing,
  selectMatrix,
} from '../../store/listing/listingSelectors';
import type { Contract } from '../../store/types';
import { uploadTackingingData } from '../search/impressionRecord';
import { applyNewFilter } from './applyFilter';
import { markContracts, updateContracts, updateEachwayData, updateMatrixSelection } from './listUpdates';
import { sendListRequest } from './sendListRequest';
import { storeAnswer } from './storeAnswer';
import { storeFlexiFares } from './tabs';

export const changeSort =
  (sortType: string): FlightThunk<Promise<AxiosResponse>> =>
  async (dispatch, getState) => {
    const before = selectChosenFilter(getState());
    const { response, answer } = await dispatch(sendListRequest('/changeSort', { sortType }));
    if (!answer) return response;
    dispatch({ type: types.UPDATE_TABS, payload: answer.TabList });
    await dispatch(storeAnswer(answer, 'filter', 'contracts'));
    dispatch(storeFlexiFares(answer.flexiFares, before));
    logEvent(analyticsEvents.listingSortingOptionClick);
    loadOnAffirmReady();
    return response;
  };

/** Shows the prices of other dates. */
export const showAlternateMatrix =
  (tabType: string): FlightThunk<Promise<AxiosResponse>> =>
  async (dispatch, getState) => {
    const before = selectChosenFilter(getState());
    logEvent(analyticsEvents.alternateMatrixExpended);
    const { response, answer } = await dispatch(sendListRequest('/getflexifares', { tabType }));
    if (!answer) return response;
    dispatch({ type: types.UPDATE_SELECTED_TAB, payload: tabType });
    dispatch(storeFlexiFares(answer.flexiFares, before));
    return response;
  };

export const updateScoresApiCallStatus = () => ({
  type: types.UPDATE_SCOREAPICALL,
  payload: { apiCall: true },
});

/** Reloads the list with the current filters. */
export const closeFilter = (): FlightThunk<Promise<void>> => async (dispatch) => {
  await dispatch(applyNewFilter(''));
};

/** Filters by a cell of the matrix. Choosing the active cell again removes the filter. */
export const applyMatrixSelction =
  (airlines: string, stops: string, disabled: boolean, matrixRow = ''): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (disabled) return;
    const { selectedAirlines, selectedStops } = selectMatrix(getState());
    const isInForce = airlines === selectedAirlines && stops === selectedStops;
    const [airline, stop] = isInForce ? ['all', 'all'] : [airlines, stops];
    dispatch(updateMatrixSelection(airline, stop));
    const filtered = dispatch(applyNewFilter('matrix', [airline, stop], { matrixRow }));
    addAttribute('matrixairlineclick', airline);
    addAttribute('matrixstopclick', stop);
    addAttribute('matrixrowclick', matrixRow);
    logEvent({ ...analyticsEvents.matrixClick });
    void airStorage.saveInSessionStorage('matrixrow_click', matrixRow);
    await filtered;
  };

export const updateMatrixSlide = (selectedMatrixSlide: number) => ({
  type: types.UPDATE_MATRIX_SLIDE,
  payload: { selectedMatrixSlide },
});

/** Replaces the fares shown with another page. */
export const getPaginationContracts =
  (pageIndex: number): FlightThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { response, answer } = await dispatch(sendListRequest('/getmorecontracts', { pageIndex }));
    if (answer?.contracts?.length) {
      const { criteria } = selectListing(getState());
      uploadTackingingData(criteria, answer.contracts, selectChosenFilter(getState()), 'listing_pagination');
      await dispatch(updateContracts(answer.contracts, pageIndex));
    }
    if (answer) loadOnAffirmReady();
    return response.data;
  };

/** Replaces a fare with a similar one from its group. */
export const handleSimilarContractList =
  (index: number, similarContract: Contract, selectedIndex: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const contracts = selectContracts(getState()).map((contract, at) => {
      const { SimiliarContractsList } = contract;
      return at === index ? { ...similarContract, SimiliarContractsList, selectedIndex } : contract;
    });
    const payload = await dispatch(markContracts(contracts));
    dispatch({ type: types.UPDATE_SIMILAR_CONTRACT, payload });
  };

/** Turns the separate choice of each direction on or off. */
export const onEachWaySelect = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const eachWaySelected = !selectEachWay(getState()).isEachWaySelected;
  dispatch(updateEachwayData(eachWaySelected, null));
  const { answer } = await dispatch(sendListRequest('/selecteachway', { eachWaySelected }));
  if (answer) await dispatch(storeAnswer(answer, 'contracts'));
};
