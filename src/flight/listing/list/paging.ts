import { rememberRequest } from '../../../common/async/rememberRequest';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectChosenFilter, selectFilter, selectListingPage } from '../../store/listing/listingSelectors';
import { markContracts } from './listUpdates';
import { sendListRequest } from './sendListRequest';

/** Number of fares that the listing service sends at a time. The service decides this: requests name no size. */
const PAGE_SIZE = 20;

/** Adds the next page of fares to the list. Resolves to true if there are no more. */
export const getMoreContracts = (): FlightThunk<Promise<unknown>> => async (dispatch, getState) => {
  const page = selectListingPage(getState());
  if (page * PAGE_SIZE > selectFilter(getState()).totalResult) return true;
  // Every response that changes the list brings a new filter record, and every added page changes the page number.
  const isContinued = rememberRequest(() => [selectChosenFilter(getState()), selectListingPage(getState())]);
  const { response, answer } = await dispatch(sendListRequest('/getmorecontracts', { pageIndex: page + 1 }));
  if (answer?.contracts?.length) {
    const contracts = await dispatch(markContracts(answer.contracts));
    if (isContinued()) {
      dispatch({ type: types.APPEND_CONTRACTS, payload: { contracts, page: page + 1 } });
      loadOnAffirmReady();
    }
  }
  return response.data;
};
