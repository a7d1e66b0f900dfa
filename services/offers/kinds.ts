/**
 * What is special about a fare, by its XmlId modulo 12: every search has all of these, and a journey can take one of
 * them from the answer.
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

/** The plain fares, among which the cheapest and the recommended one are. */
export const isOrdinary = (xmlId: number) => kindOf(xmlId) <= kinds.codeshare;
export const isAlternate = (xmlId: number) =>
  kindOf(xmlId) === kinds.nearbyAirport || kindOf(xmlId) === kinds.otherDate;
