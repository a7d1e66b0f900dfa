// Limits of a search. The validation rules use these constants, and so do most texts that mention the limits. Texts
// about infants, such as `maximumTwoInfants`, spell their numbers out.

/** Number of months ahead that can be booked, for all kinds of search. */
export const MONTHS_AHEAD = 11;

/** Maximum number of travellers, for all kinds of search. Larger parties book as a group. */
export const MOST_TRAVELLERS = 9;
/** Maximum for children, for infants with a seat, and for infants on a lap, each counted separately. */
export const MOST_OF_EACH_CHILD_TYPE = 8;

/** Ages that a flight search offers for a child. */
export const YOUNGEST_CHILD = 2;
export const OLDEST_CHILD = 11;

/** Maximum number of infants per adult or senior: in total, and on a lap. */
export const MOST_INFANTS_PER_ADULT = 2;
export const MOST_LAP_INFANTS_PER_ADULT = 1;

/** Number of flights in a multi-city trip. The search form starts with the minimum. */
export const FEWEST_FLIGHTS = 2;
export const MOST_FLIGHTS = 6;

/** Maximum number of nights in a hotel, and of days between the flights of a package. */
export const LONGEST_STAY = 30;

/**
 * Maximum number of hotel rooms, and the number that the room dialog offers. Searches from the host or the device may
 * have more rooms than the dialog offers.
 */
export const MOST_ROOMS = 6;
export const ROOMS_OFFERED = 3;

/**
 * Maximum number of people in one room of a package: adults and seniors together, and in total. Searches with more are
 * refused.
 */
export const MOST_GROWN_UPS_PER_ROOM = 4;
export const MOST_PER_ROOM = 6;

/**
 * Maximum of each kind of traveller that the room dialog offers. FH: flight and hotel, FC: flight and car, HC: hotel
 * and car.
 */
export const ROOM_DIALOG_LIMITS = {
  hotel: { adults: 6, children: 6 },
  FH: { adults: 4, seniors: 4, children: 5 },
  FC: { adults: 5, seniors: 4, children: 5 },
  HC: { adults: 6, children: 6 },
} as const;

/**
 * Children who fly without an adult: minimum age, maximum number in one booking, and minimum number of days between
 * booking and departure.
 */
export const YOUNGEST_MINOR_ALONE = 5;
export const MOST_MINORS_ALONE = 3;
export const MINORS_ALONE_NOTICE_DAYS = 7;
