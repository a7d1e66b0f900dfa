import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { WebViewMessageEvent, WebViewNavigation, WebViewProps } from 'react-native-webview';
import { asUri } from '../../common/links/outsideAddress';
import { getParsedData } from '../../common/storage/parsedData';
import { useKeyboardSpacer } from '../../common/ui/useKeyboardSpacer';
import { WebPage, type WebPageHandle } from '../../platform/WebPage';
import { FallbackCard } from '../pictures/FallbackCard';
import { type SkeletonType, WebViewSkeleton } from '../pictures/WebViewSkeleton';
import { tripsApp, type WebViewTab } from '../tripsApp';

/**
 * Ends every injected script, as the phone expects a plain value from it. On a new line, in case the script ends with a
 * comment.
 */
export const INJECTED_PAGE_SCRIPT = '\n;true;';

export type WebViewScreenProps = Omit<WebViewProps, 'onNavigationStateChange'> & {
  /** Hides the page while the caller is still loading something. The page itself loads in the meantime. */
  loading?: boolean;
  skeletonType?: SkeletonType;
  /** The header's back button does not go back within the page. */
  navigationDisabled?: boolean;
  enableKeyboardHeightAdjust?: boolean;
  onNavigationStateChange?: (state: WebViewNavigation) => boolean | undefined;
  /** Called by the button of the card that replaces a failed page. Without `onReload`, the button reloads the page. */
  onReload?: () => void;
  webViewRef?: RefObject<WebPageHandle | null>;
};

type PageMessage = { type?: string; data?: string } | null;
const NOT_JSON: PageMessage = {};

/**
 * Shows a web page in the Trips screens. The flight screens have their own component of this name. The caller decides
 * which addresses may load.
 */
export function WebViewScreen({
  loading = false,
  skeletonType,
  navigationDisabled,
  enableKeyboardHeightAdjust = false,
  onNavigationStateChange,
  onReload,
  webViewRef,
  onMessage,
  onError,
  injectedJavaScript = '',
  source,
  ...pageProps
}: WebViewScreenProps) {
  const [failed, setFailed] = useState(false);
  const ownRef = useRef<WebPageHandle>(null);
  const page = webViewRef ?? ownRef;
  const spacer = useKeyboardSpacer(enableKeyboardHeightAdjust);
  const lastTab = useRef<WebViewTab>(undefined);
  useEffect(() => {
    const close = tripsApp().openWebView();
    return () => close(lastTab.current);
  }, []);

  const changeState = (state: WebViewNavigation) => {
    if (!navigationDisabled && state.url && !state.loading) {
      lastTab.current = { goBack: () => page.current?.goBack(), canGoBack: state.canGoBack };
      tripsApp().setWebViewActiveTab(lastTab.current);
    }
    return onNavigationStateChange ? onNavigationStateChange(state) : true;
  };
  const receive = (event: WebViewMessageEvent) => {
    const message = getParsedData<PageMessage>(event.nativeEvent.data, NOT_JSON);
    if (message === NOT_JSON) return;
    if (message?.type === 'OPEN_LINK' && message.data) globalThis.openLink?.(message.data);
    onMessage?.(event);
  };

  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.fill} onLayout={spacer.measure}>
        {failed ? (
          <FallbackCard
            description={globalThis.iLn.SelfServeResources.FallbackForWebviews}
            loader={loading}
            onPress={onReload ?? (() => setFailed(false))}
          />
        ) : (
          <>
            {loading && <WebViewSkeleton skeletonType={skeletonType} />}
            <View style={loading ? styles.hidden : styles.fill}>
              <WebPage
                testID="webview"
                originWhitelist={['*']}
                userAgent={globalThis.navigator?.userAgent}
                startInLoadingState
                renderLoading={() => <WebViewSkeleton skeletonType={skeletonType} visible={!loading} />}
                javaScriptEnabled
                thirdPartyCookiesEnabled
                sharedCookiesEnabled
                domStorageEnabled
                setSupportMultipleWindows={false}
                {...pageProps}
                source={source && 'uri' in source ? { ...source, uri: asUri(source.uri) } : source}
                ref={page}
                injectedJavaScript={injectedJavaScript + INJECTED_PAGE_SCRIPT}
                onNavigationStateChange={changeState}
                onMessage={receive}
                onError={(error) => {
                  setFailed(true);
                  onError?.(error);
                }}
              />
            </View>
          </>
        )}
      </View>
      {enableKeyboardHeightAdjust && <View style={{ height: spacer.height }} testID="keyboard-room" />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  hidden: { display: 'none', opacity: 0 },
});
