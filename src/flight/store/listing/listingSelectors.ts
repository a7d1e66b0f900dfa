import type { AirListing } from './index';

type Mounted = { airListing: AirListing };

export const selectListing = (state: Mounted) => state.airListing.listing;
export const selectCriteria = (state: Mounted) => state.airListing.listing.criteria;
export const selectSearchId = (state: Mounted) => state.airListing.listing.sid;
export const selectIsSearchCompleted = (state: Mounted) => state.airListing.listing.isSearchCompleted;
export const selectContracts = (state: Mounted) => state.airListing.contractList.contracts;
export const selectListingPage = (state: Mounted) => state.airListing.contractList.page;
export const selectMatrix = (state: Mounted) => state.airListing.matrix;
export const selectTabs = (state: Mounted) => state.airListing.tabs;
export const selectEachWay = (state: Mounted) => state.airListing.eachWay;
export const selectFareFamily = (state: Mounted) => state.airListing.farefamilyModel;
export const selectListingPromoCode = (state: Mounted) => state.airListing.promoCode;
export const selectRewardPoints = (state: Mounted) => state.airListing.rewardPoints;

export const selectFilter = (state: Mounted) => state.airListing.filter;
export const selectChosenFilter = (state: Mounted) => state.airListing.filter.selectedFlightFilter;
export const selectDefaultFilter = (state: Mounted) => state.airListing.filter.defaultFlightFilter;
