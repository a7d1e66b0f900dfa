import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { sessionHasEnded } from '../../../common/http/createHttpHooks';
import { logFailure } from '../../../common/safeLog';
import { listingApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { listingActionTypes } from '../../store/listing/listingActionTypes';
import { selectSearchId } from '../../store/listing/listingSelectors';
import { perStore } from '../../store/perStore';
import type { Contract } from '../../store/types';
import { logAndShowFailure } from '../../ui/showFailure';
import type { ListPart } from '../listingData';
import { addEachWayEntry } from '../search/afterSearch';
import { currentRun, isOnPageOf, rememberSearch } from '../search/listingRun';
import { readListPart } from '../search/readListPart';
import { getEachWayData, updateEachwayData } from './listUpdates';
import { storeAnswer } from './storeAnswer';

type PartWithTrip = ListPart & { selectedTrip?: Contract | null };
type Reply<Answer> = AxiosResponse<{ Data?: Answer | null } | null>;

/**
 * Calls that continue the current list, and check for themselves whether it is still the same. All others count as
 * requests for a new list.
 */
const ADDITIONS = ['/getmorecontracts', '/checkanchorsearch'];

type ListRequest = [path: string, question: object];

/** How many lists were requested, which of them is shown, and the traveller's last request. */
const lists = perStore(() => ({ asked: 0, shown: 0, last: ['', {}] as ListRequest }));

/** Call this before requesting another list. No response may replace the list of a later request. */
export function startListRequest(getState: () => unknown) {
  const list = lists(getState);
  const place = ++list.asked;
  return {
    isLatest: () => place === list.asked,
    /** Marks this list as the one shown. Returns false if a later one is already shown. */
    show(): boolean {
      if (place < list.shown) return false;
      list.shown = place;
      return true;
    },
  };
}

type ListResult<Answer> = {
  response: Reply<Answer>;
  answer?: Answer;
  /** True if the list of a later request is already shown. */
  isOutdated?: boolean;
};

/**
 * Sends a request about the current search to the listing service. `answer` is missing if the response is empty or
 * outdated, or if another search has begun.
 */
export const sendListRequest =
  <Answer extends ListPart = ListPart>(
    path: string,
    body: object,
    options?: AxiosRequestConfig,
  ): FlightThunk<Promise<ListResult<Answer>>> =>
  async (dispatch, getState) => {
    const isSameSearch = rememberSearch(getState);
    const list = ADDITIONS.includes(path) ? undefined : startListRequest(getState);
    if (list) lists(getState).last = [path, body];
    const showNoAnswerError = logAndShowFailure('The listing service returned no data');
    const { MoreNotLoaded } = globalThis.iLn.ListingResources;
    const showNoFaresError = logAndShowFailure('None of the fares can be shown', MoreNotLoaded);
    const response: Reply<Answer> = await listingApi().post(
      path,
      { sid: selectSearchId(getState()), ...body },
      { showLoader: true, shape: 'data', ...options },
    );
    const { data } = response;
    if (!isSameSearch()) return { response };
    // Without a message, the press would seem to have done nothing. A response without a `Data` field may still contain
    // a list.
    if (list && (!data || data.Data === null) && !sessionHasEnded(data)) showNoAnswerError(response.status);
    const answer = readListPart(data?.Data);
    // Without a message, there would seem to be no fares. The previous list cannot stay, because its next page would
    // belong to this one.
    if (list && data?.Data?.contracts?.length && !answer?.contracts?.length)
      showNoFaresError(response.status);
    if (!answer || !list || list.show()) return { response, answer };
    dispatch(repeatLastRequest(answer)).catch((error) =>
      logFailure('Failed to update the list of fares', error),
    );
    return { response, isOutdated: true };
  };

/**
 * The service may have handled the late request last, so the next page would continue the wrong list. Repeats the
 * traveller's last request, and shows the selection that then applies.
 */
const repeatLastRequest =
  (late: PartWithTrip): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { answer } = await dispatch(sendListRequest<PartWithTrip>(...lists(getState).last));
    if (!answer) return;
    await dispatch(storeAnswer(answer, 'filter', 'matrix', 'contracts', 'banners'));
    const filter = answer.SelectedFlightFilter;
    if (!filter) return;
    const eachWay = getEachWayData(filter, answer.selectedTrip ?? late.selectedTrip);
    dispatch(updateEachwayData(eachWay.isEachWaySelected, eachWay.selectedTrip));
    if (eachWay.selectedTrip && isOnPageOf(currentRun(getState))) addEachWayEntry();
    dispatch({ type: listingActionTypes.UPDATE_SELECTED_TAB, payload: filter.selectedTab });
  };
