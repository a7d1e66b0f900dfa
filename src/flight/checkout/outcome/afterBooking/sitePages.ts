import { useRef } from 'react';
import { Platform } from 'react-native';
import type { WebViewMessageEvent } from 'react-native-webview';
import { wholeAddress } from '../../../../common/outsideAddress';
import { getKeyValQueryString } from '../../../../common/queryString';

/** The pages of the site that follow a booking, and what they say to the app. */
const OPEN_SHIM = `(function(){window.open=function(url,title){window.ReactNativeWebView.postMessage(JSON.stringify({msg:'open',url:String(url),title:title}))}})();true;`;

/** Of pages that may open others: each of those is handed to the app instead. */
export const withOpenShim = { injectedJavaScript: OPEN_SHIM } as const;

export const look = (): string => `&lang=${globalThis.culture}&theme=${globalThis.theme || 'light'}`;
export const guidOf = (search: string): string => getKeyValQueryString(search).guid ?? '';

export const openOutside = (address: string): void => globalThis.openLink?.(address);

/** The address that a page asks the app to open; nothing for any other message. */
export function readOpenMessage({ nativeEvent }: WebViewMessageEvent): string | undefined {
  try {
    const message = JSON.parse(nativeEvent.data) as { msg?: string; url?: unknown } | null;
    return message?.msg === 'open' ? wholeAddress(message.url) || undefined : undefined;
  } catch {
    return undefined;
  }
}

/** The kit reports a load when it starts and when it ends; a link is followed once. */
export function useNewAddresses(follow: (address: string) => void) {
  const last = useRef('');
  return ({ url = '' }: { url?: string }): void => {
    if (url === last.current) return;
    last.current = url;
    follow(url);
  };
}

/** How the site counts visitors by their device. */
export function getAppClient(): number {
  if (Platform.OS === 'android') return 4;
  if (Platform.OS !== 'ios') return 1;
  return globalThis.isIPAD ? 3 : 2;
}
