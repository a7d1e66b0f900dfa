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
  formatSpokenValue: (value: number) => string;
  /** Called while a thumb moves. */
  onChange: (values: number[]) => void;
  onComplete: (values: number[]) => void;
  /** Colours of the track inside and outside the selected range. */
  color?: string;
  restColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const THUMB_SIZE = 24;
const GRAB_DISTANCE = 22;
/** Maximum number of steps from end to end when using a keyboard or screen reader. */
const KEY_STEPS = 20;

type Finger = { start: number; at: number; index: number; isOnThumb: boolean; values?: number[] };

/** Returns the handlers for dragging a thumb. A finger that moves up or down scrolls the page instead. */
function useDrag(props: SliderProps, range: SliderRange, trackLength: number) {
  const latest = useRef({ props, range, way: trackLength });
  latest.current = { props, range, way: trackLength };
  const finger = useRef<Finger>(undefined);

  return useMemo(() => {
    const isSideways = ({ dx, dy }: PanResponderGestureState) =>
      Math.abs(dx) > 2 && Math.abs(dx) > Math.abs(dy);
    const move = (dx: number) => {
      const drag = finger.current!;
      const current = latest.current;
      const shares = current.props.values.map((value) => shareOf(value, current.range));
      const share = (drag.at + dx) / current.way;
      // If two thumbs overlap, the direction of the movement decides which one is meant.
      if (!drag.values) drag.index = thumbAt(drag.isOnThumb ? share : drag.start / current.way, shares);
      drag.values = withValue(current.props.values, drag.index, valueAt(share, current.range));
      current.props.onChange(drag.values);
    };
    const finish = () => {
      const { values } = finger.current ?? {};
      finger.current = undefined;
      if (values) latest.current.props.onComplete(values);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant({ nativeEvent }: GestureResponderEvent) {
        const current = latest.current;
        const start = nativeEvent.locationX - THUMB_SIZE / 2;
        const places = current.props.values.map((value) => shareOf(value, current.range) * current.way);
        const index = thumbAt(start, places);
        const isOnThumb = Math.abs(places[index]! - start) <= GRAB_DISTANCE;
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
  const { min, max, step = 1, values, labels, formatSpokenValue } = props;
  const colors = useColors();
  const [width, setWidth] = useState(0);
  const range = { min, max, step };
  const trackLength = Math.max(width - THUMB_SIZE, 1);
  const handlers = useDrag(props, range, trackLength);

  const moveTo = (index: number, value: number) => {
    const next = withValue(values, index, value);
    if (next[index] === values[index]) return;
    props.onChange(next);
    props.onComplete(next);
  };
  const moveBy = (index: number, steps: number) => () => {
    const keyStep = Math.max(step, (max - min) / KEY_STEPS);
    moveTo(index, valueAt(shareOf(values[index]! + steps * keyStep, range), range));
  };

  const places = values.map((value) => shareOf(value, range) * trackLength);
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
          { left: from + THUMB_SIZE / 2, width: to - from, right: undefined },
          { backgroundColor: props.color ?? colors.link },
        ]}
      />
      {values.map((value, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: thumbs are identified by their position
          key={index}
          accessible
          role="slider"
          accessibilityRole="adjustable"
          tabIndex={0}
          aria-label={`${labels[index] ?? ''}, ${formatSpokenValue(min)} – ${formatSpokenValue(max)}`}
          aria-valuemin={min}
          aria-valuemax={max}
          aria-valuenow={value}
          aria-valuetext={formatSpokenValue(value)}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            moveBy(index, nativeEvent.actionName === 'increment' ? 1 : -1)()
          }
          {...onKeys({
            ArrowRight: moveBy(index, 1),
            ArrowUp: moveBy(index, 1),
            ArrowLeft: moveBy(index, -1),
            ArrowDown: moveBy(index, -1),
            Home: () => moveTo(index, min),
            End: () => moveTo(index, max),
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
    left: THUMB_SIZE / 2,
    right: THUMB_SIZE / 2,
    height: 4,
    borderRadius: 2,
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    borderWidth: 2,
    borderColor: '#7f7f7f',
    backgroundColor: '#ffffff',
    // Touch positions must be relative to the whole slider, not to a thumb.
    pointerEvents: 'none',
  },
});
