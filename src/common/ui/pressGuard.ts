import type { ViewProps } from 'react-native';

/** While on, nothing inside the view can be pressed, but it still scrolls. */
export const usePressGuard = (isOn: boolean): ViewProps => ({
  onStartShouldSetResponderCapture: () => isOn,
  onMoveShouldSetResponderCapture: () => false,
});
