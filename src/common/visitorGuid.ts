import { readCookieNow } from './storage/deviceCookies';

/** Returns the id of the member who is signed in or was last signed in. Synchronous, for callers that cannot wait. */
export const readVisitorGuid = (): string | undefined =>
  readCookieNow('ZUVedoravad')?.split('&')[1]?.split('=')[1];
