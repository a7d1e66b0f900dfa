import { useEffect } from 'react';
import { getParsedData } from '../../common/storage/parsedData';
import { logEvent } from '../analytics/logMiniAppEvent';
import type { PageRequest } from '../redirection/requestFilters';
import { WebViewScreen } from './WebViewScreen';

/** Hides the site's own header, as the app already shows one. */
const HIDE_SITE_HEADER = `(function () {
  var style = document.createElement('style');
  style.textContent = 'header, .headNavSpace { display: none !important; }';
  document.head.appendChild(style);
})();`;

export type SitePageProps = {
  uri: string;
  /** Event that logs the address of the page. */
  event: string;
  mayLoad: (request: PageRequest) => boolean;
  testID: string;
};

/**
 * Page of the site that sells a car, a hotel or a ride for a booking. The page may request to be opened outside the
 * app.
 */
export function SitePage({ uri, event, mayLoad, testID }: SitePageProps) {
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
