import { readCookie } from '../deviceCookies';
import { countDepartures, isOwn, noteSession, type Owner } from '../person';

/** Asks the device for the present session: it tells one member from another before any service has named them. */
export async function readPresentSession(): Promise<string | null> {
  const departures = countDepartures();
  const token = await readCookie('X-SessionToken');
  if (departures === countDepartures()) noteSession(token);
  return token;
}

/** `isOwn` for what the device keeps: right after a start, or a sign-in, the session is still to be asked for. */
export async function isOwnHere(owner: Owner | null | undefined): Promise<boolean> {
  if (isOwn(owner)) return true;
  await readPresentSession().catch(() => null);
  return isOwn(owner);
}
