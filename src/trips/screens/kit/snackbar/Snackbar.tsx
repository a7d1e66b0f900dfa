import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useLiveRegion } from '../../../../common/ui/LiveRegion';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';

type SnackbarProps = {
  text: string;
  icon?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  offset: Animated.Value;
};

export function Snackbar({ text, icon, textStyle, backgroundStyle, offset }: SnackbarProps) {
  const styles = sheet(useKitColors());
  return (
    <Animated.View
      role="alert"
      {...useLiveRegion('alert', text)}
      style={[styles.bar, backgroundStyle, { transform: [{ translateY: offset }] }]}
      testID="ui-snackbar"
    >
      {icon}
      <ResponsiveText style={[styles.text, textStyle]}>{text}</ResponsiveText>
    </Animated.View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    bar: {
      position: 'absolute',
      bottom: -normalizeHeight(10),
      left: normalizeWidth(5),
      right: normalizeWidth(5),
      zIndex: 100,
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(12),
      paddingHorizontal: normalizeWidth(24),
      paddingVertical: normalizeHeight(16),
      borderRadius: normalize(8),
      backgroundColor: colors.DarkBackground2,
    },
    text: { flex: 1, fontSize: 12, lineHeight: 14.52, color: colors.Light },
  }),
);
