import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { logFailure } from '../../common/safeLog';
import { readCookie } from '../../common/storage/deviceCookies';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { selectUser } from '../store/session';
import { PresentScreen } from '../ui/PresentScreen';
import { isDarkSkin } from '../ui/skins/airSkin';
import { LoginForm, type LoginOperations } from './LoginForm';
import { ProfileIcon } from './ProfileIcon';
import { type SignInFailure, signInBySession, signOut } from './signInActions';
import { setSignInPurpose } from './signInPurpose';

type LoginProps = {
  /** With "Listing", a link opens the pop-up. With the other values the pop-up opens with the component. */
  currPage: 'Listing' | 'ListingIR' | 'Review' | 'Payment';
  /** Called when the pop-up closes, except with "Listing". */
  onClose?: () => void;
};

/** Signs the traveller in or out. If the device still has a session, the sign-in is silent. */
export function Login({ currPage, onClose }: LoginProps) {
  const hasLink = currPage === 'Listing';
  const [isOpen, setOpen] = useState(!hasLink);
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUser);
  const [failure, setFailure] = useState<SignInFailure>();
  const close = () => {
    setFailure(undefined);
    if (hasLink) setOpen(false);
    else onClose?.();
  };

  const dismiss = () => {
    setSignInPurpose();
    close();
  };

  const operations: LoginOperations = {
    async getUserDetails(sessionToken, personGuid, email) {
      try {
        // "IRPopup" spends the traveller's points right after the sign-in. Points exclude a promo code, so this is not
        // done for travellers who sign in to use one.
        const isForCode = Boolean(globalThis.applyPromoAfterLogin);
        const source = currPage === 'Review' && !isForCode ? 'IRPopup' : '';
        const failed = await dispatch(signInBySession(sessionToken, personGuid, email, source));
        if (!failed) {
          if (isForCode) globalThis.autoFillApp10OrLoyal10 = true;
          close();
        }
        return failed;
      } catch (error) {
        logFailure('ee', error);
        return 'SignInUnavailable';
      }
    },
    async logout() {
      await dispatch(signOut());
      close();
    },
    failure,
  };

  const firstOperations = useRef(operations).current;
  useEffect(() => {
    readCookie('X-SessionToken')
      .then((token) => (token ? firstOperations.getUserDetails(token) : undefined))
      // The traveller has not tried to sign in yet, so other failures are not shown.
      .then((failed) => setFailure(failed === 'SessionEnded' ? failed : undefined))
      .catch((error) => logFailure('The session was not read', error));
  }, [firstOperations]);

  const { link: color } = useColors();
  const texts = globalThis.iLn.ShellResources;
  return (
    <>
      {hasLink && (
        <PressArea style={styles.link} onPress={() => setOpen(true)}>
          <Text style={[styles.linkText, { color }]} numberOfLines={2}>
            {user
              ? [user.FirstName, user.LastName].filter(Boolean).join(' ') || texts.Member
              : texts.SignInLink}
          </Text>
          <ProfileIcon width={24} height={24} color={color} />
        </PressArea>
      )}
      {isOpen && (
        <PresentScreen
          ScreenName={LoginForm}
          title={user ? texts.LogOut : texts.LogIn}
          refViewModel={operations}
          onClosePressed={dismiss}
          isDark={isDarkSkin()}
        />
      )}
    </>
  );
}

export default Login;

const styles = StyleSheet.create({
  link: {
    flexShrink: 1,
    marginLeft: 'auto',
    minHeight: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  linkText: { flexShrink: 1, fontSize: 14, textAlign: 'right' },
});
