import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useColors } from '../theme/look';

/** Covers its parent while there is nothing to show yet. */
export const LoadingScreen = () => (
  <View style={styles.layer} testID="loading-screen-root">
    <ActivityIndicator
      size="large"
      color={useColors().Primary}
      accessibilityLabel={globalThis.iLn.SelfServeResources.Loading}
    />
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
