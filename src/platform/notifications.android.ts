import { type Permission, PermissionsAndroid, Platform, type Rationale } from 'react-native';

const POST_NOTIFICATIONS: Permission = 'android.permission.POST_NOTIFICATIONS';
/** Earlier releases let every app notify. */
const FIRST_ASKING_RELEASE = 13;

export const asksForNotifications = (): boolean =>
  Platform.OS === 'android' && Number.parseInt(Platform.constants.Release, 10) >= FIRST_ASKING_RELEASE;

export const asksInSettings = (): boolean => false;

export const mayNotify = (): Promise<boolean> => PermissionsAndroid.check(POST_NOTIFICATIONS);

export async function askToNotify(texts: Rationale): Promise<boolean> {
  const answer = await PermissionsAndroid.request(POST_NOTIFICATIONS, texts);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
