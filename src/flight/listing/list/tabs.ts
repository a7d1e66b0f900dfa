/*
 * Switches the results list to another tab and stores what the service sends back. The chosen
 * filter is remembered first, then the request is sent, and its answer goes into the store in
 * steps: tab and sort list, filter and fares, airline names, fares of other dates, banners.
 * Analytics follow once the store is up to date.
 */
import type { AxiosResponse } from 'axios';
import { deepMerge } from '../../../common/records/deepMerge';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent, logGA4Event, quietly } from '../../analytics/logEvent';
import { airStorage } from '../../config/airStorage';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectChosenFilter, selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames, FlexiFare, SelectedFlightFilter } from '../../store/types';
import type { ListPart } from '../listingData';
import { uploadTackingingData } from '../search/impressionRecord';
import { isCheapestSortOn } from '../search/updateListing';
import { updateAlternateMatrix } from './alternateMatrix';
import { sendListRequest } from './sendListRequest';
import { storeAnswer } from './storeAnswer';

/**
 * Stores the fares of other dates, with the dates that were filtered by before. Does nothing if there was no filter.
 */
export const storeFlexiFares =
  (fares: FlexiFare[] | null | undefined, before: SelectedFlightFilter | null): FlightThunk =>
  (dispatch, getState) => {
    // An empty array passes this check and is stored like any other list. Only null or undefined
    // fares leave the store untouched.
    if (!fares || !before) return;
    const { LowestExactFare } = selectListing(getState());
    const { AlternateDepartDate, AlternateReturnDate } = before;
    dispatch(updateAlternateMatrix(fares, LowestExactFare, AlternateDepartDate, AlternateReturnDate));
    dispatch({ type: types.UPDATE_FLEXI_FARES, payload: fares });
  };

/**
 * Resolves to the raw response in either case, so the caller can inspect it even when there was no
 * answer to store.
 */
export const changeTab =
  (tabType: string, showCheapest = false): FlightThunk<Promise<AxiosResponse>> =>
  async (dispatch, getState) => {
    // Must be read before the answer is stored, because the "filter" record can replace it. The
    // previous dates and tab are needed further down.
    const before = selectChosenFilter(getState());
    const body = { tabType };
    const { response, answer } = await dispatch(
      sendListRequest<ListPart & { airlines?: AirlineNames }>('/changetab', body),
    );
    // Without an answer the selected tab, the list and the analytics stay as they were.
    if (!answer) return response;
    quietly(() => globalThis.ChatBotSDK?.event?.('selected_tab', { tabType }));
    dispatch({ type: types.UPDATE_SELECTED_TAB, payload: tabType });
    dispatch({ type: types.UPDATE_SORTLIST, payload: answer.SortList });
    await dispatch(storeAnswer(answer, 'filter', 'contracts'));

    // Read after the filter and fares are stored. The later steps share this snapshot, so it does
    // not contain the airline names merged next.
    const listing = selectListing(getState());
    dispatch({
      type: types.UPDATE_AIRLINES,
      payload: deepMerge<AirlineNames>(listing.airlines ?? {}, answer.airlines ?? {}),
    });
    dispatch(storeFlexiFares(answer.flexiFares, before));
    await dispatch(storeAnswer(answer, 'banners'));
    // Applies when the traveller enters or leaves the "all" tab. A change between two other tabs
    // leaves the banner setting alone.
    if (isCheapestSortOn(listing) && (tabType === 'all' || before?.selectedTab === 'all')) {
      void airStorage.saveInSessionStorage('updateCheapestbanner', showCheapest);
      dispatch({ type: types.SHOW_CHEAPESTBANNER, payload: showCheapest });
    }
    logEvent({ ...analyticsEvents.listingTabClick, Label: tabType });
    logGA4Event('listing', 'tab_click', tabType);
    loadOnAffirmReady();
    uploadTackingingData(listing.criteria, answer.contracts, answer.SelectedFlightFilter, 'listing_tab');
    return response;
  };
