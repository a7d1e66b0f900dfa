import { cookieManager } from '../cookieManager';
import type { ProfileClientSettings } from './profileSettings';

/** How somebody signed in: 1 with an e-mail address, 2 with Facebook, 3 with Google. Cookies hold it as text. */
export type AuthType = number | string;

const NEW_VISITOR = 'VQUserId=-223021206';
const SESSION_COOKIES = ['X-User', 'X-SessionToken', 'X-AuthType', 'X-DomainId', 'OneTapSignInExpiry'];

export function createProfileCookieOperations(settings: ProfileClientSettings, defaultSessionDays: number) {
  const { createCookie, readCookie, deleteCookie } = cookieManager;

  function createProfileCookies(
    userName: string | undefined,
    sessionToken: string,
    authType: AuthType,
    personGuid: string,
    sessionDays = defaultSessionDays,
  ): void {
    createCookie('X-User', userName || 'Member', 365);
    createCookie('X-SessionToken', sessionToken, sessionDays);
    createCookie('X-AuthType', String(authType), 365);
    createCookie('X-DomainId', settings.domainId, 1);
    const visitor = readCookie('ZUVedoravad')?.split('&')[0] || NEW_VISITOR;
    createCookie('ZUVedoravad', `${visitor}&ProfileUserId=${personGuid}`, 3650, false);
  }

  /** Ends the session. The visitor's own cookie stays, and with it the id of the last traveller. */
  function deleteProfileCookies(): void {
    SESSION_COOKIES.forEach((name) => void deleteCookie(name));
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
