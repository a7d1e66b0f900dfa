import { Platform } from 'react-native';
import * as deviceCookies from '../../../common/storage/deviceCookies';
import { cookieStore } from '../../../platform/cookieStore';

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

export { createCookie } from '../../../common/storage/deviceCookies';

export const readCookie = async (name: string): Promise<string> =>
  (await deviceCookies.readCookie(name)) ?? '';

/** On Android all cookies are cleared, because old versions cannot delete a single one. */
export async function clearCookie(name: string): Promise<Record<string, never>> {
  if (Platform.OS === 'android') await cookieStore.clear();
  await deviceCookies.deleteCookie(name);
  return {};
}
