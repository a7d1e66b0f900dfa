/** Keys under which the page stores the positions of its sections. Connected bookings use "dp-" and their guid. */
export const sectionKeys = {
  content: 1,
  actions: 2,
  crossSell: 3,
  addOns: 4,
  hotels: 5,
  cars: 6,
  travelBrief: 7,
  visa: 8,
  /** The list of connected bookings. Their own positions are relative to this list. */
  connected: 'dp',
} as const;
