import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebPage } from '../../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../../ui/uiUtils';

type HiddenPageProps = {
  /** Makes the page when it is first drawn; it is never loaded again. */
  makePage: () => string;
  /** What the page may report, by type. */
  reports: Partial<Record<string, (message: string) => void>>;
};

/** A page that nobody sees: only there do the scripts of the fraud checks run. */
export function HiddenPage({ makePage, reports }: HiddenPageProps) {
  const [source] = useState(() => ({ html: makePage(), baseUrl: globalThis.DOMAIN }));
  const take = (data: string) => {
    try {
      const { type, msg } = JSON.parse(data) as { type?: string; msg?: string };
      if (type && msg) reports[type]?.(msg);
    } catch {
      // Not for the app.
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
        onMessage={({ nativeEvent }) => take(nativeEvent.data)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { height: 0, overflow: 'hidden' } });
