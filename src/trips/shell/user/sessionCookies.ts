import { CookieName, readCookie } from '../../services/frame/siteCookies';

export const getSessionToken = () => readCookie(CookieName.X_SESSION_TOKEN);
export const getDomainId = () => readCookie(CookieName.X_DOMAIN_ID);
export const getAuthType = () => readCookie(CookieName.X_AUTH_TYPE);
export const getCulture = () => readCookie(CookieName.CULTURE);
export const getVqTraveler = () => readCookie(CookieName.VQ_TRAVELLER);
export const getUid = () => readCookie(CookieName.UID);

/** Parses the values of the traveller cookie, such as `VQUserId` and `ProfileUserId`. */
export function getVqTravelerObj(text?: string | null): Record<string, string> {
  if (!text?.trim()) return {};
  return Object.fromEntries(
    text.split('&').map((pair) => {
      const [name = '', value = ''] = pair.split('=');
      return [name, decodeURIComponent(value)];
    }),
  );
}
