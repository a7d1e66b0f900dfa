import { UPDATE_FLIGHT_SEARCH_DETAILS } from '../store/searchForm/actionTypes';
import type { FlightSearchDetails } from '../store/types';

export { resetPayment } from '../checkout/payment/actions';
export { resetListing } from '../listing/search/listingRun';

export const updateFlightSearchDetailsAction = (flightSearchDetails: FlightSearchDetails) => ({
  type: UPDATE_FLIGHT_SEARCH_DETAILS,
  flightSearchDetails,
});
