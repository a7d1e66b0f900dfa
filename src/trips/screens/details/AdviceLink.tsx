import { StyleSheet, View } from 'react-native';
import { normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';

export const AdviceLink = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.block}>
    <ResponsiveText link style={styles.text} onPress={onPress} testID="advice-to-traveler-text">
      {globalThis.iLn.SelfServeResources.AdviceToTravelers}
    </ResponsiveText>
  </View>
);

const styles = StyleSheet.create({
  block: {
    alignItems: 'flex-start',
    paddingHorizontal: normalizeWidth(12),
  },
  text: { fontSize: 10, fontWeight: '400', paddingVertical: 15 },
});
