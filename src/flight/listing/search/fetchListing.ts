import type { AxiosResponse } from 'axios';
import { askExperiment } from '../../../common/askExperiment';
import { tryTwice } from '../../../common/http/tryTwice';
import { deepMerge } from '../../../common/records/deepMerge';
import { logFailure } from '../../../common/safeLog';
import { addAttribute } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { listingApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectContracts, selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames } from '../../store/types';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { isErrorAnswer, showSearchFailure, showSoldOut } from '../../ui/showFailure';
import { saveListingDeeplink } from '../../webcommon/linkBackToResults';
import { getSearchKey } from '../../webcommon/searchKey';
import { startListRequest } from '../list/sendListRequest';
import type {
  ListingAnswer,
  ListingData,
  ListingParams,
  ListingRequest,
  StoredListingData,
} from '../listingData';
import { resetAdvisories } from './advisories';
import { finishSearch, handleCriteria, loadPromoCode, sendMultipledispatch } from './afterSearch';
import { searchRouteAirlines } from './airlines';
import { listingRequest } from './listingParams';
import { currentRun, isOnPageOf, type ListingRun, startRun } from './listingRun';
import { readCriteria } from './readCriteria';
import { readListPart } from './readListPart';
import { sendPageTimeEvents } from './searchAnalytics';
import { updateListing } from './updateListing';

declare global {
  /** Layout chosen by the experiment, once per app start. */
  var listingUXExperiment: { variation: string } | undefined;
}

/**
 * Timeout in ms. The service delays a response until it has more results, and gives up itself one second after this
 * timeout.
 */
const TIMEOUT_MS = 59_000;

/**
 * Sends a listing request, and repeats it once after a failure. After the second failure, passes the error to
 * `onFailure` and resolves to undefined.
 */
export async function fetchListingCall(
  request: ListingRequest,
  onFailure?: (error: unknown) => void,
): Promise<AxiosResponse<ListingAnswer | null> | undefined> {
  try {
    const options = { checkAppVer: true, timeout: TIMEOUT_MS, shape: 'data' } as const;
    return await tryTwice(() => listingApi().post('/listing', request, options));
  } catch (error) {
    logFailure('The listing service failed:', error);
    globalThis.SVC_MSG = '_listing_unavailable';
    onFailure?.(error);
    return undefined;
  }
}

const chooseLayout = (): FlightThunk<Promise<void>> => async (dispatch) => {
  if (!globalThis.Ombrix) return;
  globalThis.listingUXExperiment ??= { variation: await askExperiment('listinguxv2', 'control') };
  const payload = globalThis.listingUXExperiment.variation === 'variation';
  dispatch({ type: types.LISTING_UX_EXPERIMENT, payload });
};

/** True if the search is to replace a sold-out fare, and the traveller has not been informed of the loss yet. */
const shouldShowSoldOut = (run: ListingRun, state: FlightState): boolean =>
  run.isRecommended && !state.airListing.recommendedlisting.soldoutContract;

/**
 * Ends a failed search and returns to the search form. A traveller who is on another page stays there, and the search
 * starts again when they return.
 */
function giveUp(run: ListingRun, isAnswered: boolean, state: FlightState): void {
  run.phase = 'failed';
  if (!isOnPageOf(run)) return;
  airHistory.push('/');
  showSearchFailure(isAnswered, shouldShowSoldOut(run, state));
}

const prepareAnswer =
  (answer: ListingData, query: string, contractStatus: number): FlightThunk<StoredListingData> =>
  (_dispatch, getState) => {
    const { criteria, airlines } = answer;
    const knownAirlines = selectListing(getState()).airlines;
    return {
      ...answer,
      search: query.replace('/?', ''),
      searchKey: getSearchKey(query),
      ...(contractStatus !== -1 && { ContractStatus: contractStatus }),
      ...(criteria && { deeplink: saveListingDeeplink(criteria) }),
      // Always set, because the page shows its loader for as long as `airlines` is missing.
      airlines: deepMerge<AirlineNames>(knownAirlines ?? {}, airlines ?? {}),
    };
  };

/** Returns the results in a response, or undefined if they cannot be shown. */
function readResults({ Data: sent, RedirectURL }: ListingAnswer): ListingData | undefined {
  const read = readListPart(
    sent && {
      ...sent,
      // If the service does not say whether the search has finished, assume so. Otherwise requests would repeat for
      // ever.
      IsSearchCompleted: sent.IsSearchCompleted ?? true,
      criteria: readCriteria(sent.criteria, RedirectURL ?? ''),
    },
  );
  // A final response is unusable if none of its fares can be shown, or if it has no data about the search.
  const isUsable = sent?.contracts?.length
    ? read?.contracts?.length
    : sent?.IsSearchCompleted || sent?.contracts || sent?.criteria || sent?.SearchError;
  return read?.IsSearchCompleted && !isUsable ? undefined : read;
}

/**
 * Shows the results of a response. After the last response, starts what follows a search, unless there is nothing to
 * show.
 */
const showResults =
  (
    run: ListingRun,
    answer: StoredListingData,
    { isRecommended }: ListingParams,
    hasEarlierResults: boolean,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const showing = dispatch(updateListing(answer, isRecommended)).then(
      () => true,
      (error) => {
        logFailure('The results were not shown', error);
        return false;
      },
    );
    run.storing = showing;
    const isShown = await showing;
    if (answer.IsSearchCompleted && currentRun(getState) === run) {
      if (isShown || hasEarlierResults) dispatch(finishSearch(run, answer));
      else giveUp(run, true, getState());
    }
    for (const key of ['similarflighttype', 'flightPriceChange'])
      void airStorage.removeFromSessionStorage(key);
  };

type Step = { isImp: boolean; contractStatus?: number; locCount?: number };

/** Like `pollOnce`, but ends the search if a response cannot be read, so that the page does not wait for ever. */
const pollResults =
  (...search: Parameters<typeof pollOnce>): FlightThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(pollOnce(...search)).catch((error) => {
      logFailure('The answer of the listing service was not read', error);
      const [run] = search;
      if (currentRun(getState) === run) giveUp(run, true, getState());
    });

/**
 * Requests the results and shows them. Sends the next request while the service is still searching. `isImp` and
 * `locCount` are described in `ListingRequest`.
 */
const pollOnce =
  (run: ListingRun, params: ListingParams, step: Step): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isImp, contractStatus = -1, locCount = 0 } = step;
    const pollAgain = (shownCount = 0) =>
      void dispatch(pollResults(run, params, { isImp: false, locCount: shownCount }));
    dispatch(resetAdvisories());
    dispatch(updateUserTouchTime());
    if (isImp) {
      dispatch(searchRouteAirlines(airHistory.location.search)).catch((error) =>
        logFailure('Failed to load the airlines of the route', error),
      );
    }
    const list = startListRequest(getState);
    let failure: unknown;
    const [response] = await Promise.all([
      listingRequest(params, isImp, locCount).then((request) =>
        fetchListingCall(request, (error) => {
          failure = error;
        }),
      ),
      dispatch(chooseLayout()),
    ]);
    // The previous response may not be in the store yet.
    await run.storing;
    if (currentRun(getState) !== run) return;

    const { RedirectURL, IsSession } = response?.data || {};
    const Data = readResults(response?.data || {});
    const shownContracts = selectContracts(getState());
    if (!Data) {
      const isAnswered = Boolean(response?.data) || isErrorAnswer(failure);
      if (!response?.data || (!shownContracts.length && IsSession !== false))
        giveUp(run, isAnswered, getState());
      else {
        run.phase = 'failed';
        // The page that opens when a session ends does not mention the sold-out fare, so the traveller is informed
        // here.
        if (shouldShowSoldOut(run, getState())) showSoldOut();
      }
      return;
    }
    const isComplete = Data.IsSearchCompleted;
    // Fares that are already shown are replaced only by complete results, and only if the traveller has not chosen a
    // tab or filter since the request.
    if (shownContracts.length && !(isComplete && list.isLatest())) {
      pollAgain(shownContracts.length);
      return;
    }
    list.show();
    const answer = dispatch(prepareAnswer(Data, RedirectURL ?? '', contractStatus));
    if (isComplete) run.phase = 'complete';
    if (params.isRecommended && !(answer.soldoutContract && answer.criteria)) {
      run.phase = 'complete';
      if (isOnPageOf(run)) {
        airHistory.push({ pathname: '/air/listing', search: answer.search });
        if (shouldShowSoldOut(run, getState())) showSoldOut();
      }
      return;
    }
    if (answer.criteria) {
      void airStorage.saveInLocalStorage('listing_deeplink', answer.deeplink);
      if (isComplete) dispatch(loadPromoCode(answer.criteria));
      dispatch(handleCriteria(run, answer.criteria));
    }
    if (isComplete && answer.saveSearchCompleteEvent) sendPageTimeEvents(answer);
    if (!isComplete) pollAgain();
    dispatch(sendMultipledispatch(answer));
    if (isImp) addAttribute('imp_count', shownContracts.length);
    await dispatch(showResults(run, answer, params, shownContracts.length > 0));
  };

/** Starts a search whose id is known. `start.path` may name an earlier page than the current one. */
export const searchListing =
  (params: ListingParams, contractStatus = -1, start: Partial<ListingRun> = {}): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { sid, searchKey, isRecommended } = params;
    const run = startRun(getState, { sid, searchKey, isRecommended, ...start });
    return dispatch(pollResults(run, params, { isImp: true, contractStatus }));
  };

/**
 * Loads the results. Resolves once the first response has been handled, while further requests continue in the
 * background.
 */
export const fetchListing = (
  params: ListingParams,
  isImp = true,
  contractStatus = -1,
  locCount = 0,
): FlightThunk<Promise<void>> =>
  isImp
    ? searchListing(params, contractStatus)
    : (dispatch, getState) =>
        dispatch(pollResults(currentRun(getState), params, { isImp, contractStatus, locCount }));
