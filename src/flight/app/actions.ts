import { listingActionTypes } from '../store/actionTypes/listing';
import { paymentActionTypes } from '../store/actionTypes/payment';
import { initialState as initialPayment } from '../store/payment';
import { UPDATE_FLIGHT_SEARCH_DETAILS } from '../store/searchForm/actionTypes';
import type { FlightSearchDetails } from '../store/types';

export const resetListing = () => ({ type: listingActionTypes.RESET_LISTING });
export const resetPayment = () => ({ type: paymentActionTypes.RESET_PAYMENT, payload: initialPayment });
export const updateIsNewUser = (payload: boolean) => ({ type: listingActionTypes.UPDATE_NEW_USER, payload });
export const updateFlightSearchDetailsAction = (flightSearchDetails: FlightSearchDetails) => ({
  type: UPDATE_FLIGHT_SEARCH_DETAILS,
  flightSearchDetails,
});
