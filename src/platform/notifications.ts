import { NativeModules, type Rationale } from 'react-native';

/** As the kit offers it to the script on iOS. */
type PushModule = { checkPermissions(answer: (granted: { alert?: boolean }) => void): void };

/** Whether the phone is one that asks its owner before an app may notify him. */
export const asksForNotifications = (): boolean => true;

/** What its owner has refused, only the settings of the phone can change. */
export const asksInSettings = (): boolean => true;

export async function mayNotify(): Promise<boolean> {
  const push: PushModule | undefined = NativeModules.PushNotificationManager;
  // Of an app that cannot tell, nobody is asked.
  if (!push) return true;
  return new Promise((resolve) => push.checkPermissions(({ alert }) => resolve(Boolean(alert))));
}

export const askToNotify = (_texts: Rationale): Promise<boolean> => mayNotify();
