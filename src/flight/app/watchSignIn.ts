import type { Middleware, UnknownAction } from 'redux';
import { type Person, setSignedInPerson } from '../../common/person';
import { LOGIN_USER, LOGOUT_USER } from '../store/session';

/**
 * Tells the other apps about a sign-in or sign-out. In the flight app, both always dispatch one of these two actions,
 * wherever they started.
 */
export function reportSignIn(action: unknown): void {
  const { type, userLogin } = action as UnknownAction;
  if (type === LOGIN_USER) setSignedInPerson(userLogin as Person);
  if (type === LOGOUT_USER) setSignedInPerson(null);
}

export const watchSignIn: Middleware = () => (next) => (action) => {
  const result = next(action);
  reportSignIn(action);
  return result;
};
