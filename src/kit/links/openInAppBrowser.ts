import { logFailure } from '../../common/safeLog';
import { showWebPage } from '../../platform/inAppBrowser';
import { getTheme } from '../theme/theme';

/** "www.site.com" as the phone's browsers take it. */
const withScheme = (address: string) => (/^www\./i.test(address) ? `https://${address}` : address);

/**
 * Shows a web page over the app, or in the phone's own browser where that fails. An address of another kind could
 * start any app: it opens nothing.
 */
export async function openInAppBrowser(address: string): Promise<void> {
  const url = withScheme(address.trim());
  if (!/^https?:\/\//i.test(url)) return;
  try {
    await showWebPage(url, getTheme().Colors.DarkBackground2);
  } catch (error) {
    logFailure('The page opens in the default browser', error);
    globalThis.openLink?.(url);
  }
}
