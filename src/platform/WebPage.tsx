import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { mayLoadAfter } from './pageRequests';
import { useIsFresh } from './useIsFresh';

export type WebPageHandle = {
  injectJavaScript(script: string): void;
  goBack(): void;
  reload(): void;
  stopLoading(): void;
};
export type WebPageProps = WebViewProps & { ref?: Ref<WebPageHandle> };

const ANY_ORIGIN = ['*'];

/** A page of the web inside the app, with scripts injected into it and messages out of it. */
export function WebPage({ ref, containerStyle, ...props }: WebPageProps) {
  const isFresh = useIsFresh();
  return (
    <WebView
      ref={ref as Ref<WebView>}
      {...props}
      // Of origins that are not listed the kit would start the apps by itself.
      originWhitelist={ANY_ORIGIN}
      onShouldStartLoadWithRequest={mayLoadAfter(props.onShouldStartLoadWithRequest)}
      containerStyle={[containerStyle, isFresh && styles.untouchable]}
    />
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
