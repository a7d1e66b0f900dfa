import uniqBy from 'lodash/uniqBy';
import { cookieStore } from '../../platform/cookieStore';
import { recordSession } from '../person';
import { logFailure } from '../safeLog';
import {
  currentSite,
  deleteCookie,
  haveSharedCookies,
  readCookie,
  readCookieNow,
  type Site,
} from '../storage/deviceCookies';
import { type AuthType, callProfileService, sessionHeaders } from './signInClient';

/** Cookies that the app itself writes for a signed-in member, for older pages of the site and for its help. */
const OWN_COOKIES = ['ASP.NET_SessionId', '__vName', 'nht'];

/** All cookies of a session. The visitor cookie is not one of them, since it keeps the id of the last member. */
export const SESSION_COOKIES = [
  'X-User',
  'X-SessionToken',
  'X-AuthType',
  'X-DomainId',
  'OneTapSignInExpiry',
  ...OWN_COOKIES,
];

type Remove = (name: string) => Promise<unknown>;

/** Starts all removals at once, so that cookies written afterwards for the next traveller are kept. */
const forget = (names: readonly string[], remove: Remove = deleteCookie): Promise<unknown> =>
  Promise.all(
    names.map((name) => remove(name).catch((error) => logFailure('A cookie was not removed', error))),
  );

/** Deletes the session from this device after the service has ended it. */
export async function forgetSession(): Promise<void> {
  await forget(SESSION_COOKIES);
  recordSession(null);
}

/**
 * Deletes the app's own cookies after a member has left. Keeps the session cookies, since the host may already have
 * stored those of the next member.
 */
export const forgetOwnCookies = (): void => void forget(OWN_COOKIES);

/**
 * For a traveller who left while the app was closed. Remembers the app's own cookies, and returns a function that
 * removes those that have not been rewritten since.
 */
export async function rememberOwnCookies(): Promise<() => void> {
  const remembered = await cookieStore.get(currentSite().url);
  const isUnchanged = (name: string) => remembered[name] && remembered[name].value === readCookieNow(name);
  return () => void forget(OWN_COOKIES.filter(isUnchanged));
}

/** Ends the session at the service. Not awaited, since the traveller is signed out on this device either way. */
function endAtService({ domainId }: Site, sessionToken?: string | null, authType?: AuthType | null): void {
  const { SignOutUrl } = globalThis.torvikSetting.ProfileSettings;
  if (!sessionToken || !SignOutUrl) return;
  void callProfileService({
    url: SignOutUrl,
    headers: sessionHeaders({ domainId }, { authType, sessionToken }),
  });
}

let listSites: () => Site[] = () => [];

/** Sets the function that lists all sites of the agency on which a traveller may have signed in. */
export function provideSites(list: () => Site[]): void {
  listSites = list;
}

async function endSessionAt(site: Site): Promise<void> {
  const { 'X-SessionToken': session, 'X-AuthType': authType } = await cookieStore.get(site.url);
  // If the site shares its cookies with the current site, this is the current session and must stay. The host may have
  // switched to that site in the meantime.
  if (!session?.value || haveSharedCookies(site, currentSite())) return;
  await forget(SESSION_COOKIES, (name) => deleteCookie(name, site));
  endAtService(site, session.value, authType?.value);
}

async function endOtherSessions(): Promise<void> {
  // Sequential, so that the second of two sites with shared cookies finds no session to end.
  for (const site of uniqBy(listSites(), 'url')) await endSessionAt(site);
}

let ending: Promise<void> | undefined;

/**
 * Ends the sessions on all other sites, except those that share their cookies, and so their session, with the current
 * site. Signing out on one site does not end the other sessions.
 */
export function endSessionsElsewhere(): Promise<void> {
  ending ??= endOtherSessions()
    .catch((error) => logFailure('Failed to end the session on another site', error))
    .finally(() => {
      ending = undefined;
    });
  return ending;
}

/**
 * For a sign-out from within the app. Deletes the session's cookies from the device, and ends the session at the
 * service and on the other sites.
 */
export async function endSession(remove?: Remove): Promise<void> {
  const site = currentSite();
  const sessionToken = await readCookie('X-SessionToken');
  const authType = await readCookie('X-AuthType');
  // Must come first, since `remove` may delete the cookies of all sites.
  await endSessionsElsewhere();
  // Another traveller may have signed in meanwhile. Their session stays.
  const currentToken = readCookieNow('X-SessionToken');
  if (!currentToken || currentToken === sessionToken)
    await forget(SESSION_COOKIES, remove ?? ((name) => deleteCookie(name, site)));
  endAtService(site, sessionToken, authType);
}
