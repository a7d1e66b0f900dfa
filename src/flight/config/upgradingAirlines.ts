/** Airlines whose better fares are offered below a flight among the results. */
export const UPGRADED_IN_RESULTS = ['AS', 'UA', 'AA', 'DL'];

/** Airlines whose better fares are offered beside the seats, since they let travellers choose one. */
export const UPGRADED_FOR_SEATS = ['AA', 'AS', 'WS', 'DL', 'B6', 'UA', 'HA', 'SU'];

/**
 * Of those the ones where a note under the seats says that choosing one needs a better fare, and whose later flights are
 * shown for the sake of such an offer.
 */
export const UPGRADE_NOTED_AT_SEATS = ['AA', 'AS', 'WS', 'DL', 'B6'];
