/** In a browser the page asks. */
export const asksForNotifications = (): boolean => 'Notification' in window;
export const mayNotify = async (): Promise<boolean> => Notification.permission === 'granted';
export const asksInSettings = (): boolean => false;
export const askToNotify = async (): Promise<boolean> =>
  (await Notification.requestPermission()) === 'granted';
