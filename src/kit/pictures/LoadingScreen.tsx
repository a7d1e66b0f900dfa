/*
 * Centres a spinner in the space its parent gives it. The screen variant puts the same spinner in
 * an absolutely positioned layer, so it covers its siblings without moving them.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useKitColors } from '../theme/look';

type LoaderProps = {
  size?: 'small' | 'large';
  /** Defaults to the brand's colour. */
  color?: string;
  backgroundColor?: string;
  testID?: string;
};

export const Loader = ({ size = 'large', color, backgroundColor, testID = 'loader' }: LoaderProps) => {
  // Read even when `color` is given, because a hook has to run on each render.
  const { Primary } = useKitColors();
  return (
    <View style={[styles.room, { backgroundColor }]} testID={testID}>
      <ActivityIndicator
        size={size}
        color={color ?? Primary}
        accessibilityLabel={globalThis.iLn.SelfServeResources.Loading}
      />
    </View>
  );
};

/** Covers its parent while there is nothing to show yet. */
export const LoadingScreen = () => (
  <View style={styles.layer} testID="loading-screen-root">
    <Loader />
  </View>
);

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
