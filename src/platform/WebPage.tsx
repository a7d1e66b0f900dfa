import type { Ref } from 'react';
import WebView, { type WebViewProps } from 'react-native-webview';

export type WebPageHandle = {
  injectJavaScript(script: string): void;
  goBack(): void;
  reload(): void;
  stopLoading(): void;
};
export type WebPageProps = WebViewProps & { ref?: Ref<WebPageHandle> };

/** A page of the web inside the app, with scripts injected into it and messages out of it. */
export function WebPage({ ref, ...props }: WebPageProps) {
  return <WebView ref={ref as Ref<WebView>} {...props} />;
}
