/*
 * Asks for an e-mail and a password and passes them to `signIn`. The button and the Enter key in
 * the password field share one `send` function. A failure is shown as an alert and leaves the form
 * open, while success closes it through the host state. `Phone` mounts the form only while
 * `isSignInOpen` is set, so what was typed is gone at the next opening.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { ignoreWhileRunning } from '../src/common/async/ignoreWhileRunning';
import { changeHost } from './hostState';
import { hostTheme } from './hostTheme';
import { Button, Icon } from './parts';
import { signIn } from './session';

/** The host's own sign-in form. The app opens it through `openLoginScreen`. */
export function SignIn() {
  const [email, setEmail] = useState('sam.rivera@mail.example');
  const [password, setPassword] = useState('');
  const [error, setError] = useState<string>();
  const colors = hostTheme();
  const close = () => changeHost({ isSignInOpen: false });
  // The state initialiser runs once, so all renders share one wrapper and what it remembers about
  // a running call is not lost. The function therefore belongs to the first render, which is why
  // the e-mail and password come as arguments: read from the state here, they would stay at their
  // initial values.
  const [send] = useState(() =>
    ignoreWhileRunning(async (name: string, secret: string) => {
      const failure = await signIn(name, secret);
      // Set on success as well, where `failure` is empty, so that the message of an earlier
      // attempt disappears.
      setError(failure);
      if (!failure) close();
    }),
  );
  const field = [
    styles.field,
    { color: colors.text, borderColor: colors.line, backgroundColor: colors.card },
  ];

  return (
    <View style={[StyleSheet.absoluteFill, styles.page, { backgroundColor: colors.page }]}>
      <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={close} style={styles.close}>
        <Icon name="close" color={colors.text} />
      </Pressable>
      <Text style={[styles.title, { color: colors.text }]}>Sign in to {colors.name}</Text>
      <TextInput
        accessibilityLabel="E-mail"
        autoCapitalize="none"
        inputMode="email"
        value={email}
        onChangeText={setEmail}
        style={field}
      />
      <TextInput
        accessibilityLabel="Password"
        placeholder="Password"
        placeholderTextColor={colors.soft}
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={() => void send(email, password)}
        style={field}
      />
      {error && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
      <Button label="Sign in" onPress={() => void send(email, password)} isPrimary />
    </View>
  );
}

/**
 * The negative margin moves the 44-wide touch area left, which brings the icon in it closer to the
 * edge of the text below.
 */
const styles = StyleSheet.create({
  page: { padding: 24, gap: 14 },
  close: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 26, fontWeight: '700', marginBottom: 8 },
  field: { minHeight: 50, borderWidth: 1, borderRadius: 12, paddingHorizontal: 14, fontSize: 16 },
  error: { color: '#d13438', fontSize: 14 },
});
