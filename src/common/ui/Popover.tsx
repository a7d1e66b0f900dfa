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
    // The page may have scrolled since the bubble was last open.
    setRectangle(undefined);
    anchor.current?.measureInWindow((x, y, width, height) => setRectangle({ x, y, width, height }));
    setVisible(true);
  }, []);
  const close = useCallback(() => setVisible(false), []);
  return { anchor, rectangle, visible, open, close };
}

type PopoverProps = {
  /** Screen reader name of the bubble. */
  label: string;
  visible: boolean;
  /** Position of the anchor in the window. The bubble stays invisible until the position is known. */
  from?: Rectangle;
  placement: 'top' | 'bottom';
  onRequestClose: () => void;
  /** Called when the bubble has left the screen, so that another modal can open. */
  onDismissed?: () => void;
  contentStyle?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
};

const EDGE = 8;
const ARROW = 8;

// Android measures window positions from below the status bar, but modals start above it.
const STATUS_BAR = StatusBar.currentHeight ?? 0;

/** A bubble with an arrow, kept within the window. A tap outside calls `onRequestClose`. */
export function Popover(props: PopoverProps) {
  const { visible, from, placement, onRequestClose, onDismissed } = props;
  const window = useWindowDimensions();
  const [bubble, setBubble] = useState<{ width: number; height: number }>();
  // Renders nothing until first opened. Pages have many info icons that are never pressed, and in a browser a closed
  // modal costs as much as an open one.
  const [wasOpened, setOpened] = useState(visible);
  if (visible && !wasOpened) setOpened(true);
  useOnHidden(visible, onDismissed);
  if (!wasOpened) return null;

  const above = placement === 'top';
  const { width, height } = bubble ?? { width: 0, height: 0 };
  const anchor = from ?? { x: 0, y: 0, width: 0, height: 0 };
  const middle = anchor.x + anchor.width / 2;
  const left = Math.max(EDGE, Math.min(middle - width / 2, window.width - width - EDGE));
  const idealTop = STATUS_BAR + anchor.y + (above ? -height - ARROW : anchor.height + ARROW);
  // A bubble that is too tall for its side covers the anchor and has no arrow.
  const lowest = STATUS_BAR + window.height - height - EDGE;
  const top = Math.max(STATUS_BAR + EDGE, Math.min(idealTop, lowest));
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
      {/* The bubble precedes the backdrop for screen readers and keyboards. Its `zIndex` still puts it on top. */}
      <View
        style={[styles.bubble, { left, top, opacity: from && bubble ? 1 : 0 }]}
        onLayout={(event) => setBubble(event.nativeEvent.layout)}
      >
        <View style={[styles.content, props.contentStyle]}>{props.children}</View>
        {top === idealTop && (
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
        // Hidden from screen readers, since the bubble has its own close button.
        accessible={false}
        {...tabStop(false)}
        testID="popover-backdrop"
      />
    </NamedModal>
  );
}

/** Calls `onHidden` on Android, where the modal does not report that it has closed. */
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
