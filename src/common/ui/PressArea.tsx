import type { StyleProp, ViewStyle } from 'react-native';
import { TapArea, type TapAreaProps } from './TapArea';

type PressAreaProps = Omit<TapAreaProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** The standard pressable area, which dims while pressed. Has the role of a button unless given another one. */
export const PressArea = ({ style, ...props }: PressAreaProps) => (
  <TapArea
    accessibilityRole="button"
    {...props}
    style={({ pressed }) => [style, pressed && { opacity: globalThis.CTA_OPACITY ?? 0.7 }]}
  />
);
