import { useEffect } from 'react';
import { getParsedData } from '../../common/parsedData';
import { getUrls } from '../addresses/siteAddresses';
import { logEvent } from '../analytics/logMiniAppEvent';
import { EventNames } from '../analytics/tripsEventNames';
import { carWebviewRequestChangeHandler } from '../redirection/requestFilters';
import { WebViewScreen } from './WebViewScreen';

type CarCheckoutParams = { selectedCar?: string; guid?: string; uid?: string; flowType?: unknown };

/** The page brings the site's own header along; the app has one already. */
const HIDE_SITE_HEADER = `(function () {
  var style = document.createElement('style');
  style.textContent = 'header, .headNavSpace { display: none !important; }';
  document.head.appendChild(style);
})();`;

/** Where a car that is added to a booking is paid for. */
export function CarCheckoutWebView({ route }: { route: { params?: CarCheckoutParams } }) {
  const { selectedCar, guid, uid = '', flowType } = route.params ?? {};
  // The guid may come from a link, whose other values are still encoded.
  const car = `&guid=${encodeURIComponent(guid ?? '')}&SelectedCar=${selectedCar}&uid=${encodeURIComponent(uid)}`;
  const uri = `${getUrls().REMOTE_SEARCH}?t=tripattach&flow=car&page=payment${car}&source=self_serve`;
  useEffect(() => logEvent(EventNames.CAR_CHECKOUT_WEBVIEW_URL, { uri }, { uri }));
  return (
    <WebViewScreen
      source={{ uri }}
      enableKeyboardHeightAdjust
      testID="car-checkout-webview"
      injectedJavaScript={HIDE_SITE_HEADER}
      onShouldStartLoadWithRequest={(request) =>
        carWebviewRequestChangeHandler(request, guid, 'CAR_ITEM', flowType)
      }
      onMessage={({ nativeEvent }) => {
        const message = getParsedData<{ msg?: string } | null>(nativeEvent.data, null);
        if (message?.msg === 'open') globalThis.openLink?.(uri);
      }}
    />
  );
}
