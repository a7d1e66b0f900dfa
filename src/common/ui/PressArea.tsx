import type { Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';
import { pressedBySpace } from './keys';
import { TapArea } from './TapArea';

type PressAreaProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle>; ref?: Ref<View> };

/** What a finger presses: a button, unless it is given another role, that dims while it is pressed. */
export const PressArea = ({ style, ...props }: PressAreaProps) => (
  <TapArea
    accessibilityRole="button"
    {...pressedBySpace}
    {...props}
    style={({ pressed }) => [style, pressed && { opacity: globalThis.CTA_OPACITY ?? 0.7 }]}
  />
);
