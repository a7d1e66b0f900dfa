import { readCookie } from '../../common/deviceCookies';
import { logFailure } from '../../common/safeLog';
import { signInBySession } from '../signIn/signInActions';
import { selectIsSignedIn } from '../store/session';
import { type AppStore, chooseStore } from './store';

/** A sign-in may happen beside the flights, in Trips. A host that has the Trips app tells of it by itself. */
export async function followSignIn(given?: AppStore): Promise<void> {
  const { dispatch, getState } = chooseStore(given);
  if (globalThis.openAgentApp || selectIsSignedIn(getState())) return;
  try {
    const token = await readCookie('X-SessionToken');
    if (token) await dispatch(signInBySession(token));
  } catch (error) {
    logFailure('Whoever has signed in is not known among the flights', error);
  }
}
