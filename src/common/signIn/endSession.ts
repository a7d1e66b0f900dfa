import uniqBy from 'lodash/uniqBy';
import { cookieStore } from '../../platform/cookieStore';
import {
  deleteCookie,
  presentSite,
  readCookie,
  readCookieNow,
  type Site,
  shareCookies,
} from '../deviceCookies';
import { noteSession } from '../person';
import { logFailure } from '../safeLog';
import { type AuthType, askProfile, sessionHeaders } from './signInClient';

/** What the app writes by itself for a member who signs in: for older pages of the site, and for its help. */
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
export async function forgetSession(): Promise<void> {
  await forget(SESSION_COOKIES);
  noteSession(null);
}

/** For a person whom the host has changed: it has stored the next session before it tells the app. */
export const forgetOwnCookies = (): void => void forget(OWN_COOKIES);

/** For a person who left before the app was started: what is there now goes, and nothing that is written in its place. */
export async function noteOwnCookies(): Promise<() => void> {
  const noted = await cookieStore.get(presentSite().url);
  const isThereStill = (name: string) => noted[name] && noted[name].value === readCookieNow(name);
  return () => void forget(OWN_COOKIES.filter(isThereStill));
}

/** The service ends it, too. Nobody waits for that: who has signed out is out here. */
function endAtService({ domainId }: Site, sessionToken?: string | null, authType?: AuthType | null): void {
  const { SignOutUrl } = globalThis.torvikSetting.ProfileSettings;
  if (!sessionToken || !SignOutUrl) return;
  void askProfile({ url: SignOutUrl, headers: sessionHeaders({ domainId }, { authType, sessionToken }) });
}

let listSites: () => Site[] = () => [];

/** Where somebody may have signed in, on whichever site of the agency. */
export function provideSites(list: () => Site[]): void {
  listSites = list;
}

async function endSessionAt(site: Site): Promise<void> {
  const { 'X-SessionToken': session, 'X-AuthType': authType } = await cookieStore.get(site.url);
  // Where cookies are shared, this is the present session. The host may have led the app to that site meanwhile.
  if (!session?.value || shareCookies(site, presentSite())) return;
  await forget(SESSION_COOKIES, (name) => deleteCookie(name, site));
  endAtService(site, session.value, authType?.value);
}

async function endOthers(): Promise<void> {
  // One after the other: where two of them share their cookies, the second finds nothing any more.
  for (const site of uniqBy(listSites(), 'url')) await endSessionAt(site);
}

let ending: Promise<void> | undefined;

/** Each site has a session of its own. When its owner has left on one of them, the others are left behind. */
export function endSessionsElsewhere(): Promise<void> {
  ending ??= endOthers()
    .catch((error) => logFailure('A session of another site goes on', error))
    .finally(() => {
      ending = undefined;
    });
  return ending;
}

/** The app's own sign-out: nothing of the session stays on the device. */
export async function endSession(remove?: Remove): Promise<void> {
  const site = presentSite();
  const sessionToken = await readCookie('X-SessionToken');
  const authType = await readCookie('X-AuthType');
  // First, since `remove` may take the cookies of all sites.
  await endSessionsElsewhere();
  // Somebody may have signed in meanwhile.
  const present = readCookieNow('X-SessionToken');
  if (!present || present === sessionToken)
    await forget(SESSION_COOKIES, remove ?? ((name) => deleteCookie(name, site)));
  endAtService(site, sessionToken, authType);
}
