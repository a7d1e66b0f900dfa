import { readCookieNow } from './storage/deviceCookies';

/** Returns the visitor's id, whether signed in or not. */
export const visitorId = (): string | undefined => globalThis.uid || readCookieNow('uid') || undefined;
