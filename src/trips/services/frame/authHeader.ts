import { readCookieNow, refreshCookies } from '../../../common/storage/deviceCookies';
import { CookieName } from './siteCookies';

export type Headers = Record<string, string | undefined>;

/** Returns the headers that identify the sender of a request. Unknown values are undefined and are not sent. */
export async function authHeader(extraHeaders: Headers = {}): Promise<Headers> {
  await refreshCookies();
  const host = globalThis.selfServeParentReducers?.globalSettingsReducer;
  const domainId =
    readCookieNow(CookieName.X_DOMAIN_ID) || globalThis.torvikSetting?.ProfileSettings?.DomainId || undefined;
  const [, profileUserId] = (readCookieNow(CookieName.VQ_TRAVELLER) ?? '').split('ProfileUserId=');
  return {
    'Content-Type': 'application/json;charset=UTF-8',
    'Access-Control-Allow-Origin': domainId,
    'X-DomainId': domainId,
    'X-SessionToken': readCookieNow(CookieName.X_SESSION_TOKEN) || host?.sessionToken || undefined,
    'X-AuthType': readCookieNow(CookieName.X_AUTH_TYPE) || undefined,
    'X-Personguid': profileUserId || host?.personGuid || undefined,
    ...extraHeaders,
  };
}
