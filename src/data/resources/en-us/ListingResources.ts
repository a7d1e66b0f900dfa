export const ListingResources = {};
