import { NativeModules, type Rationale } from 'react-native';

type PushModule = { checkPermissions(answer: (granted: { alert?: boolean }) => void): void };

export const needsNotificationPermission = (): boolean => true;

/** Whether a refused permission can be changed only in the phone's settings. */
export const mustGrantInSettings = (): boolean => true;

export async function hasNotificationPermission(): Promise<boolean> {
  const push: PushModule | undefined = NativeModules.PushNotificationManager;
  // If the permission cannot be checked, it counts as granted, so that the traveller is never asked.
  if (!push) return true;
  return new Promise((resolve) => push.checkPermissions(({ alert }) => resolve(Boolean(alert))));
}

export const requestNotificationPermission = (_texts: Rationale): Promise<boolean> =>
  hasNotificationPermission();
