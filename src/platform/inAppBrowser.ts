import { openBrowserAsync } from 'expo-web-browser';

/** Shows a page over the app; resolves when it is open (Android, browser) or closed (iOS). */
export async function openInAppBrowser(url: string): Promise<void> {
  await openBrowserAsync(url);
}
