import { logFailure } from '../../common/safeLog';
import { cookieManager } from './cookieManager';

const isPhone = () => globalThis.platform === 'native';

/** Sets a cookie without waiting until the device has stored it. */
export async function createCookie(
  name: string,
  value: string | boolean,
  days?: number,
  hostOnly?: boolean,
): Promise<void> {
  if (isPhone()) void globalThis.createCookie?.(name, value, days, hostOnly);
  else cookieManager.createCookie(name, value, days, hostOnly);
}

export const readCookie = async (name: string): Promise<string | null> =>
  isPhone() ? ((await globalThis.readCookie?.(name)) ?? null) : cookieManager.readCookie(name);

const ID_PART = 'ProfileUserId=';

/** Returns the traveller's id from the visitor cookie. If the cookie contains several ids, the last one counts. */
export function returnTraveller(cookie: string | null | undefined): string | null {
  const part = cookie?.split('&').findLast((each) => each.includes(ID_PART));
  return part ? part.replace(ID_PART, '').replace(/['"]/g, '') : null;
}

/** A host may have set a missing id as the text "undefined". */
const knownGuid = () => (globalThis.pguid === 'undefined' ? undefined : globalThis.pguid);

/**
 * Resolves to the id under which the profile service knows the traveller, from the current or an earlier sign-in. Never
 * rejects.
 */
export async function getPersonGuid(): Promise<string | null> {
  try {
    return (isPhone() && knownGuid()) || returnTraveller(await readCookie('ZUVedoravad'));
  } catch (error) {
    logFailure('error in getting pguid : ', error);
    return '';
  }
}

/**
 * Like `getPersonGuid`, for callers that cannot wait. On the phone, returns an id only while the traveller is signed
 * in.
 */
export function getPGuid(): string | null | undefined {
  try {
    return isPhone() ? knownGuid() : returnTraveller(cookieManager.readCookie('ZUVedoravad'));
  } catch {
    return null;
  }
}
