/*
 * Wraps the library's web view for the app's pages. The caller's props are spread first, so that
 * the origin list, the request filter and the container style set here take precedence. The filter
 * receives the caller's own rule for load requests.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { createRequestFilter } from './pageRequests';
import { useHasJustAppeared } from './useHasJustAppeared';

export type WebPageHandle = {
  injectJavaScript(script: string): void;
  goBack(): void;
  reload(): void;
  stopLoading(): void;
};
export type WebPageProps = WebViewProps & { ref?: Ref<WebPageHandle> };

const ANY_ORIGIN = ['*'];

export function WebPage({ ref, containerStyle, ...props }: WebPageProps) {
  const hasJustAppeared = useHasJustAppeared();
  return (
    <WebView
      ref={ref as Ref<WebView>}
      {...props}
      // For origins that are not listed, the library would open other apps by itself.
      originWhitelist={ANY_ORIGIN}
      onShouldStartLoadWithRequest={createRequestFilter(props.onShouldStartLoadWithRequest)}
      containerStyle={[containerStyle, hasJustAppeared && styles.untouchable]}
    />
  );
}

/**
 * Applied to the container after the caller's style, so it wins while the page has just appeared.
 */
const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
