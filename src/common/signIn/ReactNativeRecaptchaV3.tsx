import { useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WebPage } from '../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../scriptPage';
import { useColors } from '../ui/colors';
import { recaptchaPage, recaptchaScript } from './recaptchaPage';

type RecaptchaProps = {
  onCheck: (token: string) => void;
  /** The site that the check page belongs to. */
  url: string;
  siteKey: string;
};

const anyPage = { originWhitelist: ['*'], javaScriptEnabled: true, injectedJavaScript: INJECTED_JAVASCRIPT };

/** Checks invisibly that a person signs in, and tells the token that the service gives for it. */
export function ReactNativeRecaptchaV3({ onCheck, url, siteKey }: RecaptchaProps) {
  const [isChecked, setChecked] = useState(false);
  const { link } = useColors();
  // A source that is made anew would load the page again.
  const source = useMemo(() => ({ html: recaptchaPage(siteKey), baseUrl: url }), [siteKey, url]);
  const script = useMemo(() => ({ uri: recaptchaScript() }), []);

  return (
    <View style={styles.check}>
      {/* Warms the cache with the service's script. */}
      {!isChecked && (
        <View style={styles.preload}>
          <WebPage {...anyPage} focusable={false} source={script} onMessage={() => {}} />
        </View>
      )}
      <WebPage
        {...anyPage}
        style={styles.page}
        source={source}
        startInLoadingState
        renderLoading={() => <ActivityIndicator color={link} />}
        onMessage={({ nativeEvent }) => {
          setChecked(true);
          onCheck(nativeEvent.data);
        }}
        testID="recaptcha"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  check: { height: 80, marginTop: 16 },
  page: { flex: 1, backgroundColor: 'transparent' },
  preload: { height: 0, overflow: 'hidden' },
});
