import { getUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { ccdWeviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { guidInAddress } from '../../services/frame/addressValues';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { type CcdRouteFlags, getCCDFlowEntry } from '../../shell/chatState/ccdFlowEntry';
import { HIDE_PAGE_CHROME } from './pageScripts';
import { useCloseButton, type WebScreenProps } from './webScreen';

type Params = CcdRouteFlags & { guid?: string; ccdFlowId?: string | number };

/** Page on which the traveller replaces a declined card. */
export function CCDWebView({ route, navigation }: WebScreenProps<Params>) {
  const params = route.params ?? {};
  const { guid, ccdFlowId, fromDeeplink, ccdFromHomeScreenUpcomingBooking, fromCrossSellBookingNext } =
    params;
  const context = {
    guid,
    fromCCDWebView: true,
    fromDeeplink,
    ccdFlowOpenedFrom: getCCDFlowEntry(params),
    ccdFlowId,
    ccdFromHomeScreenUpcomingBooking,
    fromCrossSellBookingNext,
  };

  useCloseButton(navigation, () => {
    if (fromDeeplink) logEvent(EventNames.CCD_FLOW_CLOSED_FROM_DEEPLINK, context, context);
    logEvent(EventNames.CCD_FLOW_CLOSED, context, context);
    navigation.goBack();
    callBooking(guid);
  });

  const uri = getUrls().CCD_URL?.replace('{guid}', () => guidInAddress(guid));
  return (
    <WebViewScreen
      source={uri ? { uri } : undefined}
      injectedJavaScript={HIDE_PAGE_CHROME}
      cacheMode="LOAD_NO_CACHE"
      navigationDisabled
      onShouldStartLoadWithRequest={(request) => ccdWeviewRequestChangeHandler(request, context)}
      testID="ccd-webview"
    />
  );
}
