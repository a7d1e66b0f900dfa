import { createCookie, deleteCookie, readCookie } from '../src/common/deviceCookies';
import { changeHost, type HostUser } from './hostState';

type Details = HostUser & { PersonGuid: string; Message?: string };

const profiles = '/profiles';

/** A Trips app without a host looks into the cookies by itself. */
const tellTrips = (details?: Details) => {
  if (globalThis.openAgentApp) globalThis.setUserDetails?.(details);
};

async function showUser(sessionToken: string): Promise<boolean> {
  const answer = await fetch(`${profiles}/api/v1/traveler/userdetails`, {
    headers: { 'X-AuthType': '1', 'X-SessionToken': sessionToken },
  });
  const details: Details = await answer.json();
  if (!answer.ok || !details.PersonGuid) return false;
  const userName = `${details.FirstName} ${details.LastName}`;
  await Promise.all([
    createCookie('X-User', userName, 365),
    createCookie('X-SessionToken', sessionToken, 365),
    createCookie('X-AuthType', 1, 365),
    createCookie('ZUVedoravad', `VQUserId=-223021206&ProfileUserId=${details.PersonGuid}`, 3650),
  ]);
  changeHost({ user: details, sessionToken });
  tellTrips(details);
  // A code that asked for the sign-in is tried again.
  if (globalThis.applyPromoAfterLogin) globalThis.autoFillApp10OrLoyal10 = true;
  globalThis.updateSettings?.('userDetails', {
    ...details,
    Pguid: details.PersonGuid,
    sessionToken,
    userName,
    email: details.Email,
  });
  return true;
}

/** Signs in as the host's own screen does; the answer is what went wrong, if anything. */
export async function signIn(UserName: string, Password: string): Promise<string | undefined> {
  const answer = await fetch(`${profiles}/publicapi/v5/Authentication/RecaptchaSignIn`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ UserName, Password }),
  });
  const { SessionToken, Message }: { SessionToken?: string; Message?: string } = await answer.json();
  if (!SessionToken) return Message || 'We could not sign you in. Please try again.';
  return (await showUser(SessionToken)) ? undefined : 'Your session has ended. Please sign in again.';
}

export async function signOut(): Promise<void> {
  for (const name of ['X-User', 'X-SessionToken', 'X-AuthType', 'X-DomainId']) await deleteCookie(name);
  changeHost({ user: undefined, sessionToken: undefined });
  tellTrips();
  globalThis.updateSettings?.('userDetails');
}

export async function restoreSession(): Promise<void> {
  const token = await readCookie('X-SessionToken');
  if (token) await showUser(token);
}
