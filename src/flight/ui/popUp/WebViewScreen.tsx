import { type ReactNode, type Ref, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useColors } from '../../../common/ui/colors';
import { ScreenReaderOnly } from '../../../common/ui/LiveRegion';
import { useKeyboardSpacer } from '../../../common/ui/useKeyboardSpacer';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { WebPage, type WebPageHandle, type WebPageProps } from '../../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../uiUtils';

export type WebViewScreenProps = Omit<WebPageProps, 'ref'> & {
  children?: ReactNode;
  enableKeyboardHeightAdjust?: boolean;
  webViewRef?: Ref<WebPageHandle>;
  disableInjectedJavascript?: boolean;
};

/**
 * Full-screen web page in the flight app. The Trips app has its own component. The caller decides what to do with
 * messages from the page and where the page may navigate.
 */
export function WebViewScreen({ children, ...props }: WebViewScreenProps) {
  const { enableKeyboardHeightAdjust = false, webViewRef, source, disableInjectedJavascript } = props;
  const { link, card } = useColors();
  const ownRef = useRef<WebPageHandle>(null);
  const [hasFailed, setFailed] = useState(false);
  const [title, setTitle] = useState<string>();
  const spacer = useKeyboardSpacer(enableKeyboardHeightAdjust);
  const isDark = Boolean(source && 'uri' in source && source.uri?.includes('theme=dark'));
  const dark = isDark && { backgroundColor: card };
  const script = disableInjectedJavascript ? undefined : INJECTED_JAVASCRIPT;

  const page = hasFailed ? (
    <FallbackCard
      description={globalThis.iLn.SelfServeResources.FallbackForWebviews}
      onPress={() => setFailed(false)}
    />
  ) : (
    <WebPage
      style={[styles.page, dark]}
      testID="webviewscreen"
      startInLoadingState
      renderLoading={() => (
        <View style={[styles.loading, dark]}>
          <ActivityIndicator size="large" color={link} />
        </View>
      )}
      javaScriptEnabled
      thirdPartyCookiesEnabled
      sharedCookiesEnabled
      onMessage={() => {}}
      {...props}
      ref={webViewRef ?? ownRef}
      onLoad={(event) => {
        setTitle(event.nativeEvent.title);
        props.onLoad?.(event);
      }}
      onError={(error) => {
        setFailed(true);
        props.onError?.(error);
      }}
      injectedJavaScript={props.injectedJavaScript ?? script}
    />
  );
  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: card }]}>
      <View style={[styles.screen, { backgroundColor: card }]}>
        <View style={styles.screen} onLayout={spacer.measure}>
          {page}
          {/* Announces the title, because screen readers do not notice that a page has loaded. */}
          {title && <ScreenReaderOnly key={title} text={title} />}
          {children}
        </View>
        {enableKeyboardHeightAdjust && <View style={{ height: spacer.height }} testID="keyboardView" />}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { marginTop: 0 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
