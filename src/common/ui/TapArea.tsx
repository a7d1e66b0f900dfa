import { createContext, type Ref, useContext, useState } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, type View } from 'react-native';
import { toldOff } from '../../platform/toldOff';
import { DOUBLE_TAP_MS } from '../../platform/useIsFresh';
import { pressedByKeys } from './keys';

/** How near to the first the second tap of a double tap falls. */
const REACH = 30;
/** How far beside its control a finger may begin. */
const EDGE = 8;

/** A control, and how many taps there had been when it first stood there. */
type Control = { tapsBefore: number };
type Tap = { control: Control; meaning: unknown; at: number; x: number; y: number };
/** What a browser tells beside the phone's own fields. */
type NativeTap = Partial<GestureResponderEvent['nativeEvent']> & { pointerType?: string; timeStamp?: number };

let lastTap: Tap | undefined;
let taps = 0;

/** The tap of a finger. A keyboard, a screen reader and a mouse press what they mean. */
function readTap(
  { control, meaning }: Pick<Tap, 'control' | 'meaning'>,
  event: GestureResponderEvent | undefined,
): Tap | undefined {
  // By name: what a browser tells are no own fields of its event.
  const {
    pageX,
    pageY,
    pointerType = 'touch',
    timestamp,
    timeStamp,
  } = (event?.nativeEvent ?? {}) as NativeTap;
  if (pageX === undefined || pageY === undefined || pointerType !== 'touch') return undefined;
  // The moment of the touch: a page that is busy drawing hears of it late.
  return { control, meaning, at: timestamp ?? timeStamp ?? Date.now(), x: pageX, y: pageY };
}

type Box = { left: number; right: number; top: number; bottom: number };

/** Whether the pressed control stands where the first tap fell. Its neighbour does not, such as the next seat. */
function isInPlaceOf({ x, y }: Tap, event: GestureResponderEvent): boolean {
  const control = event.currentTarget as { getBoundingClientRect?: () => Box } | undefined;
  const box = control?.getBoundingClientRect?.();
  return !box || (x > box.left - EDGE && x < box.right + EDGE && y > box.top - EDGE && y < box.bottom + EDGE);
}

/** Whether the tap was meant for what stood there a moment ago. Every other tap is noted and counted. */
function isStray(tap: Tap, event: GestureResponderEvent): boolean {
  const first = lastTap;
  const isSecond =
    first !== undefined &&
    (first.control !== tap.control || first.meaning !== tap.meaning) &&
    Math.abs(tap.at - first.at) < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - first.x, tap.y - first.y) < REACH &&
    // What came after the first tap is no neighbour: nobody can have seen it.
    (tap.control.tapsBefore === taps || isInPlaceOf(first, event));
  if (!isSecond) {
    lastTap = tap;
    taps++;
  }
  return isSecond;
}

const Hold = createContext<(() => boolean) | null>(null);

/**
 * Around controls that take no press while its value says so. That is asked at each press: nothing is drawn anew, and
 * the focus stays where it is.
 */
export const PressHold = Hold.Provider;

export type TapAreaProps = PressableProps & {
  ref?: Ref<View>;
  /** What a press does, where the press itself changes that, such as "Add" into "Remove". */
  meaning?: unknown;
};

/**
 * A `Pressable` for every control of the app: the second tap of a double tap does nothing where something else has
 * taken the place of what the first one pressed. The same control counts each tap.
 */
export function TapArea({ onPress, meaning, ...props }: TapAreaProps) {
  const [control] = useState<Control>(() => ({ tapsBefore: taps }));
  const isHeld = useContext(Hold);
  const press = (event: GestureResponderEvent) => {
    const tap = readTap({ control, meaning: meaning ?? props['aria-checked'] }, event);
    // Also the tap on what is held counts as the first of a double tap.
    if ((!tap || !isStray(tap, event)) && !isHeld?.()) onPress?.(event);
  };
  const off = props.disabled ? undefined : toldOff(props['aria-disabled']);
  return <Pressable {...pressedByKeys} {...off} {...props} onPress={onPress ? press : onPress} />;
}
