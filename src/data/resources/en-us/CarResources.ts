export const CarResources = {};
