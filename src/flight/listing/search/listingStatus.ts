import { logFailure } from '../../../common/safeLog';
import { airHistory, hasLeftFlightPages } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { listingApi } from '../../config/apiClients';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import {
  selectContracts,
  selectCriteria,
  selectListingPage,
  selectTabs,
} from '../../store/listing/listingSelectors';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { updateContracts, updatePage } from '../list/listUpdates';
import { changeTab } from '../list/tabs';
import { resetSoldoutMsg, updateListingVisibilityonPopup } from '../listingActions';
import type { ListingParams, ListingStatusAnswer } from '../listingData';
import { addEachWayEntry, fillSearchForm, restoreScrollPosition } from './afterSearch';
import { searchListing } from './fetchListing';
import { redirectedQuery, replaceQuery } from './listingAddress';
import { rememberSearch } from './listingRun';

const OTHER_DATES = 'alternatedate';

const showOtherDatesAgain = (): FlightThunk => (dispatch, getState) => {
  if (selectTabs(getState()).selectedTab !== OTHER_DATES) return;
  dispatch(changeTab(OTHER_DATES)).catch((error) =>
    logFailure('Failed to reopen the tab with other dates', error),
  );
};

const restoreListing = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const criteria = selectCriteria(getState());
  const party = await airStorage.getDataFromSessionStorage('show_update_travelers');
  if (party === 'v1' && criteria) dispatch(fillSearchForm(criteria));
  dispatch(showOtherDatesAgain());
  dispatch(updateUserTouchTime());
  dispatch(updateListingVisibilityonPopup(false));
  // Marks the fares that the traveller has viewed since.
  const page = selectListingPage(getState());
  await dispatch(updateContracts(selectContracts(getState()), page));
  dispatch(updatePage(page));
  const { isEachWaySelected, selectedTrip } = getState().airListing.eachWay;
  if (isEachWaySelected && selectedTrip) addEachWayEntry();
  dispatch(restoreScrollPosition());
  loadOnAffirmReady();
};

/**
 * Asks the service whether the stored results are still valid. If so, they are shown again. Otherwise the search
 * restarts.
 */
export const getFlightListingStatus =
  (params: ListingParams): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSearch = rememberSearch(getState);
    const { pathname } = airHistory.location;
    const isSamePage = () => airHistory.location.pathname === pathname && !hasLeftFlightPages();
    dispatch(resetSoldoutMsg());
    const { status, data } = await listingApi().post<ListingStatusAnswer | null>(
      '/getflightlistingstatus',
      params,
      { timeout: 60_000 },
    );
    if (status !== 200 || !data || !isSameSearch() || !isSamePage()) return;
    const { Data: isStale, Status, RedirectURL } = data;
    if (RedirectURL) replaceQuery(redirectedQuery(RedirectURL));
    if (!isStale) {
      await dispatch(restoreListing());
      return;
    }
    const contractStatus = globalThis.enabledFlightSearch && Status ? Status : -1;
    dispatch(showOtherDatesAgain());
    const search = dispatch(searchListing(params, contractStatus));
    if (RedirectURL) {
      airHistory.push({ search: redirectedQuery(RedirectURL), hash: airHistory.location.hash });
    }
    await search;
  };
