/**
 * Special features of a fare, by its `XmlId` modulo 12. Every search contains all of them, so a journey can pick one
 * from the response.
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

/** The cheapest and the recommended fare are always ordinary ones. */
export const isOrdinary = (xmlId: number) => kindOf(xmlId) <= kinds.codeshare;
export const isAlternate = (xmlId: number) =>
  kindOf(xmlId) === kinds.nearbyAirport || kindOf(xmlId) === kinds.otherDate;
