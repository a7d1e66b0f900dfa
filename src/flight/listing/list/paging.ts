import { noteQuestion } from '../../../common/noteQuestion';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import {
  selectChosenFilter,
  selectContracts,
  selectFilter,
  selectListing,
  selectListingPage,
} from '../../store/listing/listingSelectors';
import type { Contract } from '../../store/types';
import { uploadTackingingData } from '../search/impressionRecord';
import { askAboutList } from './askAboutList';
import { markContracts, updateContracts } from './listUpdates';

/** How many fares the listing service sends at a time. It decides: the request names no number. */
const PAGE_SIZE = 20;

/** Adds the next page of fares to those on show. Resolves with true when there are no more. */
export const getMoreContracts = (): FlightThunk<Promise<unknown>> => async (dispatch, getState) => {
  const page = selectListingPage(getState());
  if (page * PAGE_SIZE > selectFilter(getState()).totalResult) return true;
  // Every answer that changes the list brings a new filter record, and every added page another number.
  const isContinued = noteQuestion(() => [selectChosenFilter(getState()), selectListingPage(getState())]);
  const { response, answer } = await dispatch(askAboutList('/getmorecontracts', { pageIndex: page + 1 }));
  if (answer?.contracts?.length) {
    const contracts = await dispatch(markContracts(answer.contracts));
    if (isContinued()) {
      dispatch({ type: types.APPEND_CONTRACTS, payload: { contracts, page: page + 1 } });
      loadOnAffirmReady();
    }
  }
  return response.data;
};

/** Shows one page of fares in the place of those on show. */
export const getPaginationContracts =
  (pageIndex: number): FlightThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { response, answer } = await dispatch(askAboutList('/getmorecontracts', { pageIndex }));
    if (answer?.contracts?.length) {
      const { criteria } = selectListing(getState());
      uploadTackingingData(criteria, answer.contracts, selectChosenFilter(getState()), 'listing_pagination');
      await dispatch(updateContracts(answer.contracts, pageIndex));
    }
    if (answer) loadOnAffirmReady();
    return response.data;
  };

/** Shows a similar fare in the place of the one that it is grouped under. */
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
