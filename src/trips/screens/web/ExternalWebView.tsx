import { webviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { styleFareRules } from './pageScripts';
import { useCloseButton, type WebScreenProps } from './webScreen';

/** Fare rules sent by the self-service tool. */
export function ExternalWebView({ route, navigation }: WebScreenProps<{ html?: string }>) {
  useCloseButton(navigation, () => navigation.goBack());
  return (
    <WebViewScreen
      source={{ html: route.params?.html ?? '' }}
      injectedJavaScript={styleFareRules()}
      cacheMode="LOAD_NO_CACHE"
      navigationDisabled
      onShouldStartLoadWithRequest={(request) => webviewRequestChangeHandler(request)}
      testID="external-webview"
    />
  );
}
