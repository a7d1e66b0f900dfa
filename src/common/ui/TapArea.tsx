import { type Ref, useRef } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, type View } from 'react-native';

/** How soon, and how near to the first, the second tap of a double tap falls. */
const DOUBLE_TAP_MS = 400;
const REACH = 30;

type Tap = { control: unknown; at: number; x: number; y: number };
/** What a browser tells beside the phone's own fields. */
type NativeTap = Partial<GestureResponderEvent['nativeEvent']> & { pointerType?: string; timeStamp?: number };

let lastTap: Tap | undefined;

/** The tap of a finger. A keyboard, a screen reader and a mouse press what they mean. */
function readTap(control: unknown, event: GestureResponderEvent | undefined): Tap | undefined {
  const { pageX, pageY, pointerType = 'touch', ...native } = (event?.nativeEvent ?? {}) as NativeTap;
  if (pageX === undefined || pageY === undefined || pointerType !== 'touch') return undefined;
  // The moment of the touch: a page that is busy drawing hears of it late.
  return { control, at: native.timestamp ?? native.timeStamp ?? Date.now(), x: pageX, y: pageY };
}

/** Whether the tap was meant for what stood there a moment ago. Every other tap is noted. */
function isStray(tap: Tap): boolean {
  const first = lastTap;
  const isSecond =
    first !== undefined &&
    first.control !== tap.control &&
    Math.abs(tap.at - first.at) < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - first.x, tap.y - first.y) < REACH;
  if (!isSecond) lastTap = tap;
  return isSecond;
}

type TapAreaProps = PressableProps & { ref?: Ref<View> };

/**
 * A `Pressable` for every control of the app: the second tap of a double tap does nothing where something else has
 * taken the place of what the first one pressed. The same control counts each tap.
 */
export function TapArea({ onPress, ...props }: TapAreaProps) {
  const control = useRef(undefined);
  const press = (event: GestureResponderEvent) => {
    const tap = readTap(control, event);
    if (!tap || !isStray(tap)) onPress?.(event);
  };
  return <Pressable {...props} onPress={onPress ? press : onPress} />;
}
