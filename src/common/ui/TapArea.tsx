import { createContext, type Ref, useContext, useState } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, type View } from 'react-native';
import { ariaDisabledProps } from '../../platform/ariaDisabledProps';
import { DOUBLE_TAP_MS } from '../../platform/useHasJustAppeared';
import { pressedByKeys } from './keys';

/** Maximum distance between the two taps of a double tap. */
const REACH = 30;
/** Distance from a control at which a touch still counts as on it. */
const EDGE = 8;

/** A control, with the number of taps made before it was first rendered. */
type Control = { tapsBefore: number };
type Tap = { control: Control; meaning: unknown; at: number; x: number; y: number };
/** Browsers add the last two fields. */
type NativeTap = Partial<GestureResponderEvent['nativeEvent']> & { pointerType?: string; timeStamp?: number };

let lastTap: Tap | undefined;
let taps = 0;

/** Returns the tap if it was made with a finger. Presses by keyboard, screen reader and mouse are always intended. */
function readTap(
  { control, meaning }: Pick<Tap, 'control' | 'meaning'>,
  event: GestureResponderEvent | undefined,
): Tap | undefined {
  // Read by name, since the fields of a browser event are not its own properties.
  const {
    pageX,
    pageY,
    pointerType = 'touch',
    timestamp,
    timeStamp,
  } = (event?.nativeEvent ?? {}) as NativeTap;
  if (pageX === undefined || pageY === undefined || pointerType !== 'touch') return undefined;
  // Time of the touch itself. A page that is busy rendering handles the event late.
  return { control, meaning, at: timestamp ?? timeStamp ?? Date.now(), x: pageX, y: pageY };
}

type Box = { left: number; right: number; top: number; bottom: number };

/**
 * True if the pressed control covers the point of the first tap, or if its position is unknown. False for a
 * neighbouring control, such as the next seat.
 */
function isInPlaceOf({ x, y }: Tap, event: GestureResponderEvent): boolean {
  const control = event.currentTarget as { getBoundingClientRect?: () => Box } | undefined;
  const box = control?.getBoundingClientRect?.();
  return !box || (x > box.left - EDGE && x < box.right + EDGE && y > box.top - EDGE && y < box.bottom + EDGE);
}

/**
 * True if this is the second tap of a double tap, and the first one has replaced the control or changed what it does.
 * Records and counts all other taps.
 */
function isStray(tap: Tap, event: GestureResponderEvent): boolean {
  const first = lastTap;
  const isSecond =
    first !== undefined &&
    (first.control !== tap.control || first.meaning !== tap.meaning) &&
    Math.abs(tap.at - first.at) < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - first.x, tap.y - first.y) < REACH &&
    // A control that appeared after the first tap is not a neighbour, since the traveller cannot have seen it yet.
    (tap.control.tapsBefore === taps || isInPlaceOf(first, event));
  if (!isSecond) {
    lastTap = tap;
    taps++;
  }
  return isSecond;
}

const PressLockContext = createContext<(() => boolean) | null>(null);

/**
 * Blocks the controls inside it while its function returns true. The function is called on each press, so nothing
 * re-renders and the focus stays where it is.
 */
export const PressLock = PressLockContext.Provider;

export type TapAreaProps = PressableProps & {
  ref?: Ref<View>;
  /** Identifies what a press does. Needed if pressing changes that, as from "Add" to "Remove". */
  meaning?: unknown;
};

/**
 * The `Pressable` behind every control of the app. Ignores the second tap of a double tap if the first one has replaced
 * the control or changed what it does. Quick taps on an unchanged control all count.
 */
export function TapArea({ onPress, meaning, ...props }: TapAreaProps) {
  const [control] = useState<Control>(() => ({ tapsBefore: taps }));
  const isLocked = useContext(PressLockContext);
  const press = (event: GestureResponderEvent) => {
    const tap = readTap({ control, meaning: meaning ?? props['aria-checked'] }, event);
    // `isStray` comes first, since a tap on a blocked control also counts as the first of a double tap.
    if ((!tap || !isStray(tap, event)) && !isLocked?.()) onPress?.(event);
  };
  const off = props.disabled ? undefined : ariaDisabledProps(props['aria-disabled']);
  return <Pressable {...pressedByKeys} {...off} {...props} onPress={onPress ? press : onPress} />;
}
