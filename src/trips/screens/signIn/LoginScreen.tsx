import { Keyboard, KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';
import { normalize } from '../../../common/ui/normalize';
import { LoginForm } from './LoginForm';

/** Sign-in screen for an app whose host does not sign travellers in. */
export const LoginScreen = () => (
  <Pressable accessible={false} focusable={false} onPress={Keyboard.dismiss} style={styles.page}>
    <KeyboardAvoidingView behavior="padding" style={styles.form}>
      <LoginForm />
    </KeyboardAvoidingView>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: normalize(20),
    backgroundColor: 'white',
  },
});
