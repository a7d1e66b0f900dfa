import type { AirListing } from '../listing';
import type { AirPayment } from './index';

type Mounted = { airPayment: AirPayment };

export const selectPayment = (state: Mounted) => state.airPayment.payment;
/**
 * Returns the query of the search that led to the checkout. Until the fare is loaded, only the results page's state has
 * it.
 */
export const selectSearchQuery = (state: Mounted & { airListing: AirListing }) =>
  state.airPayment.payment.search || state.airListing.listing.search;
export const selectPriceDetails = (state: Mounted) => state.airPayment.priceDetails;
export const selectUpsell = (state: Mounted) => state.airPayment.upsellDetails;
/** Returns the contract that the checkout shows and books. */
export const selectContract = (state: Mounted) => state.airPayment.upsellDetails.contractDetail;
export const selectBaggage = (state: Mounted) => state.airPayment.baggageData;
export const selectPromo = (state: Mounted) => state.airPayment.promoData;
export const selectPaymentMethods = (state: Mounted) => state.airPayment.paymentMethods;
export const selectTravelerData = (state: Mounted) => state.airPayment.travelerData;
export const selectTravelers = (state: Mounted) => state.airPayment.travelerData.travelerList;
export const selectSeatMap = (state: Mounted) => state.airPayment.seatMapData;
export const selectOptionalServices = (state: Mounted) => state.airPayment.optionalServices;
