import { Keyboard, KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';
import { normalize } from '../../../common/normalize';
import { LoginForm } from './LoginForm';

/** For an app without a host that signs travellers in. */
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
