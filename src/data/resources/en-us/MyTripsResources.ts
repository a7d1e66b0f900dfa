export const MyTripsResources = {};
