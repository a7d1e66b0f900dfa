import { webviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { useClosingSteps, type WebScreenProps } from './closingSteps';
import { styleFareRules } from './pageScripts';

/** The fare rules that the self-service tool offers. */
export function ExternalWebView({ route, navigation }: WebScreenProps<{ html?: string }>) {
  useClosingSteps(navigation, () => navigation.goBack());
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
