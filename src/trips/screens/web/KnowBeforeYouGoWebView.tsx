import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { isAndroid, isIOS } from '../../../common/platformValues';
import { getParsedData } from '../../../common/storage/parsedData';
import { parameterizedString } from '../../../common/text/placeholders';
import { getUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { webviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { inPath } from '../../services/frame/addressValues';
import { SHOW_ARTICLE_ONLY } from './pageScripts';
import type { WebScreenProps } from './webScreen';

type Delays = Partial<Record<string, { delayTimeInMs?: number }>>;

/**
 * Returns how long the page stays hidden while everything but the article is removed, in ms. Undefined if the delay is
 * switched off.
 */
function delay(): number | undefined {
  const settings = globalThis.torvikSetting?.ServiceModeConfigurationSettings;
  if (!settings?.EnableKnowBeforeYouGoWebViewDelay) return undefined;
  const delays = getParsedData<Delays | null>(settings.KnowBeforeYouGoWebViewDelayConfig, null) ?? {};
  const platform = isAndroid || isIOS ? Platform.OS : 'default';
  return delays[platform]?.delayTimeInMs ?? 0;
}

type Params = { websiteUrlKeyword?: string; cityName?: string };

export function KnowBeforeYouGoWebView({ route, navigation }: WebScreenProps<Params>) {
  const { websiteUrlKeyword, cityName = '' } = route.params ?? {};
  const [hiddenFor] = useState(delay);
  const [isHidden, setHidden] = useState(hiddenFor !== undefined);
  const uri = getUrls().KNOW_BEFORE_YOU_GO.replace('{{websiteUrlKeyword}}', () => inPath(websiteUrlKeyword));
  useEffect(() => logEvent(EventNames.KNOW_BEFORE_YOU_GO_WEBVIEW_URL, { uri }, { uri }), [uri]);
  useEffect(() => {
    const { KnowBeforeYouGo, KnowBeforeYouGoTo } = globalThis.iLn.SelfServeResources;
    const title = cityName ? parameterizedString(KnowBeforeYouGoTo, cityName) : KnowBeforeYouGo;
    navigation.setOptions({ title });
  }, [navigation, cityName]);
  useEffect(() => {
    if (hiddenFor === undefined) return;
    const timer = setTimeout(() => setHidden(false), hiddenFor);
    return () => clearTimeout(timer);
  }, [hiddenFor]);

  return (
    <WebViewScreen
      source={{ uri }}
      injectedJavaScript={SHOW_ARTICLE_ONLY}
      loading={isHidden}
      startInLoadingState={false}
      navigationDisabled
      enableKeyboardHeightAdjust
      onShouldStartLoadWithRequest={(request) => webviewRequestChangeHandler(request)}
      testID="know-before-you-go-webview"
    />
  );
}
