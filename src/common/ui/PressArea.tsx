import type { Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { pressedBySpace } from './keys';

type PressAreaProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle>; ref?: Ref<View> };

/** What a finger presses: a button, unless it is given another role, that dims while it is pressed. */
export const PressArea = ({ style, ...props }: PressAreaProps) => (
  <Pressable
    accessibilityRole="button"
    {...pressedBySpace}
    {...props}
    style={({ pressed }) => [style, pressed && { opacity: globalThis.CTA_OPACITY ?? 0.7 }]}
  />
);
