import type { ViewProps } from 'react-native';

/** For a view that something else covers: it stays as it is, and nobody reads it out, reaches it or presses it. */
export const outOfReach = (isCovered: boolean): ViewProps => ({
  accessibilityElementsHidden: isCovered,
  importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
});
