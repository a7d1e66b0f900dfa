import { useRef, useState } from 'react';
import { ScrollView, Text, type TextInput } from 'react-native';
import { useSelector } from 'react-redux';
import { singleFlight } from '../../../common/singleFlight';
import type { FlightState } from '../../store';
import { CtaButton, TextField } from '../../ui/formParts';
import type { PresentedScreenProps } from '../../ui/PresentScreen';
import { skinStyles } from '../../ui/skins/airSkin';
import { commonStyles } from '../../ui/styles/commonStyles';
import { recaptchaSiteKey } from '../../webcommon/login/requests';
import { ReactNativeRecaptchaV3 } from './ReactNativeRecaptchaV3';
import { requestSession, type SignInFailure } from './session';

export type LoginOperations = {
  getUserDetails(
    sessionToken: string,
    personGuid?: string,
    email?: string,
  ): Promise<SignInFailure | undefined>;
  logout(): Promise<void>;
  /** Why the traveller has to sign in again. */
  failure?: SignInFailure;
};

type LoginFormProps = Pick<PresentedScreenProps<LoginOperations>, 'refViewModel'>;

function useSignIn({ getUserDetails }: LoginOperations) {
  const [token, setToken] = useState('');
  // A token serves one attempt, so each one that fails calls for a new check.
  const [check, setCheck] = useState(0);
  const [failure, setFailure] = useState<SignInFailure>();
  const [isBusy, setBusy] = useState(false);

  const [send] = useState(() =>
    singleFlight(async (email: string, password: string, recaptcha: string) => {
      setBusy(true);
      const answer = await requestSession(email, password, recaptcha);
      const failed =
        typeof answer === 'string'
          ? answer
          : await getUserDetails(answer.SessionToken, answer.PersonGuid, email);
      setBusy(false);
      setFailure(failed);
      if (!failed) return;
      setToken('');
      setCheck((count) => count + 1);
    }),
  );
  const signIn = (email: string, password: string) => void send(email, password, token);
  return { check, setToken, failure, isBusy, signIn };
}

export function LoginForm({ refViewModel }: LoginFormProps) {
  const isSignedIn = useSelector((state: FlightState) => Boolean(state.userDetails));
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const { check, setToken, failure = refViewModel.failure, isBusy, signIn } = useSignIn(refViewModel);
  const passwordField = useRef<TextInput>(null);
  const submit = () => signIn(email.trim(), password);

  if (isSignedIn) return <CtaButton label="Log Out" onPress={() => void refViewModel.logout()} />;
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      {failure && (
        // Keeps its place during the next attempt, so that the button stays under the finger.
        <Text
          key={`failure ${check}`}
          style={[commonStyles.textBase, skinStyles.errorText, isBusy && { opacity: 0.4 }]}
          role="alert"
        >
          {globalThis.iLn.ShellResources[failure]}
        </Text>
      )}
      <TextField
        placeholder="Email"
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <TextField
        ref={passwordField}
        placeholder="Password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        returnKeyType="go"
        secureTextEntry
        autoComplete="current-password"
      />
      <CtaButton label="Sign In" onPress={submit} isBusy={isBusy} testID="signInClick" />
      <ReactNativeRecaptchaV3
        key={check}
        onCheck={setToken}
        url={globalThis.DOMAIN}
        siteKey={recaptchaSiteKey()}
      />
    </ScrollView>
  );
}
