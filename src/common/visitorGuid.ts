import { readCookieNow } from './deviceCookies';

/** Who the visitor is, signed in now or earlier, for callers that cannot wait. */
export const readVisitorGuid = (): string | undefined =>
  readCookieNow('ZUVedoravad')?.split('&')[1]?.split('=')[1];
