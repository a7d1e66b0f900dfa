import { deleteCookie, readCookie } from '../deviceCookies';
import { logFailure } from '../safeLog';
import { askProfile, sessionHeaders } from './signInClient';

/** What the app writes by itself for whoever is signed in: for older pages of the site, and for its help. */
const OWN_COOKIES = ['ASP.NET_SessionId', '__vName', 'nht'];

/** All that a session leaves on the device. The visitor's own cookie stays, and with it the id of the last traveller. */
export const SESSION_COOKIES = [
  'X-User',
  'X-SessionToken',
  'X-AuthType',
  'X-DomainId',
  'OneTapSignInExpiry',
  ...OWN_COOKIES,
];

type Remove = (name: string) => Promise<unknown>;

/** All at once, so that what is written for the next person comes later. */
const forget = (names: readonly string[], remove: Remove = deleteCookie): Promise<unknown> =>
  Promise.all(
    names.map((name) => remove(name).catch((error) => logFailure('A cookie was not removed', error))),
  );

/** For a session that has ended already. */
export const forgetSession = (): Promise<unknown> => forget(SESSION_COOKIES);

/** For a person whom the host has changed: it has stored the next session before it tells the app. */
export const forgetOwnCookies = (): void => void forget(OWN_COOKIES);

/** The app's own sign-out: nothing of the session stays on the device, and the service ends it too. */
export async function endSession(remove?: Remove): Promise<void> {
  const sessionToken = await readCookie('X-SessionToken');
  const authType = await readCookie('X-AuthType');
  await forget(SESSION_COOKIES, remove);
  const { SignOutUrl, DomainId } = globalThis.torvikSetting.ProfileSettings;
  if (!sessionToken || !SignOutUrl) return;
  const headers = sessionHeaders({ domainId: DomainId }, { authType, sessionToken });
  // Nobody waits for it: who has signed out is out here.
  void askProfile({ url: SignOutUrl, headers });
}
