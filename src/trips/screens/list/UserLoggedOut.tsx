/*
 * Shows a sign-in page whose content depends on three values from the store. If it is unknown
 * whether someone is signed in, a card offers to run `getUser` again; otherwise a drawing appears
 * with either the session-ended message or an invitation to sign in. The sign-in button stays
 * below in every case. Both buttons act outside this component, and the page changes when the
 * store does.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Button } from '../../../kit/controls/Button';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { dispatchTrips } from '../../domain/state/tripsState';
import { openSignIn } from '../../shell/app/openSignIn';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUser } from '../../shell/user/userActions';
import { getHasSessionEndedSelector, getIsUserUnknownSelector } from '../../shell/user/userSelectors';

/** Drawing of a suitcase. */
const Illustration = () => (
  <Svg width={normalizeWidth(150)} height={normalizeHeight(89)} viewBox="0 0 150 89" fill="none" aria-hidden>
    <Path d="M8 80H142" stroke="#A6B2CC" strokeWidth={2} strokeLinecap="round" />
    <Circle cx={112} cy={24} r={13} fill="#FFDE80" />
    <Path
      d="M18 40c4-9 16-9 20 0c8-2 13 8 6 12H14c-7-4-2-13 4-12Z"
      fill="#E7EFFF"
      stroke="#A6B2CC"
      strokeWidth={1.5}
    />
    <Path d="M64 30V20H86V30" stroke="#006EE3" strokeWidth={3} strokeLinejoin="round" />
    <Path d="M52 30H98V76H52Z" fill="#CCE2F9" stroke="#006EE3" strokeWidth={3} strokeLinejoin="round" />
    <Path d="M64 32V74M86 32V74" stroke="#006EE3" strokeWidth={2} />
    <Path d="M58 77V80M92 77V80" stroke="#006EE3" strokeWidth={4} />
  </Svg>
);

/** Shown instead of the lists if no traveller is signed in, or if the app could not find out whether one is. */
export function UserLoggedOut() {
  const styles = sheet(useKitColors());
  // Read on each render rather than once at load time, so a change of language shows at the next
  // render.
  const { SignInCreateAccount, SignIn, UserNotFoundOut, LastChangeInDoubt } =
    globalThis.iLn.SelfServeResources;
  // Takes precedence over the two values below: while this is true, neither the session message
  // nor the note about the last change is shown. It also gives the sign-in button its outline,
  // since the card above already has an action of its own.
  const isUnknown = useTripsSelector(getIsUserUnknownSelector);
  const hasSessionEnded = useTripsSelector(getHasSessionEndedSelector);
  // Decides only about the extra line on the last change, while the headline follows the selector
  // above. A missing `UserReducer` gives `undefined`, and the line is left out.
  const endedWhileInUse = useTripsSelector((state) => state.UserReducer?.hasSessionEnded);
  return (
    <View style={styles.column}>
      {isUnknown ? (
        <FallbackCard description={UserNotFoundOut} onPress={() => void dispatchTrips(getUser())} />
      ) : (
        <>
          <Illustration />
          <ResponsiveText style={styles.text}>
            {hasSessionEnded ? globalThis.iLn.ShellResources.SessionEnded : SignInCreateAccount}
          </ResponsiveText>
          {endedWhileInUse && <ResponsiveText style={styles.text}>{LastChangeInDoubt}</ResponsiveText>}
        </>
      )}
      <Button
        haptics
        type={isUnknown ? 'OUTLINE' : undefined}
        onPress={openSignIn}
        containerStyle={styles.button}
        testID="sign-in-button"
      >
        {SignIn}
      </Button>
    </View>
  );
}

/**
 * Text and button share a width of 317, scaled to the screen and capped at the column's full width
 * so that they cannot stick out. The button has a minimum height, not a fixed one, so it can grow
 * with larger text.
 */
const sheet = kitThemed((colors) =>
  StyleSheet.create({
    column: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: normalizeHeight(29),
      paddingHorizontal: 16,
    },
    text: {
      width: normalizeWidth(317),
      maxWidth: '100%',
      fontSize: 18,
      lineHeight: 24,
      fontWeight: 'bold',
      textAlign: 'center',
      color: colors.Text.Unfocused,
    },
    button: { width: normalizeWidth(317), maxWidth: '100%', minHeight: 44 },
  }),
);
