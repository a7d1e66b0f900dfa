import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, TextInput, type TextInputProps, View } from 'react-native';
import { ReactNativeRecaptchaV3 } from '../../../common/signIn/ReactNativeRecaptchaV3';
import { singleFlight } from '../../../common/singleFlight';
import { getDomain } from '../../../kit/addresses/siteAddresses';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { skinStyles } from '../../../kit/theme/kitSkins';
import { dispatchTrips } from '../../domain/state/tripsState';
import { StateMap } from '../../shell/app/stateMap';
import { getUser } from '../../shell/user/userActions';
import { loginFormStyles as styles } from './loginFormStyles';
import { signInToTrips } from './signInToTrips';

const EMPTY = { UserName: '', Password: '', RecaptResponse: '' };

/** Signs somebody in, and shows the Trips screens, whatever has come of it: they know who is there. */
function useLoginForm() {
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const [typed, setTyped] = useState(EMPTY);
  const [disabled, setDisabled] = useState(false);
  const latest = useRef(typed);
  latest.current = typed;
  const leave = () => navigate(StateMap.AUTH);
  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  const [signIn] = useState(() =>
    singleFlight(async () => {
      setDisabled(true);
      await signInToTrips(latest.current);
      dispatchTrips(getUser({}));
      setDisabled(false);
      setTyped(EMPTY);
      // Whoever did not wait may be filling in the form anew.
      if (isThere.current) leave();
    }),
  );
  const take = (field: keyof typeof EMPTY) => (text: string) =>
    setTyped((now) => ({ ...now, [field]: text }));
  return { typed, take, disabled, signIn: () => void signIn(), leave };
}

const Field = (props: TextInputProps) => (
  <TextInput
    {...props}
    accessibilityLabel={props.placeholder}
    placeholderTextColor="#999"
    autoCorrect={false}
    autoCapitalize="none"
    style={[styles.field, skinStyles.inputStyle]}
  />
);

export function LoginForm() {
  const { typed, take, disabled, signIn, leave } = useLoginForm();
  const { LoginTitle, LoginEmail, LoginPassword, LoginSkip, SignIn } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.form} testID="login-form-root">
      <ResponsiveText style={styles.title} accessibilityRole="header">
        {LoginTitle}
      </ResponsiveText>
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
          <ActivityIndicator size={20} color="white" />
        ) : (
          <ResponsiveText style={styles.label}>{SignIn}</ResponsiveText>
        )}
      </Touchable>
      <Touchable onPress={leave} style={styles.skip} testID="login-form-skip">
        <ResponsiveText style={styles.link}>{LoginSkip}</ResponsiveText>
      </Touchable>
      <View style={styles.check}>
        <ReactNativeRecaptchaV3
          onCheck={take('RecaptResponse')}
          url={getDomain()}
          siteKey={globalThis.torvikSetting?.ProfileSettings?.RecaptchaSiteKey ?? ''}
        />
      </View>
    </View>
  );
}
