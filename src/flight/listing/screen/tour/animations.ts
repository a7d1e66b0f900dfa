import { useEffect, useRef } from 'react';
import { Animated, Easing, Platform } from 'react-native';

export const change = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.linear,
    useNativeDriver: Platform.OS !== 'web',
  });

/** Times in ms: how long an item stays visible, and how long it takes to fade out and the next one to fade in. */
export type Turn = { held: number; fade: number };

/** Returns one opacity for each of several items that share a place and are shown in turn, endlessly. */
export function useTurns(turns: readonly Turn[]): Animated.Value[] {
  const values = useRef(turns.map((_, index) => new Animated.Value(index === 0 ? 1 : 0))).current;
  const given = useRef(turns).current;
  useEffect(() => {
    const steps = given.flatMap(({ held, fade }, index) => [
      Animated.delay(held),
      change(values[index]!, 0, fade),
      change(values[(index + 1) % values.length]!, 1, fade),
    ]);
    const loop = Animated.loop(Animated.sequence(steps));
    loop.start();
    return () => loop.stop();
  }, [given, values]);
  return values;
}

export const FADE_MS = 400;

export function useFadeIn(): Animated.Value {
  const value = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const fade = change(value, 1, FADE_MS);
    fade.start();
    return () => fade.stop();
  }, [value]);
  return value;
}
