import { logFailure } from '../../common/safeLog';
import { showWebPage } from '../../platform/inAppBrowser';
import { getTheme } from '../theme/theme';

/** Adds the scheme to an address such as "www.site.com". */
const withScheme = (address: string) => (/^www\./i.test(address) ? `https://${address}` : address);

/**
 * Opens a web page over the app, or in the phone's own browser if that fails. Ignores addresses with other schemes than
 * HTTP(S), as they could start any app.
 */
export async function openInAppBrowser(address: string): Promise<void> {
  const url = withScheme(address.trim());
  if (!/^https?:\/\//i.test(url)) return;
  try {
    await showWebPage(url, getTheme().Colors.DarkBackground2);
  } catch (error) {
    logFailure('Failed to open a page in the app, using the default browser instead', error);
    globalThis.openLink?.(url);
  }
}
