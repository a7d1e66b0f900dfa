/** How many days somebody stays signed in on this device, by where he signs in. */
export const SESSION_DAYS = {
  /** On the pages of the flight app. */
  flights: 365,
  trips: 365,
  /** With the password that he gives or chooses while he pays. */
  payment: 2,
} as const;
