import { type Permission, PermissionsAndroid, Platform, type Rationale } from 'react-native';

const POST_NOTIFICATIONS: Permission = 'android.permission.POST_NOTIFICATIONS';
/** First Android release that asks for permission. On earlier ones, every app may send notifications. */
const FIRST_ASKING_RELEASE = 13;

export const needsNotificationPermission = (): boolean =>
  Platform.OS === 'android' && Number.parseInt(Platform.constants.Release, 10) >= FIRST_ASKING_RELEASE;

export const mustGrantInSettings = (): boolean => false;

export const hasNotificationPermission = (): Promise<boolean> => PermissionsAndroid.check(POST_NOTIFICATIONS);

export async function requestNotificationPermission(texts: Rationale): Promise<boolean> {
  const answer = await PermissionsAndroid.request(POST_NOTIFICATIONS, texts);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
