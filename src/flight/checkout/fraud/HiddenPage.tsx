import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage } from '../../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../../ui/uiUtils';

type HiddenPageProps = {
  /** Creates the page's HTML on the first render. The page is never reloaded. */
  makePage: () => string;
  /** Handlers of the page's messages, by message type. */
  reports: Partial<Record<string, (message: string) => void>>;
};

/** Invisible web page for the fraud check scripts, which only run in a browser. */
export function HiddenPage({ makePage, reports }: HiddenPageProps) {
  const [source] = useState(() => ({ html: makePage(), baseUrl: globalThis.DOMAIN }));
  const handleMessage = (data: string) => {
    try {
      const { type, msg } = JSON.parse(data) as { type?: string; msg?: string };
      if (type && msg) reports[type]?.(msg);
    } catch {
      // Not a message for the app.
    }
  };
  return (
    <View style={styles.hidden} aria-hidden pointerEvents="none">
      <WebPage
        focusable={false}
        source={source}
        originWhitelist={['*']}
        javaScriptEnabled
        startInLoadingState
        automaticallyAdjustContentInsets={false}
        injectedJavaScript={INJECTED_JAVASCRIPT}
        onMessage={({ nativeEvent }) => handleMessage(nativeEvent.data)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { height: 0, overflow: 'hidden' } });
