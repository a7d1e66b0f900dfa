import { useEffect, useRef, useState } from 'react';
import { isIOS } from '../../../common/platformValues';
import { type PresentedScreenProps, PresentScreen } from '../PresentScreen';
import { WebViewScreen } from './WebViewScreen';

type Page = { url: string; title: string };

// Twitter rejects the user agent of an embedded web view.
const IPHONE_BROWSER =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_1_2 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.1.2 Mobile/15E148 Safari/604.1';

export function PopupWebView({ refViewModel: { url, title } }: PresentedScreenProps<Page>) {
  const userAgent = isIOS && title === 'Twitter' ? IPHONE_BROWSER : undefined;
  return <WebViewScreen originWhitelist={['*']} source={{ uri: url }} userAgent={userAgent} />;
}

/**
 * Mounted `PopUp` components, the newest last. The newest one shows the pages. When it unmounts, the previous one takes
 * over.
 */
const hosts: ((page: Page) => void)[] = [];

function openURL(url?: string, title = ''): void {
  const address = url?.startsWith('//') ? `https:${url}` : (url ?? '');
  hosts.at(-1)?.({ url: address, title });
}

/** Shows web pages over the app when the global `openURL` is called. */
export function PopUp() {
  const [page, setPage] = useState<Page>();
  const show = useRef(setPage).current;
  useEffect(() => {
    hosts.push(show);
    globalThis.openURL = openURL;
    return () => void hosts.splice(hosts.indexOf(show), 1);
  }, [show]);

  if (!page) return null;
  return (
    <PresentScreen
      ScreenName={PopupWebView}
      title={page.title}
      refViewModel={page}
      onClosePressed={() => setPage(undefined)}
    />
  );
}
