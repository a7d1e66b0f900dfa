import { memo, useEffect, useState } from 'react';
import {
  Animated,
  type DimensionValue,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

type SkeletonProps = {
  width?: DimensionValue;
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
  /** Style of the band that moves across the shape. */
  skeletonStyle?: StyleProp<ViewStyle>;
  animation?: 'wave' | 'none';
  testID?: string;
};

const PERIOD_MS = 1500;

function createWave() {
  const progress = new Animated.Value(0);
  const useNativeDriver = Platform.OS !== 'web';
  let bands = 0;
  let run: Animated.CompositeAnimation | undefined;
  const thisWave = {
    /** Position of a band, in multiples of its own width. */
    place: progress.interpolate({ inputRange: [0, 1], outputRange: [-1, 2] }),
    join() {
      if (bands++ === 0) {
        progress.setValue(0);
        run = Animated.loop(Animated.timing(progress, { toValue: 1, duration: PERIOD_MS, useNativeDriver }));
        run.start();
      }
      return () => {
        if (--bands > 0) return;
        run?.stop();
        if (wave === thisWave) wave = undefined;
      };
    },
  };
  return thisWave;
}

/**
 * One animation moves the bands of all skeletons, since a page may have dozens. It ends with the last skeleton, because
 * in a browser it would keep everything it has moved in memory.
 */
let wave: ReturnType<typeof createWave> | undefined;

function createBand() {
  wave ??= createWave();
  const { place, join } = wave;
  const width = new Animated.Value(0);
  return { join, width, moving: { transform: [{ translateX: Animated.multiply(place, width) }] } };
}

function Band({ style }: { style?: StyleProp<ViewStyle> }) {
  const [{ join, width, moving }] = useState(createBand);
  useEffect(join, [join]);
  return (
    <Animated.View
      style={[styles.band, style, moving]}
      onLayout={({ nativeEvent }) => width.setValue(nativeEvent.layout.width)}
    />
  );
}

export const Skeleton = memo(function Skeleton({
  width,
  height = 12,
  style,
  skeletonStyle,
  animation = 'wave',
  testID,
}: SkeletonProps) {
  return (
    <View style={[styles.shape, { width, height }, style]} aria-hidden testID={testID}>
      {animation === 'wave' && <Band style={skeletonStyle} />}
    </View>
  );
});

const styles = StyleSheet.create({
  shape: { backgroundColor: '#dfe3ec', borderRadius: 2, overflow: 'hidden' },
  band: { width: '50%', height: '100%', backgroundColor: '#eef1f7' },
});
