import { useEffect, useState } from 'react';
import { getParsedData } from '../../../common/storage/parsedData';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { sstWebViewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { Source } from '../../services/frame/requestSources';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { setChatbotPending } from '../../shell/chatState/chatActions';
import { openChatbot } from '../../shell/chatState/openChat';
import { FARE_RULES_EVENT, FORWARD_FARE_RULES, HIDE_PAGE_CHROME } from './pageScripts';
import { useCloseButton, type WebScreenProps } from './webScreen';

type Params = { uri?: string; guid?: string; ccdFlowOpenedFrom?: string };
type FareRulesMessage = { type?: string; data?: { data?: { HTML?: string } } } | null;

/** The site's tool for changing or cancelling a booking, opened from the chat or from another screen. */
export function SSTWebView({ route, navigation }: WebScreenProps<Params>) {
  const { uri = '', guid, ccdFlowOpenedFrom } = route.params ?? {};
  const [fromChat] = useState(() => tripsState().ChatbotReducer?.chatbotPending);
  // Clears the flag however the traveller leaves, including the phone's back button. Otherwise the next page would seem
  // to be opened from the chat.
  useEffect(() => () => void dispatchTrips(setChatbotPending(false)), []);

  useCloseButton(navigation, () => {
    navigation.goBack();
    if (!fromChat) return;
    logEvent(EventNames.SST_WEBVIEW_CLOSED, { guid, uri }, { uri });
    openChatbot({ type: ChatbotFlowType.GENERAL });
    dispatchTrips(setChatbotPending(false));
    callBooking(guid);
    if (ccdFlowOpenedFrom) logEvent(EventNames.CCD_FLOW_CLOSED, { guid }, { guid, ccdFlowOpenedFrom });
  });

  return (
    <WebViewScreen
      source={{ uri: `${uri}&Source=${Source}` }}
      injectedJavaScript={`${HIDE_PAGE_CHROME}\n${FORWARD_FARE_RULES}`}
      cacheMode="LOAD_NO_CACHE"
      navigationDisabled
      onShouldStartLoadWithRequest={sstWebViewRequestChangeHandler}
      onMessage={({ nativeEvent }) => {
        const message = getParsedData<FareRulesMessage>(nativeEvent.data, null);
        const html = message?.type === FARE_RULES_EVENT && message.data?.data?.HTML;
        if (html) navigation.navigate(screenMap.EXTERNAL_WEBVIEW, { html });
      }}
      testID="sst-webview"
    />
  );
}
