/** Under which key the page notes where each section stands. Connected bookings have "dp-" and their guid. */
export const sectionKeys = {
  content: 1,
  actions: 2,
  crossSell: 3,
  addOns: 4,
  hotels: 5,
  cars: 6,
  travelBrief: 7,
  visa: 8,
  /** The list of connected bookings; each of them notes where it stands in the list. */
  connected: 'dp',
} as const;
