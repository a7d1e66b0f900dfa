import { currentOwner, isOwn, rememberPerson } from '../person';
import { createCookie, currentSite, readCookieNow } from '../storage/deviceCookies';
import { endSessionsElsewhere, rememberOwnCookies } from './endSession';
import { ownedRecord } from './ownedRecord';
import { readPresentSession } from './presentSession';
import { identifyVisitor } from './signInClient';

const VISITOR_COOKIE = 'ZUVedoravad';
const VISITOR_DAYS = 3650;

const lastMember = ownedRecord<{ id?: string }>('lastMember');

/**
 * Call after a sign-in, and again once the member's id is known. Adds the id to the visitor cookie. If a different
 * member was signed in before and left while the app was closed, ends that member's sessions on other sites and removes
 * their id from the cookie, unless it has been replaced already.
 */
export async function updateLastMember(givenId?: string): Promise<void> {
  const { url } = currentSite();
  const isSameTraveller = rememberPerson();
  const ownCookies = rememberOwnCookies();
  await readPresentSession();
  if (!isSameTraveller()) return;
  // The host has switched to another site, whose cookies have not been read yet.
  if (url !== currentSite().url) return updateLastMember(givenId);
  const before = readCookieNow(VISITOR_COOKIE);
  const identity = identifyVisitor(before, givenId);
  if (givenId && identity.visitorCookie !== before)
    void createCookie(VISITOR_COOKIE, identity.visitorCookie, VISITOR_DAYS);

  const forgetOwnCookies = await ownCookies;
  const last = await lastMember.readAny();
  if (!isSameTraveller()) return;
  const isBack = isOwn(last?.owner);
  if (!isBack) {
    void endSessionsElsewhere();
    forgetOwnCookies();
  }
  const visitor = readCookieNow(VISITOR_COOKIE);
  const { personGuid } = identifyVisitor(visitor);
  const isFormerMembersId = !isBack && !givenId && personGuid !== undefined && personGuid === last?.id;
  if (isFormerMembersId) await createCookie(VISITOR_COOKIE, visitor?.split('&')[0], VISITOR_DAYS);
  const owner = { ...(isBack && last?.owner), ...currentOwner() };
  await lastMember.save({ id: isFormerMembersId ? undefined : personGuid }, owner);
}
