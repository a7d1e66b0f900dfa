import { useEffect, useRef, useState } from 'react';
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
  /** Of the band that runs over the shape. */
  skeletonStyle?: StyleProp<ViewStyle>;
  animation?: 'wave' | 'pulse' | 'none';
  testID?: string;
};

const PERIOD_MS = 1500;

/** A shape that stands where something will be once it is loaded. */
export function Skeleton({
  width,
  height = 12,
  style,
  skeletonStyle,
  animation = 'wave',
  testID,
}: SkeletonProps) {
  const progress = useRef(new Animated.Value(0)).current;
  const [span, setSpan] = useState(0);
  useEffect(() => {
    if (animation === 'none') return;
    const step = (toValue: number, duration: number) =>
      Animated.timing(progress, { toValue, duration, useNativeDriver: Platform.OS !== 'web' });
    const steps =
      animation === 'wave' ? [step(1, PERIOD_MS)] : [step(1, PERIOD_MS / 2), step(0, PERIOD_MS / 2)];
    const run = Animated.loop(Animated.sequence(steps));
    run.start();
    return () => run.stop();
  }, [animation, progress]);

  const wave = progress.interpolate({ inputRange: [0, 1], outputRange: [-span / 2, span] });
  const pulse = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0.5] });
  return (
    <Animated.View
      style={[styles.shape, { width, height }, style, animation === 'pulse' && { opacity: pulse }]}
      onLayout={(event) => setSpan(event.nativeEvent.layout.width)}
      aria-hidden
      testID={testID}
    >
      {animation === 'wave' && (
        <Animated.View style={[styles.band, { transform: [{ translateX: wave }] }]}>
          <View style={[styles.shine, skeletonStyle]} />
        </Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shape: { backgroundColor: '#dfe3ec', borderRadius: 2, overflow: 'hidden' },
  band: { width: '50%', height: '100%' },
  shine: { flex: 1, backgroundColor: '#eef1f7' },
});
