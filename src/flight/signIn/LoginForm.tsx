/*
 * Shows the sign-in form, or only a log-out button to a traveller who is signed in. An attempt
 * needs a token from the bot check: the check hands it to the token store, the attempt takes it
 * from there, startSession exchanges it for a session, and getUserDetails of the parent completes
 * the sign-in. A failure comes back as the name of a text, which the form shows while a new check
 * starts.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, type TextInput } from 'react-native';
import { ignoreWhileRunning } from '../../common/async/ignoreWhileRunning';
import { WAITING_TIMEOUT_MS } from '../../common/http/createHttpClient';
import { createCheckTokens } from '../../common/signIn/checkTokens';
import { ReactNativeRecaptchaV3 } from '../../common/signIn/ReactNativeRecaptchaV3';
import { useColors } from '../../common/ui/colors';
import { LiveText } from '../../common/ui/LiveRegion';
import { useAppSelector } from '../store/hooks';
import { selectIsSignedIn } from '../store/session';
import { CtaButton, TextField } from '../ui/formParts';
import type { PresentedScreenProps } from '../ui/PresentScreen';
import { commonStyles } from '../ui/styles/commonStyles';
import { recaptchaSiteKey } from '../webcommon/login/requests';
import { cancelSignIn, type SignInFailure, startSession } from './signInActions';

export type LoginOperations = {
  /**
   * Resolves to undefined on success. A failure is returned, not thrown, and is also the key of
   * its message in ShellResources.
   */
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
  const [tokens] = useState(createCheckTokens);
  // A token is valid for one attempt, so every failed attempt requires a new check.
  const [check, setCheck] = useState(0);
  const [failure, setFailure] = useState<SignInFailure>();
  const [isBusy, setBusy] = useState(false);
  // Closing the form cancels the sign-in, even if a response arrives later.
  const attempt = useRef({ isWanted: true, isRunning: false }).current;
  useEffect(() => {
    // Set again here because React can clean up an effect and run it again on the same component,
    // which would leave the attempt unwanted.
    attempt.isWanted = true;
    return () => {
      attempt.isWanted = false;
      // Closing a form that has no attempt running cancels nothing.
      if (attempt.isRunning) cancelSignIn();
    };
  }, [attempt]);

  // Created once, so that the guard against a second press lasts across renders. It therefore
  // keeps the getUserDetails of the first render.
  const [send] = useState(() =>
    ignoreWhileRunning(async (email: string, password: string) => {
      setBusy(true);
      attempt.isRunning = true;
      // Waits for a check that is still running. If no token comes in time, the service is not
      // called and the attempt counts as unavailable.
      const token = await tokens.take(WAITING_TIMEOUT_MS);
      const answer = token ? await startSession(email, password, token) : 'SignInUnavailable';
      // After the form has closed, the session is not passed on and no state is set.
      if (!attempt.isWanted) return;
      // A text is a failure, and an object is the new session.
      const failed =
        typeof answer === 'string'
          ? answer
          : await getUserDetails(answer.SessionToken, answer.PersonGuid, email);
      attempt.isRunning = false;
      setBusy(false);
      setFailure(failed);
      if (!failed) return;
      // The number is the key of the bot check, so raising it mounts a new check, which supplies
      // the next token. It is also part of the key of the message, which is therefore mounted
      // anew, even if its text is the same.
      setCheck((count) => count + 1);
    }),
  );
  const signIn = (email: string, password: string) => void send(email, password);
  return { check, onToken: tokens.put, failure, isBusy, signIn };
}

export function LoginForm({ refViewModel }: LoginFormProps) {
  const colors = useColors();
  const texts = globalThis.iLn.ShellResources;
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  // The reason given by the parent shows until an attempt in this form has failed with its own.
  const { check, onToken, failure = refViewModel.failure, isBusy, signIn } = useSignIn(refViewModel);
  const passwordField = useRef<TextInput>(null);
  // Only the email is trimmed, since spaces can be part of a password.
  const submit = () => signIn(email.trim(), password);

  // Has to stay below the hooks, because React needs the same hooks in every render, and this
  // condition changes at sign-in.
  if (isSignedIn) return <CtaButton label={texts.LogOut} onPress={() => void refViewModel.logout()} />;
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      {failure && (
        // Stays in place during the next attempt, so that the button does not move.
        <LiveText
          key={`failure ${check}`}
          style={[commonStyles.textBase, { color: colors.error }, isBusy && { opacity: 0.4 }]}
          role="alert"
        >
          {texts[failure]}
        </LiveText>
      )}
      <TextField
        placeholder={texts.Email}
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
        placeholder={texts.Password}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        returnKeyType="go"
        secureTextEntry
        autoComplete="current-password"
      />
      <CtaButton label={texts.SignIn} onPress={submit} isBusy={isBusy} testID="signInClick" />
      <ReactNativeRecaptchaV3
        key={check}
        onCheck={onToken}
        url={globalThis.DOMAIN}
        siteKey={recaptchaSiteKey()}
      />
    </ScrollView>
  );
}
