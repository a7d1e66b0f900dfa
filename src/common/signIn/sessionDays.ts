/** How many days a member stays signed in on this device, by the place of the sign-in. */
export const SESSION_DAYS = {
  /** On the pages of the flight app. */
  flights: 365,
  trips: 365,
  /** With the password that is typed, or chosen, on the payment page. */
  payment: 2,
} as const;
