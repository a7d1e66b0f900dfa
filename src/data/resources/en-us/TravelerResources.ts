export const TravelerResources = {};
