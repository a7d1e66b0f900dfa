/*
 * Covers the phone with a web page under a bar that holds a close button and the address. `Phone`
 * draws it while `page` in the host state is defined, so closing means setting that field to
 * undefined. The component keeps no state of its own.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { WebPage } from '../src/platform/WebPage';
import { changeHost } from './hostState';
import { hostTheme } from './hostTheme';
import { Icon } from './parts';

/** Shows a URL that the app asked the host to open, in place of the phone's browser. */
export function OutsidePage({ address }: { address: string }) {
  const colors = hostTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.page }]} testID="outside-page">
      <View style={[styles.bar, { backgroundColor: colors.card }]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close the page"
          onPress={() => changeHost({ page: undefined })}
          style={styles.close}
        >
          <Icon name="close" color={colors.text} />
        </Pressable>
        <Text numberOfLines={1} style={[styles.address, { color: colors.soft }]}>
          {address}
        </Text>
      </View>
      <WebPage source={{ uri: address }} style={styles.page} />
    </View>
  );
}

/**
 * The bar has padding on the right only, because the 48-wide button already sets the icon off from
 * the left edge. The address takes the remaining width and is cut to one line.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  address: { flex: 1, fontSize: 13 },
  page: { flex: 1 },
});
