import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReactNativeRecaptchaV3 } from '../../../../../common/signIn/ReactNativeRecaptchaV3';
import { recaptchaSiteKey } from '../../../../webcommon/login/requests';

/** Tokens needed: one to ask whether an account exists, one to sign in. */
const TOKENS_NEEDED = 2;
/** Time after which new tokens are requested, in ms. The service accepts a token for two minutes. */
const RENEW_AFTER_MS = 100_000;

let tokens: string[] = [];
/** Replaces the service's client, which exists only on web pages. */
const captchaClient = { execute: async () => tokens.shift() ?? '' };

/**
 * Collects tokens that prove that the traveller is a person, while the form is being filled in. They are used during
 * the booking, when this page is gone.
 */
export function InvisibleCaptcha() {
  const [count, setCount] = useState(0);
  const isDone = count > 0 && count % TOKENS_NEEDED === 0;
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => {
      tokens = [];
      setCount(0);
    }, RENEW_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isDone]);
  if (isDone || (globalThis.grecaptcha && globalThis.grecaptcha !== captchaClient)) return null;
  const storeToken = (token: string) => {
    tokens = [...tokens, token].slice(-TOKENS_NEEDED);
    globalThis.grecaptcha = captchaClient;
    setCount(count + 1);
  };
  return (
    <View style={styles.hidden} aria-hidden pointerEvents="none">
      <ReactNativeRecaptchaV3
        key={count}
        onCheck={storeToken}
        url={globalThis.DOMAIN}
        siteKey={recaptchaSiteKey()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { height: 0, overflow: 'hidden' } });
