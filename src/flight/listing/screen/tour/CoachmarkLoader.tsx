/*
 * Fills the page with a coloured screen on which an arrow travels from left to right while the
 * search gets started. One effect runs the animation, the timer that closes the screen and the
 * colour of the status bar, and its cleanup reverses them together. The parent owns the visibility
 * and is told through setShowLoader when the time is up.
 */
import { useEffect, useRef } from 'react';
import { Animated, StatusBar, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { GradientBackgroud } from '../header/GradientBackground';
import { Drawing } from '../headerDrawings';
import { animateTo } from './animations';

type LoaderProps = { duration: number; setShowLoader(isShown: boolean): void };

const COLORS = ['#0A205B', '#0E2A7B'];

/** Covers the page while the search starts, and announces the tour. */
export function CoachmarkLoader({ duration, setShowLoader }: LoaderProps) {
  const { width } = useWindowDimensions();
  const progress = useRef(new Animated.Value(0)).current;
  // A duration of 3000 gives an animation of 4000 ms, and the screen closes at 4100 ms, just after
  // the arrow has arrived.
  const runTime = duration + 1000;
  // Runs again when setShowLoader changes, so the parent should pass a stable function. A new one
  // on each render would keep restarting the timer.
  useEffect(() => {
    StatusBar.setBarStyle('light-content');
    const run = animateTo(progress, 1, runTime);
    run.start();
    const timer = setTimeout(() => setShowLoader(false), runTime + 100);
    return () => {
      run.stop();
      clearTimeout(timer);
      StatusBar.setBarStyle('dark-content');
    };
  }, [progress, runTime, setShowLoader]);

  const texts = globalThis.iLn.ListingResources;
  // On a width of 390 the strip is 410 wide and moves from -390 to 20. At first only its last 20
  // points, the arrow, are visible at the left edge, and at the end the arrow has just left on the
  // right.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 20] });
  return (
    <LiveRegion role="alert" style={styles.page}>
      <GradientBackgroud colors={COLORS} style={styles.content}>
        <Drawing name="depart" size={96} />
        <Text style={styles.title} allowFontScaling={false}>
          {texts.TourSearching}
        </Text>
        <Animated.View style={[styles.progress, { width: width + 20, transform: [{ translateX }] }]}>
          <View style={styles.bar} />
          <Drawing name="next" color="#FE4600" size={20} />
        </Animated.View>
        <Text style={styles.text} allowFontScaling={false}>
          {texts.TourShowYou}
        </Text>
      </GradientBackgroud>
    </LiveRegion>
  );
}

/**
 * Reaches beyond its parent at the top and bottom to cover the header too, and lies above the
 * tour's layer, whose zIndex is 50.
 */
const styles = StyleSheet.create({
  page: { position: 'absolute', top: -120, bottom: -40, left: 0, right: 0, zIndex: 60, elevation: 60 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, overflow: 'hidden' },
  title: { color: 'white', fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  text: { color: 'white', fontSize: 15, textAlign: 'center' },
  progress: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  bar: { flex: 1, height: 5, backgroundColor: '#FE4600' },
});
