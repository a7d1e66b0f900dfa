import type { AxiosResponse } from 'axios';
import { askExperiment } from '../../../common/askExperiment';
import { deepMerge } from '../../../common/deepMerge';
import { logFailure } from '../../../common/safeLog';
import { tryTwice } from '../../../common/tryTwice';
import { addAttribute } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { listingApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectContracts, selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames } from '../../store/types';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { isErrorAnswer, tellSearchFailed, tellSoldOut } from '../../ui/tellFailure';
import { saveListingDeeplink } from '../../webcommon/linkBackToResults';
import { getSearchKey } from '../../webcommon/searchKey';
import { noteList } from '../list/askAboutList';
import type {
  ListingAnswer,
  ListingData,
  ListingParams,
  ListingRequest,
  StoredListingData,
} from '../listingData';
import { resetAdvisories } from './advisories';
import { askForPromoCode, finishSearch, followCriteria, sendMultipledispatch } from './afterSearch';
import { searchRouteAirlines } from './airlines';
import { listingRequest } from './listingParams';
import { currentRun, isOnPageOf, type ListingRun, startRun } from './listingRun';
import { readCriteria } from './readCriteria';
import { readListPart } from './readListPart';
import { sendPageTimeEvents } from './searchAnalytics';
import { updateListing } from './updateListing';

declare global {
  /** The layout that the experiment chose, once for the life of the app. */
  var listingUXExperiment: { variation: string } | undefined;
}

/** The service holds an answer back until it has more to tell, and gives up itself a second later. */
const PATIENCE_MS = 59_000;

/** Resolves with nothing when the service has failed twice; `onFailure` hears why. */
export async function fetchListingCall(
  request: ListingRequest,
  onFailure?: (error: unknown) => void,
): Promise<AxiosResponse<ListingAnswer | null> | undefined> {
  try {
    const options = { checkAppVer: true, timeout: PATIENCE_MS, shape: 'data' } as const;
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

/** Whether the search is to replace a lost fare, and no page has shown that one yet. */
const isLossUntold = (run: ListingRun, state: FlightState): boolean =>
  run.isRecommended && !state.airListing.recommendedlisting.soldoutContract;

/** Without results the search form is the way on. Whoever is on another page searches anew on return. */
function giveUp(run: ListingRun, isAnswered: boolean, state: FlightState): void {
  run.phase = 'failed';
  if (!isOnPageOf(run)) return;
  airHistory.push('/');
  tellSearchFailed(isAnswered, isLossUntold(run, state));
}

const prepareAnswer =
  (answer: ListingData, query: string, contractStatus: number): FlightThunk<StoredListingData> =>
  (_dispatch, getState) => {
    const { criteria, airlines } = answer;
    const known = selectListing(getState()).airlines;
    return {
      ...answer,
      search: query.replace('/?', ''),
      searchKey: getSearchKey(query),
      ...(contractStatus !== -1 && { ContractStatus: contractStatus }),
      ...(criteria && { deeplink: saveListingDeeplink(criteria) }),
      // Without them the page would search for ever.
      airlines: deepMerge<AirlineNames>(known ?? {}, airlines ?? {}),
    };
  };

/** What the service has found; nothing where it can't be shown. */
function readResults({ Data: sent, RedirectURL }: ListingAnswer): ListingData | undefined {
  const read = readListPart(
    sent && {
      ...sent,
      // A service that does not tell whether it still searches would be asked for ever.
      IsSearchCompleted: sent.IsSearchCompleted ?? true,
      criteria: readCriteria(sent.criteria, RedirectURL ?? ''),
    },
  );
  // In the end, fares of which none can be shown are no answer, nor is a record that tells of no search at all.
  const isTold = sent?.contracts?.length
    ? read?.contracts?.length
    : sent?.IsSearchCompleted || sent?.contracts || sent?.criteria || sent?.SearchError;
  return read?.IsSearchCompleted && !isTold ? undefined : read;
}

/** Shows an answer. After the last one begins what follows a search, unless there is nothing to show. */
const showResults =
  (
    run: ListingRun,
    answer: StoredListingData,
    { isRecommended }: ListingParams,
    hasEarlier: boolean,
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
      if (isShown || hasEarlier) dispatch(finishSearch(run, answer));
      else giveUp(run, true, getState());
    }
    for (const key of ['similarflighttype', 'flightPriceChange'])
      void airStorage.removeFromSessionStorage(key);
  };

type Step = { isImp: boolean; contractStatus?: number; locCount?: number };

/** An answer that cannot be read must not leave the page waiting for ever. */
const ask =
  (...search: Parameters<typeof askOnce>): FlightThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(askOnce(...search)).catch((error) => {
      logFailure('The answer of the listing service was not read', error);
      const [run] = search;
      if (currentRun(getState) === run) giveUp(run, true, getState());
    });

/** Asks once, shows the answer and, while the service still searches, goes on asking. */
const askOnce =
  (run: ListingRun, params: ListingParams, step: Step): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isImp, contractStatus = -1, locCount = 0 } = step;
    const askAgain = (shown = 0) => void dispatch(ask(run, params, { isImp: false, locCount: shown }));
    dispatch(resetAdvisories());
    dispatch(updateUserTouchTime());
    if (isImp) {
      dispatch(searchRouteAirlines(airHistory.location.search)).catch((error) =>
        logFailure('The airlines of the route are not known', error),
      );
    }
    const list = noteList(getState);
    let failure: unknown;
    const [response] = await Promise.all([
      listingRequest(params, isImp, locCount).then((request) =>
        fetchListingCall(request, (error) => {
          failure = error;
        }),
      ),
      dispatch(chooseLayout()),
    ]);
    // The answer before this one may still be on its way into the store.
    await run.storing;
    if (currentRun(getState) !== run) return;

    const { RedirectURL, IsSession } = response?.data || {};
    const Data = readResults(response?.data || {});
    const held = selectContracts(getState());
    if (!Data) {
      const isAnswered = Boolean(response?.data) || isErrorAnswer(failure);
      if (!response?.data || (!held.length && IsSession !== false)) giveUp(run, isAnswered, getState());
      else {
        run.phase = 'failed';
        // Where the end of a session leads, nobody would tell it.
        if (isLossUntold(run, getState())) tellSoldOut();
      }
      return;
    }
    const isComplete = Data.IsSearchCompleted;
    // A tab or filter that was chosen meanwhile would be lost to these results.
    if (held.length && !(isComplete && list.isLatest())) {
      askAgain(held.length);
      return;
    }
    list.show();
    const answer = dispatch(prepareAnswer(Data, RedirectURL ?? '', contractStatus));
    if (isComplete) run.phase = 'complete';
    if (params.isRecommended && !(answer.soldoutContract && answer.criteria)) {
      run.phase = 'complete';
      if (isOnPageOf(run)) {
        airHistory.push({ pathname: '/air/listing', search: answer.search });
        if (isLossUntold(run, getState())) tellSoldOut();
      }
      return;
    }
    if (answer.criteria) {
      void airStorage.saveInLocalStorage('listing_deeplink', answer.deeplink);
      if (isComplete) dispatch(askForPromoCode(answer.criteria));
      dispatch(followCriteria(run, answer.criteria));
    }
    if (isComplete && answer.saveSearchCompleteEvent) sendPageTimeEvents(answer);
    if (!isComplete) askAgain();
    dispatch(sendMultipledispatch(answer));
    if (isImp) addAttribute('imp_count', held.length);
    await dispatch(showResults(run, answer, params, held.length > 0));
  };

/** Starts a search whose number is known. The page on which it started may be an earlier one than the current. */
export const searchListing =
  (params: ListingParams, contractStatus = -1, start: Partial<ListingRun> = {}): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { sid, searchKey, isRecommended } = params;
    const run = startRun(getState, { sid, searchKey, isRecommended, ...start });
    return dispatch(ask(run, params, { isImp: true, contractStatus }));
  };

/** Resolves when the first answer has been handled; the requests after it go on by themselves. */
export const fetchListing = (
  params: ListingParams,
  isImp = true,
  contractStatus = -1,
  locCount = 0,
): FlightThunk<Promise<void>> =>
  isImp
    ? searchListing(params, contractStatus)
    : (dispatch, getState) =>
        dispatch(ask(currentRun(getState), params, { isImp, contractStatus, locCount }));
