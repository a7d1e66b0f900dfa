import { SESSION_COOKIES } from '../../../common/signIn/endSession';
import { type AuthType, identifyVisitor, sessionCookies } from '../../../common/signIn/signInClient';
import { cookieManager } from '../cookieManager';
import type { ProfileClientSettings } from './profileSettings';

export function createProfileCookieOperations(settings: ProfileClientSettings, defaultSessionDays: number) {
  const { createCookie, readCookie, deleteCookie } = cookieManager;

  function createProfileCookies(
    userName: string | undefined,
    sessionToken: string,
    authType: AuthType,
    personGuid: string,
    sessionDays = defaultSessionDays,
  ): void {
    const session = { userName, sessionToken, authType, domainId: settings.domainId };
    const { visitorCookie } = identifyVisitor(readCookie('ZUVedoravad'), personGuid);
    for (const cookie of sessionCookies(session, visitorCookie, sessionDays)) createCookie(...cookie);
  }

  function deleteProfileCookies(): void {
    for (const name of SESSION_COOKIES) deleteCookie(name);
  }

  const getProfileCookiesData = () => ({
    traveller: readCookie('ZUVedoravad'),
    authType: readCookie('X-AuthType'),
    domainId: readCookie('X-DomainId'),
    sessionToken: readCookie('X-SessionToken'),
    user: readCookie('X-User'),
  });

  return { createProfileCookies, deleteProfileCookies, getProfileCookiesData };
}
