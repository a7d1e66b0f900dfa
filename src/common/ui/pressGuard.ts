import type { ViewProps } from 'react-native';

/** While on, nothing inside the view can be pressed; it scrolls all the same. */
export const usePressGuard = (isOn: boolean): ViewProps => ({
  onStartShouldSetResponderCapture: () => isOn,
  onMoveShouldSetResponderCapture: () => false,
});
