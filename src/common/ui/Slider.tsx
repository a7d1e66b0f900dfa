import { useMemo, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useColors } from './colors';
import { onKeys } from './keys';
import { type SliderRange, shareOf, thumbAt, valueAt, withValue } from './sliderValues';

type SliderProps = {
  min: number;
  max: number;
  step?: number;
  /** One value for each thumb, the lower first. A single value is an upper limit. */
  values: readonly number[];
  /** Screen reader label of each thumb. */
  labels: readonly string[];
  /** Formats a value with its unit for screen readers. */
  speak: (value: number) => string;
  /** Called while a thumb moves. */
  onChange: (values: number[]) => void;
  onComplete: (values: number[]) => void;
  /** Colours of the track inside and outside the selected range. */
  color?: string;
  restColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const THUMB = 24;
const REACH = 22;
/** Maximum number of steps from end to end when using a keyboard or screen reader. */
const KEY_STEPS = 20;

type Finger = { start: number; at: number; index: number; isOnThumb: boolean; values?: number[] };

/** A finger that moves up or down scrolls the page instead. */
function useDrag(props: SliderProps, range: SliderRange, way: number) {
  const latest = useRef({ props, range, way });
  latest.current = { props, range, way };
  const finger = useRef<Finger>(undefined);

  return useMemo(() => {
    const isSideways = ({ dx, dy }: PanResponderGestureState) =>
      Math.abs(dx) > 2 && Math.abs(dx) > Math.abs(dy);
    const move = (dx: number) => {
      const held = finger.current!;
      const now = latest.current;
      const shares = now.props.values.map((value) => shareOf(value, now.range));
      const share = (held.at + dx) / now.way;
      // If two thumbs overlap, the direction of the movement decides which one is meant.
      if (!held.values) held.index = thumbAt(held.isOnThumb ? share : held.start / now.way, shares);
      held.values = withValue(now.props.values, held.index, valueAt(share, now.range));
      now.props.onChange(held.values);
    };
    const finish = () => {
      const { values } = finger.current ?? {};
      finger.current = undefined;
      if (values) latest.current.props.onComplete(values);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant({ nativeEvent }: GestureResponderEvent) {
        const now = latest.current;
        const start = nativeEvent.locationX - THUMB / 2;
        const places = now.props.values.map((value) => shareOf(value, now.range) * now.way);
        const index = thumbAt(start, places);
        const isOnThumb = Math.abs(places[index]! - start) <= REACH;
        finger.current = { start, index, isOnThumb, at: isOnThumb ? places[index]! : start };
      },
      onPanResponderMove(_, gesture) {
        if (finger.current?.values || isSideways(gesture)) move(gesture.dx);
      },
      onPanResponderRelease() {
        // A tap on the track moves the nearest thumb there.
        if (finger.current && !finger.current.values && !finger.current.isOnThumb) move(0);
        finish();
      },
      onPanResponderTerminationRequest: () => !finger.current?.values,
      onPanResponderTerminate: finish,
      onShouldBlockNativeResponder: () => Boolean(finger.current?.values),
    }).panHandlers;
  }, []);
}

export function Slider(props: SliderProps) {
  const { min, max, step = 1, values, labels, speak } = props;
  const colors = useColors();
  const [width, setWidth] = useState(0);
  const range = { min, max, step };
  const way = Math.max(width - THUMB, 1);
  const handlers = useDrag(props, range, way);

  const set = (index: number, value: number) => {
    const next = withValue(values, index, value);
    if (next[index] === values[index]) return;
    props.onChange(next);
    props.onComplete(next);
  };
  const by = (index: number, steps: number) => () => {
    const most = Math.max(step, (max - min) / KEY_STEPS);
    set(index, valueAt(shareOf(values[index]! + steps * most, range), range));
  };

  const places = values.map((value) => shareOf(value, range) * way);
  const from = places.length > 1 ? places[0]! : 0;
  const to = places.at(-1) ?? 0;
  return (
    <View
      style={[styles.area, props.style]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      testID={props.testID}
      {...handlers}
    >
      <View style={[styles.track, { backgroundColor: props.restColor ?? colors.controlBorder }]} />
      <View
        style={[
          styles.track,
          { left: from + THUMB / 2, width: to - from, right: undefined },
          { backgroundColor: props.color ?? colors.link },
        ]}
      />
      {values.map((value, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a thumb is its place
          key={index}
          accessible
          role="slider"
          accessibilityRole="adjustable"
          tabIndex={0}
          aria-label={`${labels[index] ?? ''}, ${speak(min)} – ${speak(max)}`}
          aria-valuemin={min}
          aria-valuemax={max}
          aria-valuenow={value}
          aria-valuetext={speak(value)}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            by(index, nativeEvent.actionName === 'increment' ? 1 : -1)()
          }
          {...onKeys({
            ArrowRight: by(index, 1),
            ArrowUp: by(index, 1),
            ArrowLeft: by(index, -1),
            ArrowDown: by(index, -1),
            Home: () => set(index, min),
            End: () => set(index, max),
          })}
          style={[styles.thumb, { left: places[index] }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { height: 44, justifyContent: 'center' },
  track: {
    position: 'absolute',
    left: THUMB / 2,
    right: THUMB / 2,
    height: 4,
    borderRadius: 2,
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 2,
    borderColor: '#7f7f7f',
    backgroundColor: '#ffffff',
    // Touch positions must be relative to the whole slider, not to a thumb.
    pointerEvents: 'none',
  },
});
