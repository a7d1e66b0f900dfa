import { latestOnly } from '../../../common/async/latestOnly';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event, quietly } from '../../analytics/logEvent';
import { addHistoryHashEntry, airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import {
  selectChosenFilter,
  selectDefaultFilter,
  selectFilter,
  selectIsSearchCompleted,
  selectListing,
  selectSearchId,
} from '../../store/listing/listingSelectors';
import { perStore } from '../../store/perStore';
import type { SelectedFlightFilter } from '../../store/types';
import { updateUserTouchTime } from '../../store/userActivityActions';
import type { ListPart } from '../listingData';
import { uploadTackingingData } from '../search/impressionRecord';
import { sendListRequest } from './sendListRequest';
import { storeAnswer } from './storeAnswer';
import { getFilterCount } from './storedFilterCount';

const FILTER = '|filter';
/** Filters that are reported with their values, because their names alone say little. */
const REPORTED_WITH_VALUES = ['sameairports', 'showalternate', 'shownearbyairport', 'stop'];

type Selection = SelectedFlightFilter | null;

/** The selection that the store shows before the service has responded, and the last one from the service. */
type Choice = { shown: Selection; confirmed: Selection; hasFailed: boolean };

const choices = perStore<Choice>(() => ({ shown: null, confirmed: null, hasFailed: false }));
const requests = latestOnly();

/** Undoes a choice that the service did not apply. While the filter screen is open, the screen does that itself. */
const handleRefusedChoice = (): FlightThunk => (dispatch, getState) => {
  choices(getState).hasFailed = true;
  dispatch(restoreFilter());
};

/** Shows a choice before the service has responded, if the store's reducer knows this filter. */
const showChoice =
  (type: string, payload: unknown[]): FlightThunk =>
  (dispatch, getState) => {
    const choice = choices(getState);
    const before = selectChosenFilter(getState());
    if (before !== choice.shown) choice.confirmed = before;
    dispatch({ type, payload });
    choice.shown = selectChosenFilter(getState());
    choice.hasFailed = false;
  };

/**
 * Replaces a choice that the service did not apply with the last selection from the service. Dispatch this when the
 * filter screen closes, or with `isAtOnce` while it is open. Returns whether a choice was replaced.
 */
export const restoreFilter =
  (isAtOnce = false): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const choice = choices(getState);
    const { isDisplayFilter, selectedFlightFilter } = selectFilter(getState());
    if (!choice.hasFailed || (isDisplayFilter && !isAtOnce) || selectedFlightFilter !== choice.shown)
      return false;
    const { confirmed: confirmedFilter } = choice;
    const filterCount = getFilterCount(confirmedFilter, selectDefaultFilter(getState()));
    choice.hasFailed = false;
    dispatch({
      type: types.UPDATE_SELECTED_FILTER,
      payload: { selectedFilter: confirmedFilter, filterCount },
    });
    return true;
  };

async function reportFilter(filterType: string, values: unknown[], answer: ListPart): Promise<void> {
  addAttribute('filter_applied', filterType);
  const label = REPORTED_WITH_VALUES.includes(filterType)
    ? `${filterType}_${values.join(',').replaceAll(',', '_')}`
    : filterType;
  const isSuggested = await airStorage.getDataFromSessionStorage('convfilter_applied_scroll');
  logEvent({ ...analyticsEvents.airFilterApplied, Label: isSuggested ? `convfilter_${label}` : label });
  logGA4Event('listing', 'filter_applied', filterType);
  if (answer.TotalResult === 0) logEvent({ ...analyticsEvents.airFilterApplied, Label: 'noresult' });
}

type FilterOrigin = { isInline?: boolean; matrixRow?: string };

/** Filters the results. A newer filter cancels the previous request. Rejects if the request fails or is cancelled. */
export const applyNewFilter =
  (
    filterType: string,
    values: unknown[] = [],
    { isInline = false, matrixRow = '' }: FilterOrigin = {},
  ): FlightThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    if (filterType === 'reset') addAttribute('filter_reset', 'reset');
    dispatch(updateUserTouchTime());
    if (!selectIsSearchCompleted(getState())) logEvent({ ...analyticsEvents.notCompletedPageClick });
    if (filterType !== 'convfilter') {
      dispatch(showChoice(filterType, values));
      const choice = { sid: selectSearchId(getState()), filterType, Values: values };
      quietly(() => globalThis.ChatBotSDK?.event?.(['filter', choice]));
    }
    const { signal } = requests.start();
    const body = { filterType, Values: values, isResultOnly: false, isInline, matrixRow };
    const { response, answer, isOutdated } = await dispatch(
      sendListRequest('/applyfilter', body, { signal }),
    ).catch((error) => {
      if (!signal.aborted) dispatch(handleRefusedChoice());
      throw error;
    });
    if (!answer) {
      // If the response is outdated, the service has applied the choice all the same.
      if (!isOutdated) dispatch(handleRefusedChoice());
      return response.data;
    }

    await dispatch(
      storeAnswer(answer, 'filter', 'matrix', 'contracts', 'alternates', 'tabList', 'flexiFares', 'banners'),
    );
    await reportFilter(filterType, values, answer);
    dispatch({ type: types.UPDATE_CONVERSATIONAL_FILTER, payload: false });
    loadOnAffirmReady();
    const { criteria } = selectListing(getState());
    uploadTackingingData(criteria, answer.contracts, answer.SelectedFlightFilter, 'listing_filter_applied');
    return response.data;
  };

/** Opens or closes the filter screen. Going back also closes it. */
export function handleDisplayFilter(show: boolean, keepHistory = false) {
  const isMarked = airHistory.location.hash.includes(FILTER);
  if (show && !isMarked) addHistoryHashEntry(FILTER);
  if (!show && !keepHistory && isMarked) airHistory.goBack();
  return handleConversationDisplayFilter(show);
}

export const handleConversationDisplayFilter = (payload: boolean) => ({
  type: types.DISPLAY_FILTER,
  payload,
});

/** Selects the tab that the filter screen opens with. */
export const handleFilterTabSelection = (payload: string) => ({ type: types.UPDATE_FILTER_TAB, payload });
