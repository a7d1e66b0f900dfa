import { getKeyValQueryString } from '../../../common/links/queryString';
import { logFailure } from '../../../common/safeLog';
import { airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { service } from '../../config/appServices';
import type { FlightState, FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes } from '../../store/payment/paymentActionTypes';
import { showSearchFailure } from '../../ui/showFailure';
import { getSearchKey } from '../../webcommon/searchKey';
import type { ListingParams } from '../listingData';
import { fillFormFromLink } from './afterSearch';
import { searchListing } from './fetchListing';
import { updateLocationUrl } from './listingAddress';
import { getListingParams, parseId } from './listingParams';
import { currentRun, isRunOf, type ListingRun, resetListing, startRun } from './listingRun';
import { getFlightListingStatus } from './listingStatus';

/** Session entries for the checkout that remain from a flight chosen in an earlier search. */
const EACH_WAY_KEYS = ['eachwayselected', 'boundtype', 'contractnoofreturnflight', 'defaultxmlid'];

const clearListing = (): FlightThunk => (dispatch) => {
  dispatch(resetListing());
  for (const key of EACH_WAY_KEYS) void airStorage.removeFromSessionStorage(key);
};

/** Gets a search id for a link from `parseDeeplink`, which then calls `callListing`. */
const resolveLink =
  (link: string, isRecommended: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const run = startRun(getState, { link, isRecommended });
    const isAnswered = await dispatch(service('parseDeeplink')(link, isRecommended));
    if (currentRun(getState) !== run) return;
    // `parseDeeplink` has opened another page instead of starting the search. If that is the search form, the traveller
    // needs to know why.
    run.phase = 'failed';
    if (airHistory.location.pathname === '/') showSearchFailure(isAnswered, isRecommended);
  };

/** Starts the search whose id was requested for a link, unless the traveller has started another search since. */
export const callListing =
  (
    query: string,
    isRecommended: boolean,
    sid: number | string | undefined,
    ext: string,
    redirectUrl: string,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const run = currentRun(getState);
    if (run.phase === 'searching' && run.link !== query) return;
    // If the session ends before the first response, the saved link must lead to this search, not to the previous one.
    void airStorage.saveInLocalStorage('listing_deeplink', query.replace(/^\?/, ''));
    const path = run.phase === 'searching' ? run.path : airHistory.location.pathname;
    const params = { ...getListingParams(query, isRecommended, sid), ext };
    dispatch(clearListing());
    const isSamePage = airHistory.location.pathname === path;
    if (isSamePage) updateLocationUrl(params, redirectUrl);
    // The page reacts to its new URL and asks for the search again. This key shows that the search is already running.
    const searchKey = isSamePage ? getSearchKey(airHistory.location.search) : params.searchKey;
    await dispatch(searchListing(params, -1, { path, searchKey }));
  };

const isUnderWay = (run: ListingRun, params: ListingParams, query: string) =>
  run.phase === 'searching' &&
  (run.link === undefined
    ? isRunOf(run, params)
    : run.link === query && run.isRecommended === params.isRecommended);

type QueryStatus = 'held' | 'underWay' | 'other';

/** Returns whether the page already holds the results for a query, is waiting for them, or neither. */
function getQueryStatus(getState: () => FlightState, params: ListingParams, query: string): QueryStatus {
  const listing = selectListing(getState());
  const run = currentRun(getState);
  const isHeld =
    (params.sid === listing.sid || (Boolean(listing.searchKey) && params.searchKey === listing.searchKey)) &&
    params.isRecommended === Boolean(listing.isRecommended);
  // A search that failed while another page was open may have left its first results behind.
  if (isHeld && !(run.phase === 'failed' && isRunOf(run, params))) return 'held';
  return isUnderWay(run, params, query) ? 'underWay' : 'other';
}

export const isListed = (getState: () => FlightState, query: string, isRecommended: boolean): boolean =>
  getQueryStatus(getState, getListingParams(query, isRecommended), query) !== 'other';

/**
 * Makes the page show what its URL asks for: starts that search, or leaves it running. `isFirstEntry` means that the
 * page has just been opened. Results that it already holds are then checked.
 */
export const initListing =
  (query: string, isRecommended = false, isFirstEntry = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const values = getKeyValQueryString(query);
    const listing = selectListing(getState());
    dispatch({ type: paymentActionTypes.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
    const hasSid = parseId(values.sid) !== 0;
    if (!listing.searchKey && !hasSid && !Object.keys(values).length) {
      airHistory.push('/');
      return;
    }
    const params = getListingParams(query, isRecommended);
    const status = getQueryStatus(getState, params, query);
    if (status === 'held') {
      if (!isFirstEntry) return;
      await dispatch(getFlightListingStatus({ ...params, sid: listing.sid ?? 0 })).catch((error) =>
        logFailure('Failed to check the status of the loaded search results', error),
      );
      return;
    }
    if (status === 'underWay') return;
    if (listing.searchKey || hasSid) dispatch(clearListing());
    dispatch(fillFormFromLink(query));
    await dispatch(hasSid ? searchListing(params) : resolveLink(query, isRecommended));
  };
