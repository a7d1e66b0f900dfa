import { SESSION_EXPIRED } from '../../../common/signIn/signInClient';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';

const signedIn = fieldsOf('UserReducer');
export const getUserSelector = signedIn('user');
export const getUserLoaderSelector = signedIn('userLoader');
export const getUserErrorSelector = signedIn('userError');

/** Error messages that mean that no traveller is signed in. */
const signedOutErrors: readonly unknown[] = ['Authentication failed.', SESSION_EXPIRED];

/**
 * Returns whether there is a session, but its user could not be loaded. The traveller must not be asked to sign in for
 * that.
 */
export const getIsUserUnknownSelector = (state: TripsState): boolean => {
  const error = getUserErrorSelector(state);
  return !getUserSelector(state) && Boolean(error) && !signedOutErrors.includes(error);
};

export const getHasSessionEndedSelector = (state: TripsState): boolean =>
  Boolean(state.UserReducer?.hasSessionEnded) || getUserErrorSelector(state) === SESSION_EXPIRED;
