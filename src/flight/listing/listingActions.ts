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
/** Stores the new search that a response for other dates contains. */
export const updateAlternateListing = setter<{
  criteria?: Criteria | null;
  selectedTrip?: Contract | null;
  IsRecommenderScoreExist?: boolean;
  flexiFares?: FlexiFare[] | null;
}>(types.UPDATE_ALTERNATE_LISTING);

export const updateUserSelectPosition = (
  eachWaySelectScrollPosition: number,
  selectContractScrollPosition: number,
) => ({
  type: types.UPDATE_POSITION,
  payload: { eachWaySelectScrollPosition, selectContractScrollPosition },
});

export const clearSearchError = () => ({ type: types.CLEAR_SEARCH_ERROR });
export const resetSoldoutMsg = () => ({ type: types.RESET_SOLDOUT_MSG });

/**
 * Sets how the compact layout offers a round trip: "roundtrip", or "departure" if the outbound flight is chosen first.
 */
export const updateCompactListingToggle =
  (toggle: string): FlightThunk =>
  (dispatch) => {
    dispatch({ type: types.UPDATE_TOGGLE, payload: toggle });
  };

/** Sets whether the results page may report the error of a search. Does nothing if `fromSearch` is true. */
export const showSearchErrorPopup =
  (payload: unknown, fromSearch = false): FlightThunk =>
  (dispatch) => {
    if (!fromSearch) dispatch({ type: types.SHOW_SEARCH_ERROR_POPUP, payload });
  };
