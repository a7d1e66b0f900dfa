/** Route names of the drawer. `AUTH` shows the Trips screens, where a signed-in traveller can sign out. */
export const StateMap = { UNAUTH: 'Sign In', AUTH: 'Sign Out' } as const;
