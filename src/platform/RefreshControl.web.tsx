/*
 * Builds pull-to-refresh from touch events. A touch that starts at the top of the list sets the
 * starting point, moves shift the content down and reveal the sign, and the release decides
 * whether to reload. While `refreshing` is set, the sign stays open at a fixed height.
 */
import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  Text,
  View,
} from 'react-native';

/** Maximum distance by which the page follows the finger, and minimum distance for a reload on release, in px. */
const MAX_PULL = 90;
const RELOAD_PULL = 60;

/** The scroll view passes itself as the child. */
export function RefreshControl({ refreshing, onRefresh, tintColor, style, ...props }: RefreshControlProps) {
  const content = useRef<View>(null);
  // Where the finger went down, or undefined if this touch must not pull.
  const start = useRef<number>(undefined);
  const [pull, setPull] = useState(0);
  /** Current value of `pull`, even if the finger is lifted before the next render. */
  const latestPull = useRef(0);
  const height = refreshing ? RELOAD_PULL : pull;

  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    latestPull.current = 0;
    // The scroll view is the first child of the content view, and on the web a view's ref is its
    // DOM element.
    const scroller = (content.current as unknown as HTMLElement).firstElementChild;
    // A list that is scrolled down must scroll normally, and a running reload must not be started
    // again.
    start.current = scroller?.scrollTop || refreshing ? undefined : nativeEvent.touches[0]?.pageY;
  };
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    // Without a starting point the distance is minus infinity, which the next line turns into 0.
    const distance = (nativeEvent.touches[0]?.pageY ?? 0) - (start.current ?? Number.POSITIVE_INFINITY);
    // The page moves at half the finger's speed: 140 px give a pull of 70, enough for a reload,
    // and from 180 px on it stays at 90.
    latestPull.current = Math.max(0, Math.min(MAX_PULL, distance / 2));
    setPull(latestPull.current);
  };
  const end = () => {
    // Reads the ref, as `pull` may still hold the value of the last render.
    if (latestPull.current >= RELOAD_PULL) onRefresh?.();
    setPull(0);
  };
  return (
    <View
      style={[style, styles.frame]}
      onTouchStart={begin}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={() => setPull(0)}
    >
      {height > 0 && (
        <View style={[styles.sign, { height }]} role="status">
          <ActivityIndicator
            color={tintColor}
            animating={refreshing || pull >= RELOAD_PULL}
            hidesWhenStopped={false}
          />
          <Text style={[styles.title, { color: props.titleColor }]}>{props.title}</Text>
        </View>
      )}
      <View ref={content} style={[styles.content, height > 0 && { transform: [{ translateY: height }] }]}>
        {props.children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    top: 0,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  title: { fontSize: 12 },
  content: { flex: 1 },
});
