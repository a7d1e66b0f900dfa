/** Under which key the page notes where each section stands. Those of a package's parts are "dp-" and their guid. */
export const sectionKeys = {
  content: 1,
  actions: 2,
  crossSell: 3,
  addOns: 4,
  hotels: 5,
  cars: 6,
  travelBrief: 7,
  visa: 8,
} as const;
