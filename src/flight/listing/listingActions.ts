import type { FlightThunk } from '../store';
import { listingActionTypes as types } from '../store/listing/listingActionTypes';
import { setter } from '../store/setter';
import type { AirlineNames, Contract, Criteria, ExperimentVariations, FlexiFare } from '../store/types';

export { resetListing } from './search/listingRun';

export const showLoaderBar = setter<boolean>(types.SHOW_LOADER_BAR);
export const updateModalPopupVisibility = setter<boolean>(types.MODAL_POPUP_VISIBILITY);
export const updateListingVisibilityonPopup = setter<boolean>(types.UPDATE_LISTING_VISIBILITY);
export const updateInactivityVisibility = setter<boolean>(types.UPDATE_INACTIVITY_VISIBILITY);
export const updateListingOmbrixTestList = setter<ExperimentVariations>(types.UPDATE_LISTING_OMBRIX_TEST);
export const updateAirlineAnimation = setter<AirlineNames>(types.UPDATE_LISTING_ANIMATION);
/** The new search that an answer for other dates brings along. */
export const updateAlternateListing = setter<{
  criteria?: Criteria | null;
  selectedTrip?: Contract | null;
  IsRecommenderScoreExist?: boolean;
  flexiFares?: FlexiFare[] | null;
}>(types.UPDATE_ALTERNATE_LISTING);

/** Where the results stood when a way was chosen, and when a fare was. */
export const updateUserSelectPosition = (
  eachWaySelectScrollPosition: number,
  selectContractScrollPosition: number,
) => ({
  type: types.UPDATE_POSITION,
  payload: { eachWaySelectScrollPosition, selectContractScrollPosition },
});

export const clearSearchError = () => ({ type: types.CLEAR_SEARCH_ERROR });
export const resetSoldoutMsg = () => ({ type: types.RESET_SOLDOUT_MSG });

/** "roundtrip", or the way that the compact layout shows by itself. */
export const updateCompactListingToggle =
  (toggle: string): FlightThunk =>
  (dispatch) => {
    dispatch({ type: types.UPDATE_TOGGLE, payload: toggle });
  };

/** The search itself does not touch the flag: the phone's header tells of its errors. */
export const showSearchErrorPopup =
  (payload: unknown, fromSearch = false): FlightThunk =>
  (dispatch) => {
    if (!fromSearch) dispatch({ type: types.SHOW_SEARCH_ERROR_POPUP, payload });
  };
