/** Number of days a member stays signed in on this device, by where they signed in. */
export const SESSION_DAYS = {
  flights: 365,
  trips: 365,
  /** With an existing or new password on the payment page. */
  payment: 2,
} as const;
