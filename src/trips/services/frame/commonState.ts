/** Fields that most slices of the Trips store begin with. */
export const commonInitialState = { loader: false, reloadRequire: false };
