import { useEffect } from 'react';
import { getParsedData } from '../../common/parsedData';
import { getUrls } from '../addresses/siteAddresses';
import { logEvent } from '../analytics/logMiniAppEvent';
import type { PageRequest } from '../redirection/requestFilters';
import { WebViewScreen } from './WebViewScreen';

/** The page brings the site's own header along; the app has one already. */
const HIDE_SITE_HEADER = `(function () {
  var style = document.createElement('style');
  style.textContent = 'header, .headNavSpace { display: none !important; }';
  document.head.appendChild(style);
})();`;

type TripAttachWebViewProps = {
  /** What is sought and for which booking, as the site's address tells it. */
  query: string;
  /** Tells the address to the events. */
  event: string;
  mayLoad: (request: PageRequest) => boolean;
  testID: string;
};

/** The site's pages for a car or a hotel that is added to a booking. */
export function TripAttachWebView({ query, event, mayLoad, testID }: TripAttachWebViewProps) {
  const uri = `${getUrls().REMOTE_SEARCH}?t=tripattach&${query}`;
  useEffect(() => logEvent(event, { uri }, { uri }), [event, uri]);
  return (
    <WebViewScreen
      source={{ uri }}
      enableKeyboardHeightAdjust
      testID={testID}
      injectedJavaScript={HIDE_SITE_HEADER}
      onShouldStartLoadWithRequest={mayLoad}
      onMessage={({ nativeEvent }) => {
        const message = getParsedData<{ msg?: string } | null>(nativeEvent.data, null);
        if (message?.msg === 'open') globalThis.openLink?.(uri);
      }}
    />
  );
}
