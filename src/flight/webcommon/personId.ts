import { logFailure } from '../../common/safeLog';
import { cookieManager } from './cookieManager';

const isPhone = () => globalThis.platform === 'native';

/** Started here, not awaited: a read right after it may still give the old value. */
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

/** The traveller's id out of the visitor cookie; the last one written there counts. */
export function returnTraveller(cookie: string | null | undefined): string | null {
  const part = cookie?.split('&').findLast((each) => each.includes(ID_PART));
  return part ? part.replace(ID_PART, '').replace(/['"]/g, '') : null;
}

/** A host may have written a missing id as text. */
const knownGuid = () => (globalThis.pguid === 'undefined' ? undefined : globalThis.pguid);

/** The id under which the profile service knows the traveller, signed in now or earlier. Never rejects. */
export async function getPersonGuid(): Promise<string | null> {
  try {
    return (isPhone() && knownGuid()) || returnTraveller(await readCookie('ZUVedoravad'));
  } catch (error) {
    logFailure('error in getting pguid : ', error);
    return '';
  }
}

/** The same for callers that cannot wait; on the phone only while somebody is signed in. */
export function getPGuid(): string | null | undefined {
  try {
    return isPhone() ? knownGuid() : returnTraveller(cookieManager.readCookie('ZUVedoravad'));
  } catch {
    return null;
  }
}
