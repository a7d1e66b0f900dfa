import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import type { HistoryLocation } from '../../common/links/createMemoryHistory';
import { routePaths } from '../config/airRoutes';
import { sizes } from '../ui/sizes';

const SLIDE_MS = 600;
const placeOf = (path: string): number => (routePaths() as string[]).indexOf(path);

/** Slides the previous screen out and the new one in. The order of the routes determines the direction. */
export function AnimateRoute({ location, children }: { location: HistoryLocation; children: ReactNode }) {
  const { pathname } = location;
  const progress = useRef(new Animated.Value(1)).current;
  const lastScreen = useRef(children);
  const [slide, setSlide] = useState({
    path: pathname,
    count: 0,
    isBackwards: false,
    leaving: null as ReactNode,
  });

  // Runs during rendering, so that the new screen is never visible in its final position before it slides in.
  if (slide.path !== pathname) {
    progress.setValue(0);
    setSlide({
      path: pathname,
      count: slide.count + 1,
      isBackwards: placeOf(pathname) < placeOf(slide.path),
      leaving: lastScreen.current,
    });
  }
  useLayoutEffect(() => {
    if (!slide.count) return undefined;
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: SLIDE_MS,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    run.start(({ finished }) => {
      // Unmounts the previous screen, which ends its timers and listeners.
      if (finished) setSlide((previous) => ({ ...previous, leaving: null }));
    });
    return () => run.stop();
  }, [slide.count, progress]);
  useLayoutEffect(() => {
    lastScreen.current = children;
  });

  const side = slide.isBackwards ? -sizes.screenWidth : sizes.screenWidth;
  const move = (from: number, to: number) => ({
    transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  // Each screen keeps its key, so that the previous one is not remounted while it slides out.
  return (
    <View style={styles.frame}>
      <Animated.View key={slide.count} style={[StyleSheet.absoluteFill, move(side, 0)]}>
        {children}
      </Animated.View>
      {slide.leaving && (
        <Animated.View
          key={slide.count - 1}
          aria-hidden
          pointerEvents="none"
          style={[StyleSheet.absoluteFill, move(0, -side)]}
        >
          {slide.leaving}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
