import { createCookie, currentSite, readCookieNow } from '../deviceCookies';
import { isOwn, presentOwner, rememberPerson } from '../person';
import { endSessionsElsewhere, rememberOwnCookies } from './endSession';
import { ownedRecord } from './ownedRecord';
import { readPresentSession } from './presentSession';
import { identifyVisitor } from './signInClient';

const VISITOR = 'ZUVedoravad';
const VISITOR_DAYS = 3650;

const lastMember = ownedRecord<{ id?: string }>('lastMember');

/**
 * Call after a sign-in, and again once the member's id is known. Adds the id to the visitor cookie. If a different
 * member was signed in before and left while the app was closed, ends that member's sessions on other sites and removes
 * their id from the cookie, unless it has been replaced already.
 */
export async function updateLastMember(givenId?: string): Promise<void> {
  const { url } = currentSite();
  const isStillHere = rememberPerson();
  const ownCookies = rememberOwnCookies();
  await readPresentSession();
  if (!isStillHere()) return;
  // The host has switched to another site, whose cookies have not been read yet.
  if (url !== currentSite().url) return updateLastMember(givenId);
  const before = readCookieNow(VISITOR);
  const given = identifyVisitor(before, givenId);
  if (givenId && given.visitorCookie !== before)
    void createCookie(VISITOR, given.visitorCookie, VISITOR_DAYS);

  const forgetOwnCookies = await ownCookies;
  const last = await lastMember.readAny();
  if (!isStillHere()) return;
  const isBack = isOwn(last?.owner);
  if (!isBack) {
    void endSessionsElsewhere();
    forgetOwnCookies();
  }
  const visitor = readCookieNow(VISITOR);
  const { personGuid } = identifyVisitor(visitor);
  const isStrangers = !isBack && !givenId && personGuid !== undefined && personGuid === last?.id;
  if (isStrangers) await createCookie(VISITOR, visitor?.split('&')[0], VISITOR_DAYS);
  const owner = { ...(isBack && last?.owner), ...presentOwner() };
  await lastMember.save({ id: isStrangers ? undefined : personGuid }, owner);
}
