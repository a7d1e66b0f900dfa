import { createCookie, presentSite, readCookieNow } from '../deviceCookies';
import { isOwn, notePerson, presentOwner } from '../person';
import { endSessionsElsewhere, noteOwnCookies } from './endSession';
import { ownValue } from './ownValue';
import { readPresentSession } from './presentSession';
import { identifyVisitor } from './signInClient';

const VISITOR = 'ZUVedoravad';
const VISITOR_DAYS = 3650;

/** Who signed in last on this device, with the id that the services gave to that member. */
const lastMember = ownValue<{ id?: string }>('lastMember');

/**
 * Somebody has signed in, or the member's id is known by now: the visitor cookie bears it beside the visitor's own. A
 * former member may have left while the app was closed, so that nobody told of it. Then the sessions of that member on
 * other sites end now, and the old id goes, unless another has taken its place already.
 */
export async function followMember(givenId?: string): Promise<void> {
  const { url } = presentSite();
  const isStillHere = notePerson();
  const ownCookies = noteOwnCookies();
  await readPresentSession();
  if (!isStillHere()) return;
  // The host has led the app on to a site whose cookies are still to be read.
  if (url !== presentSite().url) return followMember(givenId);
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
