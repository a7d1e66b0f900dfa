import { useState } from 'react';
import { Animated, Platform } from 'react-native';
import { normalizeHeight } from '../../../common/normalize';

/** How high a cart's bar is, and how far it slides to be out of sight. */
export const CART_HEIGHT = normalizeHeight(110);
export const CART_OUT_TRANSLATE_Y = CART_HEIGHT;
export const CART_IN_ANIMATION_DURATION = 300;
export const CART_OUT_ANIMATION_DURATION = 300;

export type CartSlide = {
  offset: Animated.Value;
  slideIn: () => void;
  /** What follows does so once the bar is out of sight, not when it is called back on its way. */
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

/** The way of a cart's bar into the screen and out of it. It begins outside. */
export const useCartSlide = (outside = CART_OUT_TRANSLATE_Y): CartSlide =>
  useState(() => createSlide(outside))[0];
