import { useRef } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

/** Distance at which a swipe starts, and the distance or speed needed to complete it. */
const START = 6;
const DISTANCE = 100;
const SPEED = 0.8;

/** Returns the distance and speed of a gesture in one direction. */
function along(direction: SwipeDirection, { dx, dy, vx, vy }: PanResponderGestureState) {
  const sideways = direction === 'left' || direction === 'right';
  const sign = direction === 'up' || direction === 'left' ? -1 : 1;
  const [distance, across, speed] = sideways ? [dx, dy, vx] : [dy, dx, vy];
  return {
    sideways,
    distance: sign * distance,
    speed: sign * speed,
    isMain: Math.abs(distance) > Math.abs(across),
  };
}

/**
 * Lets a view follow the finger in the given directions. A scroll view inside it takes over the touch as soon as it
 * starts to scroll. The view springs back if the swipe was too short.
 */
export function useSwipe(directions: readonly SwipeDirection[], onSwipe: () => void) {
  const offset = useRef(new Animated.ValueXY()).current;
  const latest = useRef({ directions, onSwipe });
  latest.current = { directions, onSwipe };
  const swiped = (gesture: PanResponderGestureState) =>
    latest.current.directions
      .map((direction) => along(direction, gesture))
      .find(({ distance, isMain }) => isMain && distance > START);
  const springBack = () =>
    Animated.spring(offset, { toValue: { x: 0, y: 0 }, useNativeDriver: false }).start();

  const responder = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, gesture) => Boolean(swiped(gesture)),
      onShouldBlockNativeResponder: () => false,
      onPanResponderMove: (_, gesture) => {
        const swipe = swiped(gesture);
        if (swipe) offset.setValue(swipe.sideways ? { x: gesture.dx, y: 0 } : { x: 0, y: gesture.dy });
      },
      onPanResponderRelease: (_, gesture) => {
        const swipe = swiped(gesture);
        if (swipe && (swipe.distance > DISTANCE || swipe.speed > SPEED)) latest.current.onSwipe();
        else springBack();
      },
      onPanResponderTerminate: springBack,
    }),
  ).current;
  return { offset, handlers: responder.panHandlers };
}
