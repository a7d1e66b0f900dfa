import { useState } from 'react';
import { Animated, Platform } from 'react-native';
import { normalizeHeight } from '../../../common/ui/normalize';

/** Height of the cart's bar, and the distance that the bar slides to disappear. */
export const CART_HEIGHT = normalizeHeight(110);
export const CART_OUT_TRANSLATE_Y = CART_HEIGHT;
export const CART_IN_ANIMATION_DURATION = 300;
export const CART_OUT_ANIMATION_DURATION = 300;

export type CartSlide = {
  offset: Animated.Value;
  slideIn: () => void;
  /** `then` is called once the bar is hidden, but not if the bar is shown again during the animation. */
  slideOut: (then?: () => void) => void;
};

function createSlide(outside: number): CartSlide {
  const offset = new Animated.Value(outside);
  const slide = (toValue: number, duration: number, then?: () => void) =>
    Animated.timing(offset, { toValue, duration, useNativeDriver: Platform.OS !== 'web' }).start(
      ({ finished }) => finished && then?.(),
    );
  return {
    offset,
    slideIn: () => slide(0, CART_IN_ANIMATION_DURATION),
    slideOut: (then) => slide(outside, CART_OUT_ANIMATION_DURATION, then),
  };
}

/** The bar starts hidden. */
export const useCartSlide = (outside = CART_OUT_TRANSLATE_Y): CartSlide =>
  useState(() => createSlide(outside))[0];
