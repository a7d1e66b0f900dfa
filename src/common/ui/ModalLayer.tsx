import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  KeyboardAvoidingView,
  type ModalProps,
  Platform,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { DOUBLE_TAP_MS } from '../../platform/useHasJustAppeared';
import { NamedModal } from './NamedModal';
import { TapArea } from './TapArea';
import { type SwipeDirection, useSwipe } from './useSwipe';

export type EntryAnimation = 'slideInUp' | 'slideInRight' | 'fadeIn';
export type ExitAnimation = 'slideOutDown' | 'slideOutRight' | 'fadeOut';

type ModalLayerProps = {
  visible: boolean;
  /** Called when the backdrop or the device's back button is pressed, or a swipe is completed. */
  onRequestClose: () => void;
  /** Replaces `onRequestClose` for presses on the backdrop or on the back button. */
  onBackdropPress?: (event: GestureResponderEvent) => void;
  onBackButtonPress?: () => void;
  /** Called when the layer has finished its entry animation. */
  onShown?: () => void;
  onHidden?: () => void;
  /** Like `onHidden`, but reported by the platform's modal. Not every platform does. */
  onDismiss?: () => void;
  animationIn: EntryAnimation;
  animationOut: ExitAnimation;
  /** Durations of the content's and the backdrop's animations, in ms. */
  duration: number;
  backdropDuration: number;
  backdropColor: string;
  backdropOpacity: number;
  swipeDirections?: readonly SwipeDirection[];
  avoidKeyboard?: boolean;
  presentationStyle?: ModalProps['presentationStyle'];
  /** If false, the layer has an opaque background that hides the screen below. */
  transparent?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Screen reader labels of the layer and its backdrop. */
  label: string;
  closeLabel?: string;
  overlay?: ReactNode;
  testID?: string;
  children?: ReactNode;
};

/** Returns an animation that takes a value to 0 or 1. */
const run = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: Platform.OS !== 'web' });

export function ModalLayer(props: ModalLayerProps) {
  const { visible, onRequestClose, presentationStyle, transparent = true } = props;
  const window = useWindowDimensions();
  const [mounted, setMounted] = useState(visible);
  if (visible && !mounted) setMounted(true);
  const entry = useRef(new Animated.Value(0)).current;
  const backdrop = useRef(new Animated.Value(0)).current;
  const swipe = useSwipe(props.swipeDirections ?? [], onRequestClose);
  const latest = useRef(props);
  latest.current = props;
  const shownAt = useRef(0);

  useEffect(() => {
    if (!mounted) return;
    const { duration, backdropDuration } = latest.current;
    if (visible) {
      shownAt.current = Date.now();
      swipe.offset.setValue({ x: 0, y: 0 });
    }
    const target = visible ? 1 : 0;
    const movement = Animated.parallel([
      run(entry, target, duration),
      run(backdrop, target, backdropDuration),
    ]);
    movement.start(({ finished }) => {
      if (!finished) return;
      if (visible) return latest.current.onShown?.();
      setMounted(false);
      latest.current.onHidden?.();
    });
    return () => movement.stop();
  }, [mounted, visible, entry, backdrop, swipe.offset]);

  const pressBackdrop = (event: GestureResponderEvent) => {
    // The second tap of a double tap was meant for the screen below.
    if (Date.now() - shownAt.current < DOUBLE_TAP_MS) return;
    if (props.onBackdropPress) props.onBackdropPress(event);
    else onRequestClose();
  };

  const animation = visible ? props.animationIn : props.animationOut;
  const from = (distance: number) => entry.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  const slide = animation.endsWith('Right')
    ? { translateX: from(window.width) }
    : { translateY: from(window.height) };
  const moving = animation.startsWith('fade') ? { opacity: entry } : { transform: [slide] };

  // With any other presentation style, the platform cannot show the screen below.
  const seeThrough = transparent && (!presentationStyle || presentationStyle === 'overFullScreen');
  return (
    <NamedModal
      label={props.label}
      visible={mounted}
      transparent={seeThrough}
      presentationStyle={presentationStyle}
      onRequestClose={props.onBackButtonPress ?? onRequestClose}
      onDismiss={props.onDismiss}
    >
      {/* The content precedes the backdrop for screen readers and keyboards. Its `zIndex` still puts it on top. */}
      <KeyboardAvoidingView
        behavior="padding"
        enabled={Boolean(props.avoidKeyboard)}
        style={[styles.layer, styles.onTop]}
        testID={props.testID}
      >
        <Animated.View style={[styles.layer, props.style, moving]}>
          <Animated.View
            style={[styles.content, { transform: swipe.offset.getTranslateTransform() }]}
            {...swipe.handlers}
          >
            {props.children}
          </Animated.View>
        </Animated.View>
      </KeyboardAvoidingView>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {
            backgroundColor: props.backdropColor,
            opacity: backdrop.interpolate({ inputRange: [0, 1], outputRange: [0, props.backdropOpacity] }),
          },
        ]}
      />
      <TapArea
        style={StyleSheet.absoluteFill}
        onPress={pressBackdrop}
        accessibilityRole="button"
        accessibilityLabel={props.closeLabel}
        testID="modal-backdrop"
      />
      {props.overlay}
    </NamedModal>
  );
}

const styles = StyleSheet.create({
  // Presses beside the content pass through to the backdrop.
  layer: { flex: 1, pointerEvents: 'box-none' },
  onTop: { zIndex: 1 },
  // Content taller than the window shrinks if it can, so that its top stays reachable.
  content: { maxHeight: '100%' },
});
