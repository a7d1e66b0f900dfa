import { named } from '../../../common/records/named';

/** The signed-in traveller, as provided by the profile service or the host. */
export type TripsUser = {
  FirstName?: string;
  LastName?: string;
  Email?: string;
  PersonId?: string | number;
  [field: string]: unknown;
};

export const UserActionTypes = named(
  'GET_USER',
  'FETCH_USER',
  'UPDATE_USER',
  'FAILED_USER',
  'SET_USER_LOADER',
  'SET_USER_LOYALTY',
  'GET_AUTH_TOKEN',
);

export const getUser = (input: object = {}) => ({
  type: UserActionTypes.GET_USER,
  payload: { payload: input },
});
/** `hasSessionEnded` is true if the traveller did not sign out, but a service no longer accepts the session. */
export const updateUser = (user?: TripsUser, hasSessionEnded?: boolean) => ({
  type: UserActionTypes.UPDATE_USER,
  payload: { user, hasSessionEnded },
});
export const setUserLoyalty = (loyalty: object) => ({
  type: UserActionTypes.SET_USER_LOYALTY,
  payload: { loyalty },
});
export const setUserLoader = (loader: boolean) => ({
  type: UserActionTypes.SET_USER_LOADER,
  payload: { loader },
});
export const getAuthToken = () => ({ type: UserActionTypes.GET_AUTH_TOKEN, payload: {} });
