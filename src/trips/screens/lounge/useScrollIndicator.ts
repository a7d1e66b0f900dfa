import { useEffect, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';

const SHOW_MS = 100;
const STAYS_MS = 1000;
const HIDE_MS = 200;
const useNativeDriver = Platform.OS !== 'web';

/** Returns the width of a row's scroll indicator, and how far the indicator can move. */
export function indicatorSize(visible: number, content: number) {
  const width = content > visible ? (visible * visible) / content : visible;
  return { width, travel: visible > width ? visible - width : 1 };
}

/** Scroll indicator below a row, visible while the row coasts after a swipe. Scrolling does not cause re-renders. */
export function useScrollIndicator() {
  const [offset] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const [content, setContent] = useState(1);
  const [visible, setVisible] = useState(0);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stay = () => clearTimeout(hiding.current);
  useEffect(() => () => clearTimeout(hiding.current), []);

  const fade = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver }).start();
  const { width, travel } = indicatorSize(visible, content);
  return {
    /** Keeps an indicator visible that is about to fade out. */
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
