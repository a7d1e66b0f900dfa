import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  Platform,
  StatusBar,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { tabStop } from './keys';
import { NamedModal } from './NamedModal';
import { TapArea } from './TapArea';

export type Rectangle = { x: number; y: number; width: number; height: number };

/** Measures an anchor and opens and closes the bubble that belongs to it. */
export function usePopover() {
  const anchor = useRef<View>(null);
  const [rectangle, setRectangle] = useState<Rectangle>();
  const [visible, setVisible] = useState(false);
  const open = useCallback(() => {
    // The page may have moved since the last time.
    setRectangle(undefined);
    anchor.current?.measureInWindow((x, y, width, height) => setRectangle({ x, y, width, height }));
    setVisible(true);
  }, []);
  const close = useCallback(() => setVisible(false), []);
  return { anchor, rectangle, visible, open, close };
}

type PopoverProps = {
  /** What a screen reader calls the bubble. */
  label: string;
  visible: boolean;
  /** The anchor's place in the window. The bubble stays unseen until it is known. */
  from?: Rectangle;
  placement: 'top' | 'bottom';
  onRequestClose: () => void;
  /** The bubble has gone from the screen: the moment to open something else. */
  onDismissed?: () => void;
  contentStyle?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
};

const EDGE = 8;
const ARROW = 8;

// On Android a place in the window counts from below the status bar, and a modal begins above it.
const STATUS_BAR = StatusBar.currentHeight ?? 0;

/** A bubble with an arrow, held within the window. A tap beside it asks to close it. */
export function Popover(props: PopoverProps) {
  const { visible, from, placement, onRequestClose, onDismissed } = props;
  const window = useWindowDimensions();
  const [bubble, setBubble] = useState<{ width: number; height: number }>();
  // Pages are full of signs that nobody presses, and in a browser a closed modal costs as much as an open one.
  const [wasOpened, setOpened] = useState(visible);
  if (visible && !wasOpened) setOpened(true);
  useOnHidden(visible, onDismissed);
  if (!wasOpened) return null;

  const above = placement === 'top';
  const { width, height } = bubble ?? { width: 0, height: 0 };
  const anchor = from ?? { x: 0, y: 0, width: 0, height: 0 };
  const middle = anchor.x + anchor.width / 2;
  const left = Math.max(EDGE, Math.min(middle - width / 2, window.width - width - EDGE));
  const beside = STATUS_BAR + anchor.y + (above ? -height - ARROW : anchor.height + ARROW);
  // What is too tall for its side covers the anchor, and then points at nothing.
  const lowest = STATUS_BAR + window.height - height - EDGE;
  const top = Math.max(STATUS_BAR + EDGE, Math.min(beside, lowest));
  const fill = StyleSheet.flatten([styles.content, props.contentStyle]).backgroundColor;

  return (
    <NamedModal
      label={props.label}
      visible={visible}
      transparent
      animationType="fade"
      onRequestClose={onRequestClose}
      onDismiss={onDismissed}
      testID={props.testID}
    >
      {/* The bubble comes first for screen readers and keyboards, and lies on top all the same. */}
      <View
        style={[styles.bubble, { left, top, opacity: from && bubble ? 1 : 0 }]}
        onLayout={(event) => setBubble(event.nativeEvent.layout)}
      >
        <View style={[styles.content, props.contentStyle]}>{props.children}</View>
        {top === beside && (
          <View
            style={[
              styles.arrow,
              above ? [styles.down, { borderTopColor: fill }] : [styles.up, { borderBottomColor: fill }],
              { left: middle - left - ARROW },
              props.arrowStyle,
            ]}
          />
        )}
      </View>
      <TapArea
        style={StyleSheet.absoluteFill}
        onPress={onRequestClose}
        // The bubble has a button of its own for it.
        accessible={false}
        {...tabStop(false)}
        testID="popover-backdrop"
      />
    </NamedModal>
  );
}

/** Android's modal does not tell when it has gone. */
function useOnHidden(visible: boolean, onHidden?: () => void): void {
  const hidden = useRef(onHidden);
  hidden.current = onHidden;
  const wasVisible = useRef(false);
  useEffect(() => {
    if (Platform.OS === 'android' && wasVisible.current && !visible) hidden.current?.();
    wasVisible.current = visible;
  }, [visible]);
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', zIndex: 1 },
  content: {
    backgroundColor: 'white',
    borderRadius: 4,
    shadowColor: 'black',
    shadowOpacity: 0.2,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 2 },
    elevation: 6,
  },
  arrow: {
    position: 'absolute',
    width: 0,
    height: 0,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    elevation: 7,
  },
  up: { top: -ARROW, borderBottomWidth: ARROW },
  down: { bottom: -ARROW, borderTopWidth: ARROW },
});
