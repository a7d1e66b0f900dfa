import { useRef } from 'react';
import { Platform } from 'react-native';
import type { WebViewMessageEvent } from 'react-native-webview';
import { wholeAddress } from '../../../../common/links/outsideAddress';
import { getKeyValQueryString } from '../../../../common/links/queryString';

/** Script that makes `window.open` send the URL to the app instead of opening a window. */
const OPEN_SHIM = `(function(){window.open=function(url,title){window.ReactNativeWebView.postMessage(JSON.stringify({msg:'open',url:String(url),title:title}))}})();true;`;

/** Web view props for pages that open windows. The app receives the URLs and opens them itself. */
export const withOpenShim = { injectedJavaScript: OPEN_SHIM } as const;

export const languageAndTheme = (): string =>
  `&lang=${globalThis.culture}&theme=${globalThis.theme || 'light'}`;
export const guidOf = (search: string): string => getKeyValQueryString(search).guid ?? '';

export const openInBrowser = (address: string): void => globalThis.openLink?.(address);

/** Returns the URL that a page asks the app to open, or undefined for any other message. */
export function readOpenMessage({ nativeEvent }: WebViewMessageEvent): string | undefined {
  try {
    const message = JSON.parse(nativeEvent.data) as { msg?: string; url?: unknown } | null;
    return message?.msg === 'open' ? wholeAddress(message.url) || undefined : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Returns a navigation handler that calls `onNewAddress` when the URL has changed. The web view reports each load twice, at
 * its start and its end.
 */
export function useNavigationHandler(onNewAddress: (address: string) => void) {
  const last = useRef('');
  return ({ url = '' }: { url?: string }): void => {
    if (url === last.current) return;
    last.current = url;
    onNewAddress(url);
  };
}

/** Returns the site's code for the type of device. */
export function getAppClient(): number {
  if (Platform.OS === 'android') return 4;
  if (Platform.OS !== 'ios') return 1;
  return globalThis.isIPAD ? 3 : 2;
}
