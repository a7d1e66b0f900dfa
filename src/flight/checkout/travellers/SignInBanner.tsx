import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Icon } from '../../../common/ui/Icon';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { Login } from '../../signIn/Login';
import { setSignInPurpose } from '../../signIn/signInPurpose';
import { useAppSelector } from '../../store/hooks';
import { selectIsSignedIn } from '../../store/session';

/** Offers a sign-in, so that members need not type details that the agency already has. */
export function SignInBanner() {
  const colors = useColors();
  const styles = sheet(colors);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const [isOpen, setOpen] = useState(false);
  const signIn = () => {
    setSignInPurpose();
    logEvent({ ...analyticsEvents.PaxStepSignIn, Category: 'airPayment' });
    if (globalThis.isHomeReactNative) globalThis.openLoginScreen?.();
    else setOpen(true);
  };
  return (
    <>
      {isOpen && <Login currPage="Payment" onClose={() => setOpen(false)} />}
      {!isSignedIn && !globalThis.torvikSetting?.ApplicationSettings?.DisableSignIn && (
        <PressArea style={styles.banner} onPress={signIn} testID="pax-sign-in">
          <Icon iconName="user1" iconSize={18} iconColor={colors.info} />
          <Text style={styles.text}>{globalThis.iLn.TravelerResources.FasterCheckout}</Text>
        </PressArea>
      )}
    </>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 10,
      minHeight: 44,
      paddingHorizontal: 12,
      borderRadius: 6,
      backgroundColor: colors.infoGround,
    },
    text: { flexShrink: 1, fontSize: 14, fontWeight: 'bold', color: colors.info },
  }),
);
