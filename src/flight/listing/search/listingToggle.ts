import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { showLoaderBar } from '../listingActions';
import { fetchListing } from './fetchListing';
import { getListingParams } from './listingParams';

/** Loads either the outbound or the return flights for the compact layout. */
export const getListingToggle =
  (
    boundType: number,
    newListingMobile: boolean,
    isRecommended = false,
    sid?: number,
  ): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { searchKey: _, ...params } = getListingParams(airHistory.location.search, isRecommended, sid);
    dispatch(showLoaderBar(true));
    await dispatch(fetchListing({ ...params, boundType, newListingMobile }, false));
    dispatch(showLoaderBar(false));
  };
