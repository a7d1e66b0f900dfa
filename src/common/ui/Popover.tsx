import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  Modal,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

export type Rectangle = { x: number; y: number; width: number; height: number };

/** Measures an anchor and opens and closes the bubble that belongs to it. */
export function usePopover() {
  const anchor = useRef<View>(null);
  const [rectangle, setRectangle] = useState<Rectangle>();
  const [visible, setVisible] = useState(false);
  const open = useCallback(() => {
    const node = anchor.current;
    if (!node) return;
    node.measureInWindow((x, y, width, height) => setRectangle({ x, y, width, height }));
    setVisible(true);
  }, []);
  const close = useCallback(() => setVisible(false), []);
  return { anchor, rectangle, visible, open, close };
}

type PopoverProps = {
  visible: boolean;
  /** The anchor's place in the window. */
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

/** A bubble with an arrow, held within the window's edges. A tap beside it asks to close it. */
export function Popover(props: PopoverProps) {
  const { visible, from, placement, onRequestClose, onDismissed } = props;
  const window = useWindowDimensions();
  const [bubbleWidth, setBubbleWidth] = useState(0);

  const dismissed = useRef(onDismissed);
  dismissed.current = onDismissed;
  const wasVisible = useRef(false);
  useEffect(() => {
    if (wasVisible.current && !visible) dismissed.current?.();
    wasVisible.current = visible;
  }, [visible]);

  const middle = from ? from.x + from.width / 2 : window.width / 2;
  const left = Math.max(EDGE, Math.min(middle - bubbleWidth / 2, window.width - bubbleWidth - EDGE));
  const above = placement === 'top';
  const place = above
    ? { bottom: window.height - (from?.y ?? 0) }
    : { top: (from?.y ?? 0) + (from?.height ?? 0) };
  const arrow = (
    <View
      style={[
        styles.arrow,
        above ? styles.down : styles.up,
        props.arrowStyle,
        { left: middle - left - ARROW },
      ]}
    />
  );

  return (
    <Modal
      visible={visible && from !== undefined}
      transparent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onRequestClose}
      testID={props.testID}
    >
      <Pressable style={StyleSheet.absoluteFill} onPress={onRequestClose} testID="popover-backdrop" />
      <View
        style={[styles.bubble, place, { left, opacity: bubbleWidth ? 1 : 0 }]}
        onLayout={(event) => setBubbleWidth(event.nativeEvent.layout.width)}
      >
        {!above && arrow}
        <View style={[styles.content, props.contentStyle]}>{props.children}</View>
        {above && arrow}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', alignItems: 'flex-start' },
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
    width: 0,
    height: 0,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    zIndex: 1,
  },
  up: { borderBottomWidth: ARROW, borderBottomColor: 'white' },
  down: { borderTopWidth: ARROW, borderTopColor: 'white' },
});
