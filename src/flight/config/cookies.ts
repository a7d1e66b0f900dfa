import { readCookieNow } from '../../common/deviceCookies';

/** The cookies of the site, shared with the web views. The flight app's root publishes both for the whole app. */
export { createCookie, readCookie } from '../../common/deviceCookies';

/** Who the visitor is, signed in now or earlier, for callers that cannot wait. */
export const readVisitorGuid = (): string | undefined =>
  readCookieNow('ZUVedoravad')?.split('&')[1]?.split('=')[1];
