import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { ignoreWhileRunning } from '../../../common/async/ignoreWhileRunning';
import { ReactNativeRecaptchaV3 } from '../../../common/signIn/ReactNativeRecaptchaV3';
import { ButtonSpinner } from '../../../common/ui/ButtonSpinner';
import { useLiveRegion } from '../../../common/ui/LiveRegion';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { getDomain } from '../../../kit/addresses/siteAddresses';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { dispatchTrips } from '../../domain/state/tripsState';
import { StateMap } from '../../shell/app/stateMap';
import { getUser } from '../../shell/user/userActions';
import { loginFormStyles as styles } from './loginFormStyles';
import { cancelSignIn, type LoginFailure, signInToTrips } from './signInToTrips';

const EMPTY = { UserName: '', Password: '', RecaptResponse: '' };

function useLoginForm() {
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const [typed, setTyped] = useState(EMPTY);
  const [disabled, setDisabled] = useState(false);
  const [failure, setFailure] = useState<LoginFailure>();
  // A token is valid for one attempt, so the next one needs a new check.
  const [check, setCheck] = useState(0);
  const latest = useRef(typed);
  latest.current = typed;
  const leave = () => navigate(StateMap.AUTH);
  // Also runs after "Skip", so that a late response does not sign in a traveller who continued without an account.
  useEffect(() => cancelSignIn, []);
  const [signIn] = useState(() =>
    ignoreWhileRunning(async () => {
      setDisabled(true);
      setFailure(undefined);
      const sent = latest.current;
      const outcome = await signInToTrips(sent);
      if (outcome === 'givenUp') return;
      const failed = outcome === 'signedIn' ? undefined : outcome;
      setDisabled(false);
      setFailure(failed);
      // The button was pressed before the CAPTCHA had finished. The CAPTCHA's token and the password are kept for the
      // next press.
      if (failed && !sent.RecaptResponse) return;
      setCheck((count) => count + 1);
      setTyped(({ UserName }) => ({ ...EMPTY, UserName: failed ? UserName : '' }));
      if (failed) return;
      dispatchTrips(getUser({}));
      leave();
    }),
  );
  const take = (field: keyof typeof EMPTY) => (text: string) =>
    setTyped((now) => ({ ...now, [field]: text }));
  return { typed, take, disabled, failure, check, signIn: () => void signIn(), leave };
}

const Field = (props: TextInputProps) => (
  <TextInput
    {...props}
    accessibilityLabel={props.placeholder}
    placeholderTextColor="#999"
    autoCorrect={false}
    autoCapitalize="none"
    style={styles.field}
  />
);

const Failure = ({ text }: { text: string }) => (
  <ResponsiveText role="alert" {...useLiveRegion('alert', text)} style={styles.failure}>
    {text}
  </ResponsiveText>
);

export function LoginForm() {
  useRefresh();
  const { typed, take, disabled, failure, check, signIn, leave } = useLoginForm();
  const { SelfServeResources: texts, ShellResources } = globalThis.iLn;
  const { LoginTitle, LoginEmail, LoginPassword, LoginSkip, SignIn } = texts;
  return (
    <View style={styles.form} testID="login-form-root">
      <ResponsiveText style={styles.title} accessibilityRole="header">
        {LoginTitle}
      </ResponsiveText>
      {failure && <Failure key={check} text={{ ...texts, ...ShellResources }[failure]} />}
      <Field
        placeholder={LoginEmail}
        value={typed.UserName}
        onChangeText={take('UserName')}
        textContentType="emailAddress"
        keyboardType="email-address"
        autoComplete="username"
        testID="login-form-email"
      />
      <Field
        placeholder={LoginPassword}
        value={typed.Password}
        onChangeText={take('Password')}
        onSubmitEditing={signIn}
        secureTextEntry
        textContentType="password"
        autoComplete="current-password"
        returnKeyType="go"
        testID="login-form-password"
      />
      <Touchable
        disabled={disabled}
        onPress={signIn}
        accessibilityLabel={SignIn}
        style={styles.button}
        testID="login-form-button"
      >
        {disabled ? (
          <ButtonSpinner size={20} color="white" />
        ) : (
          <ResponsiveText style={styles.label}>{SignIn}</ResponsiveText>
        )}
      </Touchable>
      <Touchable onPress={leave} style={styles.skip} testID="login-form-skip">
        <ResponsiveText style={styles.link}>{LoginSkip}</ResponsiveText>
      </Touchable>
      <View style={styles.check}>
        <ReactNativeRecaptchaV3
          key={check}
          onCheck={take('RecaptResponse')}
          url={getDomain()}
          siteKey={globalThis.torvikSetting?.ProfileSettings?.RecaptchaSiteKey ?? ''}
        />
      </View>
    </View>
  );
}
