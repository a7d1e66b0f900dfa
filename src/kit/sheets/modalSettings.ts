import { StatusBar } from 'react-native';
import { screenHeight } from '../../common/platformValues';

export const modalSettings = {
  ANIMATION_IN_TIMING: 400,
  ANIMATION_OUT_TIMING: 400,
  BACKDROP_TRANSITION_IN_TIMING: 400,
  BACKDROP_TRANSITION_OUT_TIMING: 400,
  BACKDROP_OPACITY: 0.6,
  HEIGHT: 0.9 * screenHeight,
  EXTREME_HEIGHT: screenHeight - (StatusBar.currentHeight ?? 0),
  /** How far a sheet overshoots when it opens. */
  TRANSLATE_Y: 20,
  SWIPE_DIRECTION: ['down'] as const,
} as const;

export const PresentationStyle = {
  FULL_SCREEN: 'fullScreen',
  FORM_SHEET: 'formSheet',
  PAGE_SHEET: 'pageSheet',
  OVER_FULL_SCREEN: 'overFullScreen',
} as const;

export const AlertModalInAnimationType = { FADE_IN: 'fadeIn', SLIDE_IN_UP: 'slideInUp' } as const;
export const AlertModalOutAnimationType = { FADE_OUT: 'fadeOut', SLIDE_OUT_DOWN: 'slideOutDown' } as const;

/**
 * Side of the explained element on which a tooltip appears. The arrow is at the top of the tooltip, or at the bottom
 * for `ABOVE`.
 */
export const TooltipPosition = {
  ABOVE: 'ABOVE',
  BELOW: 'BELOW',
  LEFT: 'LEFT',
  RIGHT: 'RIGHT',
  NONE: 'NONE',
} as const;
export type TooltipPosition = keyof typeof TooltipPosition;
