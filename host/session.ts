import { changeHost, type HostUser, hostState } from './hostState';

type Details = HostUser & { PersonGuid: string; Message?: string };

const profiles = '/profiles';

/** A Trips app without a host looks into the cookies by itself. */
const tellTrips = (details?: Details) => {
  if (globalThis.openAgentApp) globalThis.setUserDetails?.(details);
};

const session = ['X-User', 'X-SessionToken', 'X-AuthType', 'X-DomainId'];

/** Days below zero delete a cookie. */
const writeCookie = (name: string, value: unknown, days: number) =>
  globalThis.createCookie?.(name, value, days);

/** The Trips app asks nobody to sign in while it may still turn out who it is. */
function askForPatience(): void {
  if (globalThis.openAgentApp) globalThis.setSelfServeUserLoader?.(true);
}

async function showUser(sessionToken: string): Promise<boolean> {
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

function showNobody(): void {
  changeHost({ user: undefined, sessionToken: undefined });
  tellTrips();
  globalThis.updateSettings?.('userDetails');
}

export async function signOut(): Promise<void> {
  const token = await globalThis.readCookie?.('X-SessionToken');
  for (const name of session) await writeCookie(name, '', -1);
  showNobody();
  if (!token) return;
  const headers = { 'X-AuthType': '1', 'X-SessionToken': token };
  fetch(`${profiles}/api/v2/Traveler/SignOut`, { headers }).catch((error) =>
    console.warn('host: the service still knows the session:', error.message),
  );
}

/** Begins with somebody signed in, or with whoever was here last. */
export async function startSession(userName?: string): Promise<void> {
  if (!userName) return restoreSession();
  askForPatience();
  if (await signIn(userName, 'demo')) showNobody();
}

/** Follows the session's cookie: it may be from an earlier visit, or the flight app has signed somebody in or out. */
export async function restoreSession(): Promise<void> {
  const token = (await globalThis.readCookie?.('X-SessionToken')) || undefined;
  if (token === hostState().sessionToken) return;
  if (!token) return showNobody();
  askForPatience();
  const isKnown = await showUser(token).catch(() => false);
  if (!isKnown) showNobody();
}
