/**
 * Special features of a fare, by its `XmlId` modulo 12, so that a journey can pick one from the response. Every search
 * contains all of them, except that a nonstop or same-day trip has no overnight stay and not every airport has another
 * one nearby.
 */
export const kinds = {
  childSeating: 0,
  codeshare: 1,
  familyPopup: 2,
  masked: 3,
  brevassa: 4,
  nearbyAirport: 5,
  otherDate: 6,
  overnight: 7,
  noAgencyFee: 8,
  noSeatMap: 9,
  seatsAfterUpgrade: 10,
  soldOut: 11,
} as const;
export const kindCount = 12;

export const kindOf = (xmlId: number) => xmlId % kindCount;

/** The recommended fare is always an ordinary one. The cheapest fare may be for another date or airport instead. */
export const isOrdinary = (xmlId: number) => kindOf(xmlId) <= kinds.codeshare;
export const isAlternate = (xmlId: number) =>
  kindOf(xmlId) === kinds.nearbyAirport || kindOf(xmlId) === kinds.otherDate;
