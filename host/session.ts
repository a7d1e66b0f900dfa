import { changeHost, type HostUser, hostState } from './hostState';

type Details = HostUser & { PersonGuid: string; Message?: string };

const profiles = '/profiles';

/** Without a host, the Trips app reads the user from the cookies itself. */
const updateTripsUser = (details?: Details) => {
  if (globalThis.openAgentApp) globalThis.setUserDetails?.(details);
};

const session = ['X-User', 'X-SessionToken', 'X-AuthType', 'X-DomainId'];

/** A negative number of days deletes the cookie. */
const writeCookie = (name: string, value: unknown, days: number) =>
  globalThis.createCookie?.(name, value, days);

/** Shows a loader in the Trips app while the session is restored, so that it does not ask the traveller to sign in. */
function showTripsLoader(): void {
  if (globalThis.openAgentApp) globalThis.setSelfServeUserLoader?.(true);
}

async function loadUser(sessionToken: string): Promise<boolean> {
  const answer = await fetch(`${profiles}/api/v1/traveler/userdetails`, {
    headers: { 'X-AuthType': '1', 'X-SessionToken': sessionToken },
  });
  const details: Details = await answer.json();
  if (!answer.ok || !details.PersonGuid) return false;
  const userName = `${details.FirstName} ${details.LastName}`;
  await Promise.all([
    writeCookie('X-User', userName, 365),
    writeCookie('X-SessionToken', sessionToken, 365),
    writeCookie('X-AuthType', 1, 365),
    writeCookie('ZUVedoravad', `VQUserId=-223021206&ProfileUserId=${details.PersonGuid}`, 3650),
  ]);
  changeHost({ user: details, sessionToken });
  updateTripsUser(details);
  // Retries a promo code for which the traveller had to sign in.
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

/** Returns an error message, or undefined on success. */
export async function signIn(UserName: string, Password: string): Promise<string | undefined> {
  const answer = await fetch(`${profiles}/publicapi/v5/Authentication/RecaptchaSignIn`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ UserName, Password }),
  });
  const { SessionToken, Message }: { SessionToken?: string; Message?: string } = await answer.json();
  if (!SessionToken) return Message || 'We could not sign you in. Please try again.';
  return (await loadUser(SessionToken)) ? undefined : 'Your session has ended. Please sign in again.';
}

function clearUser(): void {
  changeHost({ user: undefined, sessionToken: undefined });
  updateTripsUser();
  globalThis.updateSettings?.('userDetails');
}

export async function signOut(): Promise<void> {
  const token = await globalThis.readCookie?.('X-SessionToken');
  for (const name of session) await writeCookie(name, '', -1);
  clearUser();
  if (!token) return;
  const headers = { 'X-AuthType': '1', 'X-SessionToken': token };
  fetch(`${profiles}/api/v2/Traveler/SignOut`, { headers }).catch((error) =>
    console.warn('host: failed to end the session at the profile service:', error.message),
  );
}

export async function startSession(userName?: string): Promise<void> {
  if (!userName) return restoreSession();
  showTripsLoader();
  if (await signIn(userName, 'demo')) clearUser();
}

/**
 * Restores the user from the session cookie. It may be from an earlier visit, or the flight app may have changed it.
 */
export async function restoreSession(): Promise<void> {
  const token = (await globalThis.readCookie?.('X-SessionToken')) || undefined;
  if (token === hostState().sessionToken) return;
  if (!token) return clearUser();
  showTripsLoader();
  const isKnown = await loadUser(token).catch(() => false);
  if (!isKnown) clearUser();
}
