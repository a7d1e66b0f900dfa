import { useEffect, useRef } from 'react';
import { Animated, Easing, Platform } from 'react-native';

export const animateTo = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.linear,
    useNativeDriver: Platform.OS !== 'web',
  });

/**
 * Times in ms: how long an item stays visible, and how long each fade takes. An item fades out before the next one
 * fades in.
 */
export type Turn = { held: number; fade: number };

/** Returns one opacity for each of several items that share a place and are shown in turn, endlessly. */
export function useTurns(turns: readonly Turn[]): Animated.Value[] {
  const values = useRef(turns.map((_, index) => new Animated.Value(index === 0 ? 1 : 0))).current;
  const initialTurns = useRef(turns).current;
  useEffect(() => {
    const steps = initialTurns.flatMap(({ held: visibleMs, fade }, index) => [
      Animated.delay(visibleMs),
      animateTo(values[index]!, 0, fade),
      animateTo(values[(index + 1) % values.length]!, 1, fade),
    ]);
    const loop = Animated.loop(Animated.sequence(steps));
    loop.start();
    return () => loop.stop();
  }, [initialTurns, values]);
  return values;
}

export const FADE_MS = 400;

export function useFadeIn(): Animated.Value {
  const value = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const fade = animateTo(value, 1, FADE_MS);
    fade.start();
    return () => fade.stop();
  }, [value]);
  return value;
}
