import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { sessionHasEnded } from '../../../common/createHttpHooks';
import { logFailure } from '../../../common/safeLog';
import { listingApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { listingActionTypes } from '../../store/listing/listingActionTypes';
import { selectSearchId } from '../../store/listing/listingSelectors';
import { perStore } from '../../store/perStore';
import type { Contract } from '../../store/types';
import { tellNotTaken } from '../../ui/tellFailure';
import type { ListPart } from '../listingData';
import { addEachWayEntry } from '../search/afterSearch';
import { currentRun, isOnPageOf, noteSearch } from '../search/listingRun';
import { readListPart } from '../search/readListPart';
import { getEachWayData, updateEachwayData } from './listUpdates';
import { putAnswer } from './putAnswer';

type PartWithTrip = ListPart & { selectedTrip?: Contract | null };
type Reply<Answer> = AxiosResponse<{ Data?: Answer | null } | null>;

/** These add to the list that is there, and look after it themselves. All others bring another one. */
const ADDITIONS = ['/getmorecontracts', '/checkanchorsearch'];

type Question = [path: string, question: object];

/** How many other lists were asked for, which of them is shown, and by what the traveller asked last. */
const lists = perStore(() => ({ asked: 0, shown: 0, last: ['', {}] as Question }));

/** Call it before another list is asked for: no answer replaces what was asked for after it. */
export function noteList(getState: () => unknown) {
  const list = lists(getState);
  const place = ++list.asked;
  return {
    isLatest: () => place === list.asked,
    /** Takes the place of the list on show, unless that was asked for later. */
    show(): boolean {
      if (place < list.shown) return false;
      list.shown = place;
      return true;
    },
  };
}

type Told<Answer> = {
  response: Reply<Answer>;
  answer?: Answer;
  /** The list already shows what was asked for later. */
  isOutdated?: boolean;
};

/**
 * Asks the listing service about the search in the store. `answer` is missing when the service had nothing to say, and
 * once another search has begun: its results must not be mixed with these. An outdated one is missing as well.
 */
export const askAboutList =
  <Answer extends ListPart = ListPart>(
    path: string,
    question: object,
    options?: AxiosRequestConfig,
  ): FlightThunk<Promise<Told<Answer>>> =>
  async (dispatch, getState) => {
    const isAsked = noteSearch(getState);
    const list = ADDITIONS.includes(path) ? undefined : noteList(getState);
    if (list) lists(getState).last = [path, question];
    const tellNothingCame = tellNotTaken('The listing service had nothing to say');
    const { MoreNotLoaded } = globalThis.iLn.ListingResources;
    const tellNoneShown = tellNotTaken('None of the fares can be shown', MoreNotLoaded);
    const response: Reply<Answer> = await listingApi().post(
      path,
      { sid: selectSearchId(getState()), ...question },
      { showLoader: true, shape: 'data', ...options },
    );
    const { data } = response;
    if (!isAsked()) return { response };
    // The press would seem to have done nothing. An answer without the record may hold a list all the same.
    if (list && (!data || data.Data === null) && !sessionHasEnded(data)) tellNothingCame(response.status);
    const answer = readListPart(data?.Data);
    // There would seem to be none. The list before can't stay: its next page would be one of this list.
    if (list && data?.Data?.contracts?.length && !answer?.contracts?.length) tellNoneShown(response.status);
    if (!answer || !list || list.show()) return { response, answer };
    dispatch(settleList(answer)).catch((error) => logFailure('The list stays as it is', error));
    return { response, isOutdated: true };
  };

/**
 * The service may have dealt with the late request last, and would go on with that: the next page would continue another list.
 * It is asked once more for what the traveller chose last, and the page shows all that is in force then.
 */
const settleList =
  (late: PartWithTrip): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { answer } = await dispatch(askAboutList<PartWithTrip>(...lists(getState).last));
    if (!answer) return;
    await dispatch(putAnswer(answer, 'filter', 'matrix', 'contracts', 'banners'));
    const filter = answer.SelectedFlightFilter;
    if (!filter) return;
    const eachWay = getEachWayData(filter, answer.selectedTrip ?? late.selectedTrip);
    dispatch(updateEachwayData(eachWay.isEachWaySelected, eachWay.selectedTrip));
    if (eachWay.selectedTrip && isOnPageOf(currentRun(getState))) addEachWayEntry();
    dispatch({ type: listingActionTypes.UPDATE_SELECTED_TAB, payload: filter.selectedTab });
  };
