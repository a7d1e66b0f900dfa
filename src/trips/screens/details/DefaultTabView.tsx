import { StyleSheet, View } from 'react-native';
import { normalize, normalizeWidth } from '../../../common/ui/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';
import { getTheme } from '../../../kit/theme/theme';

/** Placeholder for a tab that has nothing to show. */
export const DefaultTabView = ({ text = globalThis.iLn.SelfServeResources.NoContent }: { text?: string }) => (
  <View style={styles.room}>
    <Fallback text={text} textStyle={{ textAlign: 'center', color: getTheme().Colors.Text.Secondary }} />
  </View>
);

const styles = StyleSheet.create({
  room: {
    flex: 1,
    minHeight: normalize(160),
    justifyContent: 'center',
    paddingHorizontal: normalizeWidth(20),
  },
});
