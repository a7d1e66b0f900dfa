import { countSignOuts, isOwn, type Owner, recordSession } from '../person';
import { readCookie } from '../storage/deviceCookies';

/**
 * Reads the session token from the device and records it, unless a member has left in the meantime. The token tells
 * members apart before any service has returned their name or id.
 */
export async function readPresentSession(): Promise<string | null> {
  const signOuts = countSignOuts();
  const token = await readCookie('X-SessionToken');
  if (signOuts === countSignOuts()) recordSession(token);
  return token;
}

/**
 * Like `isOwn`, for records stored on the device. Reads the session first if needed, since it is not known yet right
 * after an app start or a sign-in.
 */
export async function isOwnHere(owner: Owner | null | undefined): Promise<boolean> {
  if (isOwn(owner)) return true;
  await readPresentSession().catch(() => null);
  return isOwn(owner);
}
