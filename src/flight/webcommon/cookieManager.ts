import { logFailure } from '../../common/safeLog';
import * as deviceCookies from '../../common/storage/deviceCookies';

export const readCookie = (name: string): string | null => deviceCookies.readCookieNow(name);

/** Sets a cookie. Its value can be read immediately, while the device is still storing it. */
export function createCookie(
  name: string,
  value: string | number | boolean,
  days?: number,
  hostOnly?: boolean,
): void {
  deviceCookies
    .createCookie(name, String(value), days, hostOnly)
    .catch((error) => logFailure('A cookie was not stored', error));
}

export function deleteCookie(name: string): void {
  deviceCookies.deleteCookie(name).catch((error) => logFailure('A cookie was not removed', error));
}

export const cookieManager = { readCookie, createCookie, deleteCookie };
