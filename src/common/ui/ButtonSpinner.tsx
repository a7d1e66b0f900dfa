import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** Hidden from screen readers, so the button itself must say that it is busy. */
export const ButtonSpinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator
    {...props}
    aria-hidden
    accessibilityElementsHidden
    importantForAccessibility="no-hide-descendants"
  />
);
