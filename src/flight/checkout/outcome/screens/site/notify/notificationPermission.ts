import { logFailure } from '../../../../../../common/safeLog';
import { askToNotify, mayNotify } from '../../../../../../platform/notifications';

export async function checkNotificationPermission(callback: (isGranted: boolean) => void): Promise<void> {
  let isGranted = false;
  try {
    isGranted = await mayNotify();
  } catch (error) {
    logFailure('The phone did not tell whether the app may notify', error);
  }
  callback(isGranted);
}

export async function requestNotificationPermissionAndroid(
  callback: (isGranted: boolean) => void,
): Promise<void> {
  const title = '“#AppName#” Would Like to Send You Notifications';
  let isGranted = false;
  try {
    isGranted = await askToNotify({
      title: title.replace('#AppName#', () => globalThis.torvikSetting.ApplicationSettings.AppName ?? ''),
      message:
        'Notification may include alerts, sounds, and icon badges. These can be configured in settings.',
      buttonNegative: "Don't Allow",
      buttonPositive: 'Allow',
    });
  } catch (error) {
    logFailure('The phone did not ask for notifications', error);
  }
  callback(isGranted);
}
