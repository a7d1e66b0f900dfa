import type { Middleware, UnknownAction } from 'redux';
import { type Person, tellWhoIsSignedIn } from '../../common/person';
import { LOGIN_USER, LOGOUT_USER } from '../store/session';

/** Every sign-in and sign-out of the flight app is one of two actions, wherever it began. */
export function noteSignIn(action: unknown): void {
  const { type, userLogin } = action as UnknownAction;
  if (type === LOGIN_USER) tellWhoIsSignedIn(userLogin as Person);
  if (type === LOGOUT_USER) tellWhoIsSignedIn(null);
}

export const watchSignIn: Middleware = () => (next) => (action) => {
  const result = next(action);
  noteSignIn(action);
  return result;
};
