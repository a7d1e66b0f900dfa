import { type ReactNode, useRef } from 'react';
import { PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ModalLayer } from '../../../common/ui/ModalLayer';

/**
 * `EDGE` is the maximum distance from the window's right edge at which a swipe can start. `PULL` is the minimum length
 * of the swipe.
 */
const EDGE = 28;
const PULL = 40;

/** Returns the gesture handlers for the view around a page. `onPull` is called after a swipe from the right edge. */
export function usePullFromRight(onPull: () => void) {
  const { width } = useWindowDimensions();
  const latest = useRef({ onPull, width });
  latest.current = { onPull, width };
  return useRef(
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { moveX, dx, dy }) =>
        moveX - dx > latest.current.width - EDGE && dx < -10 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderRelease: (_, { dx }) => {
        if (dx < -PULL) latest.current.onPull();
      },
    }),
  ).current.panHandlers;
}

type SidePanelProps = { isOpen: boolean; onClose: () => void; label: string; children?: ReactNode };

/** Panel that slides in over the app from the right. A press outside the panel or a swipe closes it. */
export function SidePanel({ isOpen, onClose, label, children }: SidePanelProps) {
  const { width, height } = useWindowDimensions();
  return (
    <ModalLayer
      visible={isOpen}
      onRequestClose={onClose}
      animationIn="slideInRight"
      animationOut="slideOutRight"
      duration={250}
      backdropDuration={250}
      backdropColor="#000000"
      backdropOpacity={0.5}
      swipeDirections={['right']}
      style={styles.layer}
      label={label}
      closeLabel={globalThis.iLn.SelfServeResources.CloseMenu}
    >
      <View style={[styles.panel, { height, width: Math.min(320, 0.8 * width) }]}>
        <SafeAreaView style={styles.content}>{children}</SafeAreaView>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'flex-end' },
  panel: { backgroundColor: '#FFFFFF' },
  content: { flex: 1 },
});
