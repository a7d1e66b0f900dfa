import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  type StyleProp,
  Text,
  type TextLayoutEvent,
  type TextStyle,
} from 'react-native';
import { onKeys } from '../../common/ui/keys';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { impactFeedback } from '../../platform/haptics';
import { useKitLook } from '../theme/look';
import { readableSize } from './readableSize';

type ResponsiveTextProps = AccessibilityProps & {
  children?: ReactNode;
  /** Sizes are in design units. */
  style?: StyleProp<TextStyle>;
  testID?: string;
  numberOfLines?: number;
  link?: boolean;
  haptics?: boolean;
  onPress?: () => void;
  onTextLayout?: (event: TextLayoutEvent) => void;
};

const scales = { fontSize: normalizeHeight, lineHeight: normalizeHeight, letterSpacing: normalizeWidth };

/**
 * Returns the text sizes scaled to this window. The last entry of the style that sets a size counts, and 0 counts as
 * not set.
 */
function scaledMetrics(style: StyleProp<TextStyle>): TextStyle {
  const entries = (Array.isArray(style) ? style : [style]) as (TextStyle | null | undefined)[];
  const scaled: TextStyle = {};
  for (const metric of ['fontSize', 'lineHeight', 'letterSpacing'] as const) {
    const size = entries.findLast((entry) => entry?.[metric])?.[metric];
    if (size) scaled[metric] = scales[metric](size);
  }
  const { fontSize, lineHeight } = scaled;
  const designed = entries.findLast((entry) => entry?.fontSize)?.fontSize ?? 0;
  const readable = fontSize && readableSize(fontSize, designed);
  if (readable && readable > fontSize) {
    scaled.fontSize = readable;
    if (lineHeight) scaled.lineHeight = Math.max(lineHeight, Math.ceil(readable * 1.25));
  }
  return scaled;
}

/** Text component of the kit. The size depends on the window, never on the system's font setting. */
export function ResponsiveText({ link = false, haptics = true, onPress, ...props }: ResponsiveTextProps) {
  const look = useKitLook();
  const press = () => {
    if (haptics) void impactFeedback();
    onPress?.();
  };
  return (
    <Text
      accessibilityRole={onPress && (link ? 'link' : 'button')}
      {...(onPress && onKeys(link ? { Enter: press } : { Enter: press, ' ': press }))}
      {...props}
      style={[
        props.style,
        scaledMetrics(props.style),
        look.fontFamily ? { fontFamily: look.fontFamily } : undefined,
        link && { color: look.palette().Text.Link },
      ]}
      allowFontScaling={false}
      onPress={onPress && press}
    />
  );
}
