import { StyleSheet, View } from 'react-native';
import { logFailure } from '../../../common/safeLog';
import { endSession } from '../../../common/signIn/endSession';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { dispatchTrips } from '../../domain/state/tripsState';
import { clearCookie } from '../../services/frame/siteCookies';
import { useTripsSelector } from '../store/hooks';
import { updateUser } from '../user/userActions';
import { getUserSelector } from '../user/userSelectors';
import { openSignIn } from './openSignIn';

async function signOut(): Promise<void> {
  await endSession(clearCookie);
  dispatchTrips(updateUser());
}

type AppDrawerProps = { navigation: { closeDrawer(): void } };

export function AppDrawer({ navigation }: AppDrawerProps) {
  const colors = useKitColors();
  const isSignedIn = Object.keys(useTripsSelector(getUserSelector) ?? {}).length > 0;
  const { SignIn, SignOut } = globalThis.iLn.SelfServeResources;

  const press = async () => {
    navigation.closeDrawer();
    try {
      if (isSignedIn) return await signOut();
      openSignIn();
    } catch (error) {
      logFailure('Drawer Error', error);
    }
  };
  return (
    <View testID="drawer-root" style={styles.items}>
      <Touchable onPress={() => void press()} style={styles.item} testID="drawer-item">
        <ResponsiveText style={[styles.label, { color: colors.Text.Content }]}>
          {isSignedIn ? SignOut : SignIn}
        </ResponsiveText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  items: { paddingVertical: normalizeHeight(16) },
  item: { minHeight: 52, justifyContent: 'center', paddingHorizontal: normalizeWidth(20) },
  label: { fontSize: 16, lineHeight: 22, fontWeight: '600' },
});
