import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReactNativeRecaptchaV3 } from '../../../../../common/signIn/ReactNativeRecaptchaV3';
import { recaptchaSiteKey } from '../../../../webcommon/login/requests';

/** One for the question whether there is an account, one for signing in. */
const NEEDED = 2;
/** The service takes a token for two minutes. */
const FRESH_MS = 100_000;

let tokens: string[] = [];
/** Stands in for the service's client, which only a web page has. */
const client = { execute: async () => tokens.shift() ?? '' };

/**
 * Checks that a person is paying, while the form is still being filled: the account is made beside the booking, when
 * this page has gone.
 */
export function PersonCheck() {
  const [count, setCount] = useState(0);
  const isDone = count > 0 && count % NEEDED === 0;
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => {
      tokens = [];
      setCount(0);
    }, FRESH_MS);
    return () => clearTimeout(timer);
  }, [isDone]);
  if (isDone || (globalThis.grecaptcha && globalThis.grecaptcha !== client)) return null;
  const take = (token: string) => {
    tokens = [...tokens, token].slice(-NEEDED);
    globalThis.grecaptcha = client;
    setCount(count + 1);
  };
  return (
    <View style={styles.hidden} aria-hidden pointerEvents="none">
      <ReactNativeRecaptchaV3
        key={count}
        onCheck={take}
        url={globalThis.DOMAIN}
        siteKey={recaptchaSiteKey()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { height: 0, overflow: 'hidden' } });
