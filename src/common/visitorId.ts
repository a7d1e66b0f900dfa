import { readCookieNow } from './deviceCookies';

/** Who visits, signed in or not. A host that doesn't tell it leaves it to the site, which keeps it in a cookie. */
export const visitorId = (): string | undefined => globalThis.uid || readCookieNow('uid') || undefined;
