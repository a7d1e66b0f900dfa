import { useEffect, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';

const SHOW_MS = 100;
const STAYS_MS = 1000;
const HIDE_MS = 200;
const useNativeDriver = Platform.OS !== 'web';

/** How wide the mark of a scrolled row is, and how far it can go. */
export function markSize(visible: number, content: number) {
  const width = content > visible ? (visible * visible) / content : visible;
  return { width, travel: visible > width ? visible - width : 1 };
}

/** A mark below a row that shows, while the row coasts, which part of it is in sight. Scrolling draws nothing anew. */
export function useScrollMark() {
  const [offset] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const [content, setContent] = useState(1);
  const [visible, setVisible] = useState(0);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stay = () => clearTimeout(hiding.current);
  useEffect(() => () => clearTimeout(hiding.current), []);

  const fade = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver }).start();
  const { width, travel } = markSize(visible, content);
  return {
    /** Keeps a mark that is about to fade. */
    stay,
    style: {
      width,
      opacity,
      transform: [
        {
          translateX: offset.interpolate({
            inputRange: [0, (travel * Math.max(content, 1)) / Math.max(visible, 1)],
            outputRange: [0, travel],
            extrapolate: 'clamp',
          }),
        },
      ],
    },
    row: {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver }),
      scrollEventThrottle: 16,
      onContentSizeChange: (size: number) => setContent(size),
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { width: number } } }) =>
        setVisible(nativeEvent.layout.width),
      onMomentumScrollBegin: () => {
        stay();
        fade(1, SHOW_MS);
      },
      onMomentumScrollEnd: () => {
        hiding.current = setTimeout(() => fade(0, HIDE_MS), STAYS_MS);
      },
    },
  };
}
