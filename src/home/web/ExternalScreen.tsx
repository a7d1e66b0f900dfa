import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { wholeAddress } from '../../common/links/outsideAddress';
import { getParsedData } from '../../common/storage/parsedData';
import { useTrustedAddress } from '../../kit/redirection/useTrustedAddress';
import { getHistory, pushHistory } from '../../search/client/history';
import { pageScript } from './pageScript';
import { isSiteHome, stepsBackInPage, webViewLogger } from './pageSteps';
import { WebViewCommon } from './WebViewCommon';

type PageMessage = { msg?: string; url?: unknown; title?: string } | null;

/** The hotel pages use their phone layout for this device only. */
const HOTEL_AGENT =
  'Mozilla/5.0 (Linux; Android 7.1.2; Kindle Fire HDX Build/NJH47D) AppleWebKit/537.36 (KHTML, like Gecko) ' +
  'Version/4.0 Chrome/59.0.3071.92 Safari/537.36';

/**
 * Logs the booking step of the page that has opened, and updates the host's navigation bar and back button. If the page
 * is the site's home page, returns to the home screen instead.
 */
function handlePageChange(path: string, url: string | undefined, canGoBack: boolean): void {
  const address = (url ?? '').toLowerCase();
  webViewLogger(path, address);
  if (isSiteHome(address)) {
    pushHistory({ pathname: '/' });
    return;
  }
  const isPaying = path === '/webview/vacation' && address.includes('/midscreen');
  globalThis.nativeUtilityAction?.('UpdateNavigationBar', { isBack: !isPaying, isChatnMenu: false });
  globalThis.webViewBackFlag = isPaying ? null : stepsBackInPage(path, address, canGoBack);
}

/** Shows the web site's pages for hotels, cars and packages after a search on the home screen. */
export default function ExternalScreen({ deeplinkURI }: { deeplinkURI: string }) {
  const dispatch = useDispatch();
  const [reload, setReload] = useState(false);
  const path = getHistory().location.pathname;
  const isHotel = path === '/webview/hotel';
  const uri = useTrustedAddress(deeplinkURI, () => pushHistory({ pathname: '/' }));

  const receive = (text: string) => {
    const message = getParsedData<PageMessage>(text, null);
    if (message?.msg === 'open_signin' && globalThis.pushSideMenuHistory) {
      globalThis.pushSideMenuHistory('signin');
      setReload(true);
    } else if (message?.msg === 'open' && !isHotel) {
      const address = wholeAddress(message.url);
      if (address) globalThis.openLink?.(address);
    } else if (message?.msg === 'title') {
      dispatch({ type: 'UPDATE_WEB_TITLE', payload: message.title });
    }
  };

  if (uri === undefined) return null;
  const agent = globalThis.navigator?.userAgent;
  return (
    <WebViewCommon
      uri={uri}
      historyPath={path}
      reload={reload}
      userAgent={isHotel ? HOTEL_AGENT + agent : agent}
      injectedJavaScript={pageScript()}
      onNavigationStateChange={({ url, canGoBack }) => handlePageChange(path, url, canGoBack)}
      onMessage={({ nativeEvent }) => receive(nativeEvent.data)}
    />
  );
}
