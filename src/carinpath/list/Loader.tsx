import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useKitColors } from '../../kit/theme/look';

type LoaderProps = { size?: 'large' | 'small'; backgroundColor?: string; testID?: string };

/** Loading indicator that fills the available space. */
export function Loader({ size = 'large', backgroundColor, testID = 'loader' }: LoaderProps) {
  return (
    <View style={styles.ground} testID={testID}>
      <View style={[styles.layer, { backgroundColor }]}>
        <ActivityIndicator
          size={size}
          color={useKitColors().Primary}
          accessibilityLabel={globalThis.iLn.CarResources.LoadingCars}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignSelf: 'stretch', backgroundColor: '#EAEEF9' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
