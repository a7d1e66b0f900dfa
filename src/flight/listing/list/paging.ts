import { noteQuestion } from '../../../common/noteQuestion';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectChosenFilter, selectFilter, selectListingPage } from '../../store/listing/listingSelectors';
import { askAboutList } from './askAboutList';
import { markContracts } from './listUpdates';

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
