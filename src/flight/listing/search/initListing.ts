import { getKeyValQueryString } from '../../../common/queryString';
import { logFailure } from '../../../common/safeLog';
import { airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { service } from '../../config/appServices';
import type { FlightState, FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes } from '../../store/payment/paymentActionTypes';
import { tellSearchFailed } from '../../ui/tellFailure';
import { getSearchKey } from '../../webcommon/searchKey';
import type { ListingParams } from '../listingData';
import { fillFormFromLink } from './afterSearch';
import { searchListing } from './fetchListing';
import { updateLocationUrl } from './listingAddress';
import { getListingParams, wholeId } from './listingParams';
import { currentRun, isRunOf, type ListingRun, resetListing, startRun } from './listingRun';
import { getFlightListingStatus } from './listingStatus';

/** What a chosen way of an earlier search left for the checkout. */
const EACH_WAY_KEYS = ['eachwayselected', 'boundtype', 'contractnoofreturnflight', 'defaultxmlid'];

const clearListing = (): FlightThunk => (dispatch) => {
  dispatch(resetListing());
  for (const key of EACH_WAY_KEYS) void airStorage.removeFromSessionStorage(key);
};

/** Has the link service give the search a number; it then calls `callListing`. */
const resolveLink =
  (link: string, isRecommended: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const run = startRun(getState, { link, isRecommended });
    const isAnswered = await dispatch(service('parseDeeplink')(link, isRecommended));
    if (currentRun(getState) !== run) return;
    // The service led elsewhere. The search form alone would not say why it is back.
    run.phase = 'failed';
    if (airHistory.location.pathname === '/') tellSearchFailed(isAnswered, isRecommended);
  };

/** Starts the search that the link service has numbered, unless the traveller asks for another one by now. */
export const callListing =
  (
    query: string,
    isRecommended: boolean,
    sid: number | string | undefined,
    ext: string,
    redirectUrl: string,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const asked = currentRun(getState);
    if (asked.phase === 'searching' && asked.link !== query) return;
    // Until the first answer the way back after an ended session would lead into the search before.
    void airStorage.saveInLocalStorage('listing_deeplink', query.replace(/^\?/, ''));
    const path = asked.phase === 'searching' ? asked.path : airHistory.location.pathname;
    const params = { ...getListingParams(query, isRecommended, sid), ext };
    dispatch(clearListing());
    const isHere = airHistory.location.pathname === path;
    if (isHere) updateLocationUrl(params, redirectUrl);
    // The page sees another address now and asks once more, by this key.
    const searchKey = isHere ? getSearchKey(airHistory.location.search) : params.searchKey;
    await dispatch(searchListing(params, -1, { path, searchKey }));
  };

const isUnderWay = (run: ListingRun, params: ListingParams, query: string) =>
  run.phase === 'searching' &&
  (run.link === undefined
    ? isRunOf(run, params)
    : run.link === query && run.isRecommended === params.isRecommended);

type Standing = 'held' | 'underWay' | 'other';

/** Whether the page holds the results that a query asks for, or waits for them. */
function standingOf(getState: () => FlightState, params: ListingParams, query: string): Standing {
  const held = selectListing(getState());
  const run = currentRun(getState);
  const isHeld =
    (params.sid === held.sid || (Boolean(held.searchKey) && params.searchKey === held.searchKey)) &&
    params.isRecommended === Boolean(held.isRecommended);
  // A search that failed on another page left its first results behind.
  if (isHeld && !(run.phase === 'failed' && isRunOf(run, params))) return 'held';
  return isUnderWay(run, params, query) ? 'underWay' : 'other';
}

export const isListed = (getState: () => FlightState, query: string, isRecommended: boolean): boolean =>
  standingOf(getState, getListingParams(query, isRecommended), query) !== 'other';

/**
 * Sees to it that the page shows what its address asks for: starts that search, or leaves it running. `isFirstEntry`
 * tells that the page is shown anew; held results are then checked.
 */
export const initListing =
  (query: string, isRecommended = false, isFirstEntry = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const values = getKeyValQueryString(query);
    const held = selectListing(getState());
    dispatch({ type: paymentActionTypes.UPDATE_BOOKING_MESSAGE_STATUS, payload: false });
    const hasSid = wholeId(values.sid) !== 0;
    if (!held.searchKey && !hasSid && !Object.keys(values).length) {
      airHistory.push('/');
      return;
    }
    const params = getListingParams(query, isRecommended);
    const standing = standingOf(getState, params, query);
    if (standing === 'held') {
      if (!isFirstEntry) return;
      await dispatch(getFlightListingStatus({ ...params, sid: held.sid ?? 0 })).catch((error) =>
        logFailure('The held results were not checked', error),
      );
      return;
    }
    if (standing === 'underWay') return;
    if (held.searchKey || hasSid) dispatch(clearListing());
    dispatch(fillFormFromLink(query));
    await dispatch(hasSid ? searchListing(params) : resolveLink(query, isRecommended));
  };
