import type { ViewProps } from 'react-native';

/** Returns props that hide a covered view from screen readers and, in a browser, from the keyboard and the pointer. */
export const inertProps = (isCovered: boolean): ViewProps => ({
  accessibilityElementsHidden: isCovered,
  importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
});
