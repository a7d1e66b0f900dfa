import { useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WebPage } from '../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../links/scriptPage';
import { useColors } from '../ui/colors';
import { recaptchaPage, recaptchaScript } from './recaptchaPage';

type RecaptchaProps = {
  onCheck: (token: string) => void;
  /** Site under whose address the check runs. */
  url: string;
  siteKey: string;
};

const anyPage = { originWhitelist: ['*'], javaScriptEnabled: true, injectedJavaScript: INJECTED_JAVASCRIPT };

/** Runs the invisible reCAPTCHA check for a sign-in and passes the resulting token to `onCheck`. */
export function ReactNativeRecaptchaV3({ onCheck, url, siteKey }: RecaptchaProps) {
  const [isChecked, setChecked] = useState(false);
  const { link } = useColors();
  // Memoised, since a new source object would reload the page.
  const source = useMemo(() => ({ html: recaptchaPage(siteKey), baseUrl: url }), [siteKey, url]);
  const script = useMemo(() => ({ uri: recaptchaScript() }), []);

  return (
    <View style={styles.check}>
      {/* Loads the reCAPTCHA script into the cache. */}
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
