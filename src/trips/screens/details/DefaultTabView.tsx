import { StyleSheet, View } from 'react-native';
import { normalize } from '../../../common/normalize';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';

/** For a tab that has nothing to show. */
export function DefaultTabView({ text = globalThis.iLn.SelfServeResources.NoContent }: { text?: string }) {
  const { Text } = useKitColors();
  return (
    <View style={styles.room}>
      <ResponsiveText style={[styles.text, { color: Text.Secondary }]}>{text}</ResponsiveText>
    </View>
  );
}

/** For a tab that is not to be had yet. It goes when the last of them is there. */
export function AwaitedTabView() {
  const { PageAwaitedTitle, PageAwaited } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.awaited}>
      <FallbackCard title={PageAwaitedTitle} description={PageAwaited} showButton={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, minHeight: normalize(160), alignItems: 'center', justifyContent: 'center' },
  awaited: { padding: normalize(16), paddingBottom: normalize(40) },
  text: { fontSize: 14, textAlign: 'center' },
});
