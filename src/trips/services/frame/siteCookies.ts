import { Platform } from 'react-native';
import * as deviceCookies from '../../../common/deviceCookies';
import { cookieStore } from '../../../platform/cookieStore';

/** The cookies of the site that the Trips app reads and writes. */
export const CookieName = {
  X_SESSION_TOKEN: 'X-SessionToken',
  X_DOMAIN_ID: 'X-DomainId',
  X_AUTH_TYPE: 'X-AuthType',
  CULTURE: 'culture',
  VQ_TRAVELLER: 'ZUVedoravad',
  X_USER: 'X-User',
  V_NAME: '__vName',
  NICE_CONTACT_ID: '__nice_contact_id',
  NICE_SESSION_ID: '__nice_session_id',
  NICE_DYNAMIC_SESSION: '__niceDynamicSession',
  LAST_TID: '__lastTid',
  LAST_INTENT: '__lastIntent',
  LAST_PHRASE: '__lastPhrase',
  PERSON_GUID: '',
  UID: 'uid',
  NEED_HELP_TOKEN: 'nht',
} as const;

export { createCookie } from '../../../common/deviceCookies';

/** An empty text for a cookie that the site does not have. */
export const readCookie = async (name: string): Promise<string> =>
  (await deviceCookies.readCookie(name)) ?? '';

/** Android's cookie store cannot take out a single cookie, so there all of them go. */
export async function clearCookie(name: string): Promise<Record<string, never>> {
  if (Platform.OS === 'android') await cookieStore.clear();
  await deviceCookies.deleteCookie(name);
  return {};
}
