/** Airlines whose better fare brands are offered below a flight in the results. */
export const UPGRADED_IN_RESULTS = ['AS', 'UA', 'AA', 'DL'];

/** Airlines whose better fare brands are offered on the seat page, because they include a choice of seat. */
export const UPGRADED_FOR_SEATS = ['AA', 'AS', 'WS', 'DL', 'B6', 'UA', 'HA', 'SU'];

/**
 * The airlines of `UPGRADED_FOR_SEATS` for which a note below the seats says that choosing one needs a better fare.
 * Because of this offer, a later flight of theirs may be shown although it has no seats to choose.
 */
export const UPGRADE_NOTED_AT_SEATS = ['AA', 'AS', 'WS', 'DL', 'B6'];
