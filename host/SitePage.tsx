import { Pressable, StyleSheet, Text, View } from 'react-native';
import { hostTheme } from './hostTheme';
import { MountedRoot } from './MountedRoot';
import { Icon } from './parts';

/**
 * `webViewBackFlag` says what "back" does: true goes back inside the page, false leaves it, and null ignores the press
 * while the page is busy.
 */
function goBack(): void {
  if (globalThis.webViewBackFlag) globalThis.webViewBack?.();
  else if (globalThis.webViewBackFlag !== null) globalThis.appHistory.widget.push('/');
}

/** Shows the site's page for hotels, cars or packages that a search on the home screen opens. */
export function SitePage({ address }: { address: string }) {
  const colors = hostTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.page }]} testID="site-page">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Back from the page"
        onPress={goBack}
        style={[styles.bar, { backgroundColor: colors.card }]}
      >
        <Icon name="back" size={18} color={colors.accent} />
        <Text numberOfLines={1} style={[styles.address, { color: colors.soft }]} testID="site-address">
          {address}
        </Text>
      </Pressable>
      <MountedRoot key={address} name="ExternalScreen" props={{ deeplinkURI: address }} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  address: { flex: 1, fontSize: 13 },
});
