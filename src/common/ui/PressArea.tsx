import type { StyleProp, ViewStyle } from 'react-native';
import { TapArea, type TapAreaProps } from './TapArea';

type PressAreaProps = Omit<TapAreaProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** What a finger presses: a button, unless it is given another role, that dims while it is pressed. */
export const PressArea = ({ style, ...props }: PressAreaProps) => (
  <TapArea
    accessibilityRole="button"
    {...props}
    style={({ pressed }) => [style, pressed && { opacity: globalThis.CTA_OPACITY ?? 0.7 }]}
  />
);
