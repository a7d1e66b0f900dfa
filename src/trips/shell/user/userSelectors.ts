import { SESSION_EXPIRED } from '../../../common/signIn/signInClient';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';

const signedIn = fieldsOf('UserReducer');
export const getUserSelector = signedIn('user');
export const getUserLoaderSelector = signedIn('userLoader');
export const getUserErrorSelector = signedIn('userError');

/** With these words a request says that nobody is signed in. */
const nobody: readonly unknown[] = ['Authentication failed.', SESSION_EXPIRED];

/** There is a session, but whose it is could not be found out: he is not told to sign in for that. */
export const getIsUserUnknownSelector = (state: TripsState): boolean => {
  const error = getUserErrorSelector(state);
  return !getUserSelector(state) && Boolean(error) && !nobody.includes(error);
};

export const getHasSessionEndedSelector = (state: TripsState): boolean =>
  Boolean(state.UserReducer?.hasSessionEnded) || getUserErrorSelector(state) === SESSION_EXPIRED;
