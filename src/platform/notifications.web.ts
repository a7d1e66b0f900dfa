/** In a browser, the page itself asks for permission. */
export const needsNotificationPermission = (): boolean => 'Notification' in window;
export const hasNotificationPermission = async (): Promise<boolean> => Notification.permission === 'granted';
export const mustGrantInSettings = (): boolean => false;
export const requestNotificationPermission = async (): Promise<boolean> =>
  (await Notification.requestPermission()) === 'granted';
