/** The drawer's routes. The Trips screens lie behind the second one, where whoever is in can sign out. */
export const StateMap = { UNAUTH: 'Sign In', AUTH: 'Sign Out' } as const;
