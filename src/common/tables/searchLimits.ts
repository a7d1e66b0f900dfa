// What a search may ask for. The rules read these numbers, and so do the texts that tell them.

/** The last day that can be booked lies this many months ahead, for searches of every kind. */
export const MONTHS_AHEAD = 11;

/** People in one search, of every kind. More travel as a group. */
export const MOST_TRAVELLERS = 9;
/** Of them children, infants with a seat, and infants on a lap: so many of each. */
export const MOST_OF_EACH_YOUNG = 8;

/** The ages of a child that a flight search offers. */
export const YOUNGEST_CHILD = 2;
export const OLDEST_CHILD = 11;

/** Infants for each adult or senior: of all, and of those on a lap. */
export const MOST_INFANTS_EACH = 2;
export const MOST_LAP_INFANTS_EACH = 1;

/** Flights of a trip through several cities; it begins with the fewest. */
export const FEWEST_FLIGHTS = 2;
export const MOST_FLIGHTS = 6;

/** Nights in a hotel, and days between the flights of a package. */
export const LONGEST_STAY = 30;

/** Hotel rooms. The host or the device may hand over a search with more of them than the dialog offers. */
export const MOST_ROOMS = 6;
export const ROOMS_OFFERED = 3;

/** In one room of a package, adults and seniors together, and everybody: a search with more is refused. */
export const MOST_GROWN_UPS = 4;
export const MOST_PER_ROOM = 6;

/** How many of each the room dialog offers. FH: flight and hotel, FC: flight and car, HC: hotel and car. */
export const MOST_IN_ROOM = {
  hotel: { adults: 6, children: 6 },
  FH: { adults: 4, seniors: 4, children: 5 },
  FC: { adults: 5, seniors: 4, children: 5 },
  HC: { adults: 6, children: 6 },
} as const;

/** Children who fly without an adult: from which age on, how many in one booking, and how many days before they leave. */
export const YOUNGEST_ALONE = 5;
export const MOST_MINORS_ALONE = 3;
export const MINORS_ALONE_NOTICE_DAYS = 7;
