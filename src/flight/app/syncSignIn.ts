import { logFailure } from '../../common/safeLog';
import { readCookie } from '../../common/storage/deviceCookies';
import { signInBySession } from '../signIn/signInActions';
import { selectIsSignedIn } from '../store/session';
import { type AppStore, chooseStore } from './store';

/**
 * Signs the traveller in to the flight app after a sign-in elsewhere, such as in Trips. A host that provides
 * `openAgentApp` reports sign-ins itself.
 */
export async function syncSignIn(rootStore?: AppStore): Promise<void> {
  const { dispatch, getState } = chooseStore(rootStore);
  if (globalThis.openAgentApp || selectIsSignedIn(getState())) return;
  try {
    const token = await readCookie('X-SessionToken');
    if (token) await dispatch(signInBySession(token));
  } catch (error) {
    logFailure('Failed to sign in to the flight app with the existing session', error);
  }
}
