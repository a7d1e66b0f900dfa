import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** Turns in a button that is busy. A screen reader is told so by the button itself. */
export const BusyMark = (props: ActivityIndicatorProps) => (
  <ActivityIndicator
    {...props}
    aria-hidden
    accessibilityElementsHidden
    importantForAccessibility="no-hide-descendants"
  />
);
