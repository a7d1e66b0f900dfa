import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Platform } from 'react-native';

/** Shows a web page on top of the app. Resolves when the page is open (Android, browser) or closed (iOS). */
export async function showWebPage(url: string, toolbarColor?: string): Promise<void> {
  const isPad = Platform.OS === 'ios' && Platform.isPad;
  await openBrowserAsync(url, {
    toolbarColor,
    dismissButtonStyle: 'done',
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: true,
    showTitle: true,
    presentationStyle: WebBrowserPresentationStyle[isPad ? 'FULL_SCREEN' : 'POPOVER'],
  });
}
